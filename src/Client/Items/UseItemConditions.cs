namespace tovo.Items;

/// <summary>What must hold before a boost may be used. Only the peace shield has conditions.</summary>
public static class UseItemConditions
{
    /// <summary>False after telling the player why not.</summary>
    public static bool CanUseBoost(ItemBoost item)
    {
        if (!item.IsPeaceShield || ShieldRefusal() is not { } reason)
            return true;
        ItemDialogs.InformByTerms("ItemPeaceShield", reason);
        return false;
    }

    /// <summary>The city cannot teleport while this holds.</summary>
    public static bool HasTroopsAway() => false;

    internal static string? ShieldRefusal()
    {
        if (IsAtWar())
            return "ItemPeaceShieldMarchesActive";
        var isKing = Game.Instance.User.MyWonderTitles.Any(title => title.Value == (int)WonderTitleKind.King);
        return isKing ? "ErrorWonderKingCannotShield" : null;
    }

    // TODO(items): marches, rallies and reinforcements
    private static bool IsAtWar() => false;
}
