/*
 * Plays through the arena, from the ticket and the queue to a match and its end, taking pictures
 * on the way. Entry goes in through the event window, while Match and Victory use EnterArena and
 * then steer rivals, marches and the shrinking zone. Waits on game state carry a limit, since
 * marches and fights take varying time.
 */
using Zund.LocalServer;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Royale;

namespace Zund.Harness;

[WithoutOpener(typeof(UIBattleRoyaleResultModal))]
internal static class ArenaGallery
{
    [Gallery(Saves.Midgame)]
    public static void Entry(Play game)
    {
        // The ticket is given before the event opens, so that the player can enter.
        game.GiveItems(Play.ArenaTicket, 1)
            .OpenEvent("ArenaEventTitle")
            .Tap("EventHowItWorks")
            .Wait(2)
            .Picture("Rules");
        game.Escape().Tap("Enter Arena").Tap("AutoSelect").Picture("Troops").Tap("Continue").Picture("Lord");
        game.Tap("StartBattleRoyaleButton").Tap("Ok").Wait(5).Picture("Queue").AwaitArena().Picture("Hud");
        game.LookAtTile(Game.Instance.User.GridPosition, zoom: 114).Picture("Wide");
        game.OpenTile(Game.Instance.User.GridPosition).Picture("Castle").Escape();
        game.OpenTile(game.NearestGround()).Picture("Ground").Escape();
        // The result window is filled before it is shown. It and the end screen after it get
        // made-up results, so no match has to be finished here.
        GameManager.Instance.uiModals.battleRoyaleResultModal.SetInfo(4, 215);
        UIModal.Instance.Show(GameManager.Instance.uiModals.battleRoyaleResultModal);
        game.Wait(1).Picture("OlderResult").Escape();
        GameManager.Instance.uiScripts.uiBattleRoyaleEndScreen.Show(ArenaExitReason.Finish, 2, 480, eliminator: null);
        game.Wait(1).Picture("Medal");
    }

    [Gallery(Saves.Midgame)]
    public static void Match(Play game)
    {
        var loot = game.EnterArena().Nearest(SiteKind.Field);
        game.OpenTile(loot).Picture("Loot").Tap("TileOccupy").Tap("AutoSelect").Picture("Muster").Tap("Start March");
        game.WaitUntil(() => GameManager.Instance.PlayerGatheringsInfo.Count > 0, 60).Wait(6).Picture("Gathering");
        game.OpenTile(loot).Picture("Progress").Escape();
        // Either the gathering report or the end of the last march ends this wait, whichever comes
        // first.
        game.WaitUntil(() => game.Shows("ArenaItemsGatheringReportTitle") || !MarchManager.HasActiveMarches, 120);
        // Weakening the rival beforehand lets the attack below succeed. The returned tile is used
        // again for the ruins.
        var rival = game.Wait(1).Picture("Card").WeakenNearestRival(400);
        game.OpenTile(rival).Tap("TileAttack").SendMarch().Tap("SpeedUp").Wait(0.5).Picture("SpeedUps").Escape();
        // A member count below ten is taken as the sign that the rival is out.
        game.WaitUntil(() => Game.Instance.ArenaMatch.matchMembers.Count < 10, 90).Wait(1).Picture("Victory");
        game.OpenTile(rival).Picture("Ruins").Escape().Tap("Arena ReportsTab").Wait(1).Picture("Reports").Escape();
        // Here the player's castle burns too, which leads on to spectating; Victory spares it to
        // keep the player in.
        game.Wait(1)
            .ShrinkArena(sparesCastle: false)
            .Wait(2)
            .Picture("Burnt")
            .Tap("ArenaSpectate")
            .Wait(2)
            .Picture("Watching");
    }

    [Gallery(Saves.Midgame)]
    public static void Victory(Play game)
    {
        game.EnterArena()
            .OnServer(player =>
            {
                // Takes the second player still alive, so the match needs at least two.
                var rival = player.World.GetPlayer(player.MatchOf().Alive[1]);
                // Sends a real march of 200 infantry on the server, so that the threat reaches the
                // game as in play.
                rival.SendMarch(
                    MarchType.Attack,
                    player.Profile.Castle,
                    new() { [5] = new() { [LocalServer.City.TroopType.Infantry] = 200 } }
                );
                return rival;
            });
        game.Wait(3).Picture("Threat").Tap("HudIncoming").Picture("Incoming").Escape();
        game.ShrinkArena(sparesCastle: true).Wait(3);
        // Read after the shrinking, so that the corner belongs to the new zone.
        var zone = game.ArenaMatch.Current;
        // Half a side from the centre on both axes is a corner: centre (50, 50) and side 20 give
        // (60, 60), where the zone meets the lava.
        game.LookAtTile(new(zone.Centre.X + zone.Side / 2, zone.Centre.Y + zone.Side / 2), zoom: 100).Picture("Lava");
        game.OutlastRivals().Picture();
    }
}
