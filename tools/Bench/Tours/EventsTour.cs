/*
 * Visits the events, their rules and prizes, the leaderboards and a whole arena match. The match
 * is a trip that starts with taps in the event's window and continues with the stops of Match. It
 * changes the game's type on the way, so it waits for the arena to open and, at the end, for the
 * main game to return.
 */
namespace Zund.Bench;

internal sealed class EventsTour : Tour
{
    protected override Stop[][] Own =>
        [
            [Tap("EventsButton"), Tap("PlayerEventButton"), Tap("EventTabHistory"), Tap("View Prize")],
            [Tap("EventsButton"), Tap("ArenaEventTitle"), Tap("EventHowItWorks")],
            [
                Tap("EventsButton"),
                Tap("ArenaEventTitle"),
                Tap("Enter Arena"),
                Tap("AutoSelect"),
                Tap("Continue"),
                .. Match,
            ],
            [Tap("EventsButton"), Tap("Shop Event"), Tap("EventHowItWorks")],
            [Tap("MoreButton"), Tap("MoreMenuLeaderboards"), Tap("playersByPower")],
            [Window("Arena skills", windows => windows.uiBattleRoyaleHeroSkillTree)],
            [Window("Kingdom event rules", windows => windows.kvkHowItWorks)],
        ];

    /// <summary>
    /// The order matters: the arena's buttons come only after the wait for GameType.BattleRoyale,
    /// and the way home is tapped only once ArenaHelper says that the player is no longer alive.
    /// The with expression adds that wait and keeps the tap's own CanOpen and Seek. JoinArena is
    /// bound to the manager when this list is built, so the game must be up by then.
    /// </summary>
    private static Stop[] Match =>
        [
            new("Arena Queue", Manager.JoinArena),
            Awaited("Arena HUD", () => GameManager.gameType == GameType.BattleRoyale),
            Tap("Arena Items"),
            BackToMatch,
            Tap("Arena ReportsTab"),
            BackToMatch,
            Window("Arena watchtower", windows => windows.buildingDetailsBattleRoyale),
            BackToMatch,
            Window("Arena march", windows => windows.marchTroolSelectorBattleRoyale),
            BackToMatch,
            Tap("Arena Exit"),
            Tap("Ok"),
            Tap("ArenaGoHome") with
            {
                IsDue = () => !ArenaHelper.Instance.IsAlive,
            },
            Awaited("Home From The Arena", () => GameManager.gameType == GameType.MainGame),
        ];

    /// <summary>
    /// Put between the arena's windows, so that the one just visited does not cover the button or
    /// window that comes next.
    /// </summary>
    private static Stop BackToMatch => new("Arena Map", () => UIWindow.ShowClean(null));

    /// <summary>A screen that opens by itself.</summary>
    private static Stop Awaited(string name, Func<bool> isOpening) => new(name, () => { }, isOpening);
}
