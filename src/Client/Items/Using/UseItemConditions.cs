namespace tovo.Items;

/// <summary>What must hold before a boost may be used. Only the peace shield has conditions.</summary>
public static class UseItemConditions
{
    /// <summary>False after telling the player why not.</summary>
    public static bool CanUseBoost(ItemBoost item)
    {
        if (!item.IsPeaceShield || ShieldRefusal() is not { } reason)
            return true;
        UIGeneralModal.InformTerms("ItemPeaceShield", reason);
        return false;
    }

    /// <summary>The city cannot teleport while this holds.</summary>
    public static bool HasTroopsAway() =>
        GameManager.Instance.PlayerMarchesInfo.Count
            + GameManager.Instance.PlayerGatheringsInfo.Count
            + GameManager.Instance.PlayerArmiesInfo.Count
            + Game.Instance.ActiveReinforcements.Count
            + MarchManager.OffensiveRalliesInvolved
        > 0;

    /// <summary>Allies guard the castle.</summary>
    public static bool HasGuests => Game.Instance.EmbassyDetails is { AreReinforcementsPresent: true };

    public static bool IsKing =>
        Game.Instance.User.MyWonderTitles.Any(title => title.Value == (int)WonderTitleKind.King);

    /// <summary>Moves the castle by an item that asks nothing else, unless the player would rather keep his guests.</summary>
    public static void MindGuests(Item item, Action move)
    {
        if (HasGuests && !HasTroopsAway() && !GameManager.Instance.UserIsRallyTarget())
            UIGeneralModalWithConfirmation.Ask(item.GetTitle(), Localization.Get("TeleportSendsGuestsHome"), move);
        else
            move();
    }

    internal static string? ShieldRefusal()
    {
        if (IsAtWar())
            return "ItemPeaceShieldMarchesActive";
        return IsKing ? "ErrorWonderKingCannotShield" : null;
    }

    private static bool IsAtWar()
    {
        var (game, manager) = (Game.Instance, GameManager.Instance);
        return manager.PlayerMarchesInfo.Any(march => BreaksShield(march.MarchType))
            || game.Rallies.Values.Any(BreaksShield)
            || game.ActiveReinforcements.Count > 0
            || game.StartRallyTimers.Any(timer => BreaksShield(timer.ActiveRally))
            || manager.PlayerArmiesInfo.Count > 0;
    }

    private static bool BreaksShield(March.Type march) =>
        march
            is March.Type.Attack
                or March.Type.ReturningAttack
                or March.Type.Scout
                or March.Type.ScoutReturn
                or March.Type.Reinforce
                or March.Type.ReturningReinforce;

    private static bool BreaksShield(Rally rally) => rally.Target?.Type != ReportTargetType.Fort && rally.CountsAsMarch;
}
