/*
 * Handles the taps on the blocks of the event page. SetupVisuals and its helpers wire these
 * methods to the blocks they add, so the prize handlers find the block set they read already
 * assigned. Where a target window or panel needs an event or a state, that is set before it opens.
 * The arena button runs through a chain of checks to pick its step.
 */
namespace tovo.Events;

public sealed partial class UICurrentEvent
{
    private static UIGameEventLeaderboardPrizes PrizesPanel => Manager.uiScripts.uiGameEventLeaderboardPrizes;

    /// <summary>The level that the castle still has to reach for a match, or 0.</summary>
    private static int ArenaLevelToReach =>
        ArenaHelper.Instance.ArenaCastleLevelRequired is var level
        && Game.Instance.GetBuildingLevel(BuildingsTypes.CASTLE) < level
            ? level
            : 0;

    private static void OnGoToOtherKingdom(int displayedKingdom)
    {
        var centre = WarZone.GetCenterDisplayCoordinates();
        UIWindow.ShowClean(null);
        Manager.GoToMapCoordinates((int)centre.X, (int)centre.Y, displayedKingdom);
    }

    private static void ExplainArenaLevel(int level) =>
        UINotification.Instance.Show(
            Localization.Get("EnterArenaNotLevel10NotificationTitle", ("CASTLE_LEVEL", level)),
            Localization.Get("EnterArenaNotLevel10NotificationMessage", ("CASTLE_LEVEL", level)),
            "advisor_circle"
        );

    private static void ChooseArenaTroops() => UIWindow.Show(Manager.uiWindows.battleRoyaleSelectTroops);

    private static void PrepareForArena()
    {
        Manager.uiScripts.battleRoyaleHeroSelection.SetMatchmackingButtoNotReady();
        UIWindow.Show(Manager.uiWindows.battleRoyaleHeroSelection);
    }

    private void OnOpenLeaderboardPrizesUserKind() => ShowRankPrizes(_playerSet!.Scope, isUserKind: true);

    private void OnOpenLeaderboardPrizesAllianceKind() => ShowRankPrizes(_allianceSet!.Scope, isUserKind: false);

    private void ShowRankPrizes(GameEventComponent scope, bool isUserKind)
    {
        // The panel must have the event, the scope and the kind before DisplayPrizes draws them.
        PrizesPanel.PickEvent(Shown.GameEventType, scope, isUserKind);
        PrizesPanel.DisplayPrizes();
    }

    private static void OnOpenAllianceMembersAllianceKind() =>
        UIWindow.Show(Manager.uiWindows.eventAllianceMembers, hideLauncherWindow: false);

    private void OnOpenHowItWorks()
    {
        Manager.uiScripts.uiKvKHowItWorks.PickEvent(Shown);
        UIWindow.Show(Manager.uiWindows.kvkHowItWorks, hideLauncherWindow: false);
    }

    private void OnOpenBattleRoyaleEvent()
    {
        // The order matters: a running match comes before all else, and the level is checked
        // before the ticket, so a player below the level isn't offered one. With level 10
        // required, a castle at 7 gets the explanation, while one at 10 goes on to the ticket.
        if (Game.Instance.ArenaMatch.IsActive)
            Manager.OpenBattleRoyaleView();
        else if (IsUpcoming)
            PrepareForArena();
        else if (ArenaLevelToReach is > 0 and var level)
            ExplainArenaLevel(level);
        else if (Game.Instance.Items.GetItemArenaTicket() != null)
            ChooseArenaTroops();
        else
            Manager.OfferArenaTicket(_ => ChooseArenaTroops());
    }
}
