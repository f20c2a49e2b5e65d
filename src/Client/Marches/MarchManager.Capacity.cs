namespace tovo.Marches;

// How many marches and scouts the player may still send. These need no map, so they are static.
public sealed partial class MarchManager
{
    public static bool EnableRedirectMarches { get; set; }

    /// <summary>A newcomer has one scout before he has a watchtower.</summary>
    public static int MyActiveScoutsCapacity => Math.Max(1, Game.Instance.ActiveScoutsCapacity);
    public static int OffensiveRalliesInvolved => Game.Instance.Rallies.Values.Count(rally => rally.CountsAsMarch);
    public static int NrOfAvailableScouts => MyActiveScoutsCapacity - MarchTypes.Count(type => type.IsScouting());

    public static int MyActiveMarchesCapacity =>
        GameManager.gameType == GameType.BattleRoyale
            ? ArenaHelper.Instance.ArenaActiveMarchesCapacity
            : LimitToCommanders(Game.Instance.ActiveMarchesCapacity, commander => true);

    /// <summary>May be negative.</summary>
    public static int NrOfAvailableMarchesLeft =>
        LimitToCommanders(
            MyActiveMarchesCapacity - MarchSlotsInUse,
            commander => commander.playerData.CommanderStatus == Commander.Status.Resting
        );

    /// <summary>Whether the march menu has anything to list.</summary>
    public static bool HasActiveMarches => MarchTypes.Any() || OtherSlotsInUse > 0;

    private static IEnumerable<March.Type> MarchTypes =>
        GameManager.Instance.PlayerMarchesInfo.Select(march => march.MarchType);

    // A rally takes one slot from its call to its return, whatever marches it has on the way.
    private static int MarchSlotsInUse =>
        GameManager.Instance.PlayerMarchesInfo.Count(march =>
            !march.MarchType.IsScouting() && !march.MarchType.IsRallying() && !IsListedWhereItStands(march)
        ) + OtherSlotsInUse;

    // The news of what an army does next comes before the end of what it did.
    private static bool IsListedWhereItStands(PlayerMarchCacheResource march) =>
        GameManager.Instance.PlayerArmiesInfo.Any(army => army.ID == march.MarchID)
        || GameManager.Instance.PlayerGatheringsInfo.Any(gathering => gathering.gatheringId == march.MarchID);

    private static int OtherSlotsInUse =>
        GameManager.Instance.PlayerGatheringsInfo.Count
        + GameManager.Instance.PlayerArmiesInfo.Count
        + OffensiveRalliesInvolved
        + Game.Instance.ActiveReinforcements.Count;

    public static void CheckMarchMenuButton() =>
        GameManager.Instance.uiComponents.marchMenuButton.SetActive(HasActiveMarches);

    private static int LimitToCommanders(int marches, Func<Commander, bool> counts) =>
        Game.Instance.MultipleHeroesEnabled && GameManager.gameType == GameType.MainGame
            ? Math.Min(
                marches,
                Game.Instance.CommandersHandler.commanders.Count(commander => commander.IsUnlocked && counts(commander))
            )
            : marches;
}
