namespace tovo.Monsters;

/// <summary>What both popups do to the monster or fort that was tapped last.</summary>
public static class MonsterOrders
{
    public static void Attack() => TappedTile.TryMarch(MilitaryManager.ShowAttackWindow);

    public static void Rally()
    {
        if (TappedTile.Record is MonsterFortCacheResource fort && CheckRallyButtonStatus(fort))
            MilitaryManager.ShowRallyFortWindow(fort.Level);
    }

    private static bool CheckRallyButtonStatus(MonsterFortCacheResource fort)
    {
        if (!RallyChecks.CheckRallyButtonStatus((uint)fort.TileID, takenTerm: "OneRallyPerMonsterPerAllianceMessage"))
            return false;
        if (Game.Instance.HeroHandler.Stamina?.Amount >= Game.Instance.FortStaminaCost)
            return true;
        GameManager.Instance.StartRoutine(UISelectMarchTroops.ShowNotEnoughStaminaPopup());
        return false;
    }
}
