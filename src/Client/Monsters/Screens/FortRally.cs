/*
 * Opens the rally window for a fort once two checks pass: the rally status of its tile, then the
 * hero's stamina. A target with any other record is ignored without a message.
 */
namespace tovo.Monsters;

/// <summary>The call to a rally against a monster fort.</summary>
public static class FortRally
{
    public static void Call(MarchTarget target)
    {
        if (target.Record is MonsterFortCacheResource fort && IsPossible(fort))
            MilitaryManager.ShowRallyFortWindow(target, fort.Level);
    }

    private static bool IsPossible(MonsterFortCacheResource fort)
    {
        if (!RallyChecks.CheckRallyButtonStatus((uint)fort.TileID, takenTerm: "OneRallyPerMonsterPerAllianceMessage"))
            return false;
        // A null Stamina makes this comparison false, so it counts as too little.
        if (Game.Instance.HeroHandler.Stamina?.Amount >= Game.Instance.FortStaminaCost)
            return true;
        GameManager.Instance.StartRoutine(UISelectMarchTroops.ShowNotEnoughStaminaPopup());
        return false;
    }
}
