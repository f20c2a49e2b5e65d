/*
 * Gets the random player into an arena match and gives him things to do there. QueueForArena
 * supplies a ticket and troops, joins and waits; RoamArena then takes the least tried of six
 * visits. Several visits first send a tenth of somebody's troops on a march, so that the screen
 * they open has something to show.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer;
using Zund.LocalServer.City;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Royale;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed partial class RandomPlayer
{
    /// <summary>Left to himself he is too restless to sit out the queue, and would never see a match.</summary>
    private void QueueForArena()
    {
        // Nothing is done for one who is signed out, already queued or in a match.
        if (!IsSignedIn || GameManager.isArenaQueue || Game.Instance.ArenaMatch.IsActive)
            return;
        Note("queue for the arena with a ticket from the server, and wait");
        Give(Play.ArenaTicket);
        // Troops still out on marches are called home before he joins.
        Arrange(() => Server.With(player => player.BringAllHome()));
        Game.Instance.BattleRoyaleSelectedTroops = new JsonObject
        {
            [$"{ArenaTable.TroopTier}"] = new JsonObject { ["1"] = ArenaTable.Instance.Troops },
        };
        GameManager.Instance.JoinArena();
        // Waits a second for each place in the match and three more, which leaves time for the
        // queue to fill.
        Linger(ArenaTable.Instance.Players + 3);
        RoamArena();
    }

    private void RoamArena()
    {
        // If no match began during the wait, there is nothing to roam.
        if (GameManager.gameType != GameType.BattleRoyale)
            return;
        BackOut();
        // The client may still show the arena after the server has ended his part in it, so both
        // are asked.
        if (IsOnMap && Server.With(player => player.IsInArena()))
            TakeLeastTaken(
                WatchForAttackers,
                OpenArenaItems,
                ReadArenaReports,
                MusterForLoot,
                HastenRaiders,
                VisitLooters
            );
    }

    /// <summary>
    /// A rival's attack on the player's castle gives the incoming button something to show.
    /// </summary>
    private void WatchForAttackers()
    {
        Arrange(() => Server.With(player => SendSquad(RivalOf(player), MarchType.Attack, player.Profile.Castle)));
        Walk("HudIncoming");
    }

    private void OpenArenaItems() => Walk("Arena Items");

    private void ReadArenaReports() => Walk("Arena ReportsTab");

    private void MusterForLoot()
    {
        TapTile(Server.With(NearestField));
        Walk("TileOccupy", "AutoSelect");
    }

    /// <summary>
    /// His own attack on a rival gives him a march to speed up.
    /// </summary>
    private void HastenRaiders()
    {
        Arrange(() => Server.With(player => SendSquad(player, MarchType.Attack, RivalOf(player).Profile.Castle)));
        Walk("SpeedUp");
    }

    private void VisitLooters()
    {
        var hoard = Server.With(NearestField);
        Arrange(() => Server.With(player => SendSquad(player, MarchType.Gather, hoard)));
        // Waits up to 30 seconds for the client to show a gathering, and taps the tile even if
        // none came.
        for (var second = 0; second < 30 && GameManager.Instance.PlayerGatheringsInfo.Count == 0; second++)
            Linger(seconds: 1);
        TapTile(hoard);
    }

    /// <summary>
    /// Needs another contender alive in the match; First throws if there is none.
    /// </summary>
    private static Player RivalOf(Player player) =>
        player.World.GetPlayer(player.MatchOf().Alive.First(id => id != player.Id));

    private static void SendSquad(Player contender, MarchType type, Tile target)
    {
        TroopSet squad = [];
        // Whole-number division: 57 troops send 5, and fewer than 10 send 0.
        foreach (var (troop, amount) in contender.TroopsInCastle().Groups)
            squad.Add(troop, amount / 10);
        contender.SendMarch(type, target, squad);
    }

    private void TapTile(Tile tile)
    {
        if (!IsOnMap)
            return;
        // The map jumps instead of gliding, so after a second the tile lies mid-screen, where the
        // tap goes.
        MapController.Instance.CenterGridPosition(Play.GridOf(tile), smooth: false);
        Linger(seconds: 1);
        Tap(Screen.Size / 2, $"the tile at {tile}");
    }
}
