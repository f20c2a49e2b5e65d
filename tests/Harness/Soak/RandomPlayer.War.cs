/*
 * Gives the random player fights, rallies and marches to look at. StirUpWar changes the world
 * through the server and opens no screen itself, while the ways offered by TourWar arrange an
 * event where they need one and then tap through to the screen that shows it. Server deeds go
 * through Arrange, which notes a Refusal and carries on, so a forbidden deed costs a move and not
 * the run.
 */
using Zund.LocalServer;
using Zund.LocalServer.Battles;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;
using Zund.LocalServer.Royale;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

// Taps alone seldom get an army out, and most of the war's screens need one.
internal sealed partial class RandomPlayer
{
    private void StirUpWar()
    {
        // Between his fall in the arena and his return home a player has no army to send.
        if (GameManager.gameType == GameType.BattleRoyale && !Server.With(player => player.IsInArena()))
            return;
        var (rival, ally) = (_game.Lord(OneOf("Aldric", "Morgause")), _game.Lord(OneOf("Brenna", "Corwin")));
        var (enemyCastle, allyCastle) = (rival.Summary.Castle, ally.Summary.Castle);
        var (what, deed) = OneOf<(string, Action)>(
            ("a rival attacks", () => rival.Attacks()),
            ("a rival calls a rally", () => rival.Rallies()),
            ("an ally calls a rally", () => ally.Rallies(rival)),
            ("an army attacks", () => Server.With(player => Send(player, MarchType.Attack, enemyCastle))),
            ("an army reinforces", () => Server.With(player => Send(player, MarchType.Reinforce, allyCastle))),
            ("an army gathers", () => Server.With(player => Send(player, MarchType.Gather, NearestField(player)))),
            ("a rally is called", () => Server.With(player => player.CallRally(enemyCastle, player.Detach(count: 300))))
        );
        // Noted first, so that in the trail a refusal stands below the deed it belongs to.
        Note(what);
        Arrange(deed);
    }

    /// <summary>
    /// The method names become the text of the note and the key by which the least taken way is
    /// found, so pass named methods here, not lambdas.
    /// </summary>
    private void TourWar() => TakeOneOf(WatchAnAttack, SeeOwnRally, MusterTroops, EditMarchPreset, ReadBattleDetails);

    private void WatchAnAttack()
    {
        Arrange(() => _game.Lord("Morgause").Attacks());
        Walk("HudIncoming", "watchtower_attack_icon");
    }

    private void SeeOwnRally()
    {
        var castle = _game.Lord("Aldric").Summary.Castle;
        Arrange(() => Server.With(player => player.CallRally(castle, player.Detach(count: 300))));
        Walk("Details");
    }

    private void MusterTroops()
    {
        Visit(_game.Lord("Aldric").Summary.Castle, "TileAttack");
        TapInTurn("New March");
    }

    private void EditMarchPreset() => Walk("MoreButton", "BarracksMarchPresets", "March Preset Slot 1");

    /// <summary>Only the report of a fight in the arena leads to them.</summary>
    private void ReadBattleDetails()
    {
        var rivalId = _game.Lord("Aldric").Id;
        Arrange(() =>
            Server.With(player =>
            {
                var (world, rival) = (player.World, player.World.GetPlayer(rivalId));
                // Detach takes 300 troops from each side's own stock, the player first, as the
                // next step reads the sides by index.
                Fighter[] sides =
                [
                    .. new[] { player, rival }.Select(side => Fighter.Of(side, side.Detach(count: 300))),
                ];
                // A fixed seed keeps the fight from drawing on the player's own random numbers.
                var result = Battle.Fight([sides[0]], [sides[1]], BattleTarget.Player, seed: 1);
                player.FileReport("attack", result.Describe(world, Kingdom.Arena.Centre));
            })
        );
        TapInTurn("Mail", "ReportsTab", "report_");
        Walk("RallyBattleDetails");
    }

    private static void Send(Player player, MarchType type, Tile target) =>
        player.SendMarch(type, target, player.Detach(count: 300));

    /// <summary>
    /// Takes the first field that Near yields within 20 of the castle; with none there, the target
    /// falls back to the castle's own tile.
    /// </summary>
    private static Tile NearestField(Player player) =>
        player.World.Land.Near(player.Profile.Castle, 20).FirstOrDefault(site => site.Kind == SiteKind.Field)?.Tile
        ?? player.Profile.Castle;
}
