using Zund.LocalServer;
using Zund.LocalServer.Royale;

namespace Zund.Harness;

// The battle royale.
public sealed partial class Play
{
    public const int ArenaTicket = 540;

    public Match ArenaMatch => OnServer(player => player.World.PeekAll<Match>().Single());

    /// <summary>From the HUD to the arena's lord, with equal shares of troops.</summary>
    public Play PrepareForArena() =>
        GiveItems(ArenaTicket, 1).OpenEvent("ArenaEventTitle").Tap("Enter Arena").Tap("AutoSelect").Tap("Continue");

    /// <summary>From the HUD into a match, with the default skills and equipment.</summary>
    public Play EnterArena()
    {
        PrepareForArena().Tap("StartBattleRoyaleButton");
        return (Game.Instance.MultipleHeroesEnabled ? this : Tap("Ok")).AwaitArena();
    }

    public Play AwaitArena() => WaitUntil(() => GameManager.gameType == GameType.BattleRoyale, 20).Wait(1).OpenMap();

    /// <summary>The nearest rival, left with only so many troops.</summary>
    public Vector2 WeakenNearestRival(int troops)
    {
        var castle = Nearest(SiteKind.Castle);
        Server.InWorld(world =>
        {
            var guards = world.GetPlayer(world.Land.At(TileOf(castle))!.Type).TroopsInCastle();
            var kind = guards.Groups.First().Troop;
            guards.Clear();
            guards.Add(kind, troops);
        });
        return castle;
    }

    /// <summary>Has the lava take its next step now.</summary>
    /// <param name="sparesCastle">Whether the zone that is left holds the player's castle.</param>
    public Play ShrinkArena(bool sparesCastle)
    {
        OnServer(player =>
        {
            var (match, castle) = (player.MatchOf(), player.Profile.Castle);
            var opposite = match.Ground.Centre.Offset(
                match.Ground.Centre.X - castle.X,
                match.Ground.Centre.Y - castle.Y
            );
            match.Next = match.Next with { Centre = sparesCastle ? castle : opposite };
            player.World.Timers.SpeedUp("arenaShrinks", TimeSpan.FromHours(1), match.Id);
            return match;
        });
        return Wait(2);
    }

    /// <summary>Has every rival leave the match.</summary>
    public Play OutlastRivals()
    {
        foreach (var id in ArenaMatch.Alive.FindAll(id => id != PlayerId))
            Server.InWorld(world => world.GetPlayer(id).Ask("city.eventHandler.leaveArena"));
        return Wait(3);
    }

    /// <summary>The match's result lies over all screens, also over one that opens after it.</summary>
    private static bool IsArenaOver => GameManager.Instance.uiLayers.Screens.IsShowing<UIBattleRoyaleEndScreen>();

    private Action? WayOutOfArena() =>
        UIModal.Instance.HasDisplayedModals
        || Shows("March Overlay")
        || Shows("Billing Sheet")
        || GameManager.gameType == GameType.MainGame && !GameManager.isArenaQueue
            ? null
        : GameManager.isArenaQueue ? () => Escape().Wait(2)
        : IsArenaOver ? () => Tap("ArenaGoHome").Wait(2)
        : !GameManager.Instance.isKingdomViewActive || !Shows("Arena Full Screen") || ScreenList.Showing().Count > 0
            ? null
        : !GameManager.Instance.uiScripts.uiBattleRoyaleViewTopMenu.IsMainUiVisible ? () => Tap("Arena Full Screen")
        : LeaveArena;

    // The news of the match's end may still be on its way, and closes the question.
    private void LeaveArena()
    {
        if (Tap("Arena Exit").Wait(1).Shows("ExitArenaPopupTitle"))
            TapAt(Centre("Ok")).Wait(2);
    }
}
