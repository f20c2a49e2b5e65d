/*
 * Turns a tapped target into an attack or a fort rally. Attack gives TryMarch the target and the
 * window to open, while Rally takes only forts and runs its own checks first.
 */
namespace tovo.Monsters;

/// <summary>What both popups do to a monster or a fort.</summary>
public static class MonsterOrders
{
    public static void Attack(MarchTarget target) => TappedTile.TryMarch(target, MilitaryManager.ShowAttackWindow);

    public static void Rally(MarchTarget target)
    {
        if (target.Record is MonsterFortCacheResource fort && CheckRallyButtonStatus(fort))
            MilitaryManager.ShowRallyFortWindow(target, fort.Level);
    }

    private static bool CheckRallyButtonStatus(MonsterFortCacheResource fort)
    {
        // A refusal here returns before the stamina check, so the stamina popup does not appear as
        // well.
        if (!RallyChecks.CheckRallyButtonStatus((uint)fort.TileID, takenTerm: "OneRallyPerMonsterPerAllianceMessage"))
            return false;
        // Having exactly the cost is enough; a null Stamina fails.
        if (Game.Instance.HeroHandler.Stamina?.Amount >= Game.Instance.FortStaminaCost)
            return true;
        GameManager.Instance.StartRoutine(UISelectMarchTroops.ShowNotEnoughStaminaPopup());
        return false;
    }
}
