using Zund.LocalServer.Map;
using Zund.LocalServer.Royale;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class MapLedger : Ledger
{
    public override bool ChangesByLogIn => true;

    public override Entries OfClient() =>
        new()
        {
            ["castle"] = $"{Play.TileOf(Client.User.GridPosition)}",
            ["home kingdom"] = $"{Client.User.MyOrOriginalRealKingdom}",
            ["watched cells"] = Watched(WatchedCells.Count(cell => cell >= 0)),
        };

    public override Entries OfServer(Player player) =>
        new()
        {
            ["castle"] = $"{ShownCastle(player)}",
            ["home kingdom"] = $"{(player.Find<KingdomPass>()?.Home ?? ShownCastle(player)).KingdomId}",
            ["watched cells"] = Watched(player.World.Followed(player.Id, LocalServer.Topic.Cells).Count),
        };

    // The server lets go of the arena's cells when the match ends, the client only when the player leaves its result.
    private static string Watched(int cells) => GameManager.gameType == GameType.MainGame ? $"{cells}" : "the arena's";

    private static LocalServer.Tile ShownCastle(Player player) =>
        player.Find<Spectator>()?.Seat ?? player.Profile.Castle;

    // Not the status table: content that was on its way when its cell was given up enters that too.
    private static IEnumerable<int> WatchedCells =>
        MapController.HasInstance
            ? CellSubscriptionManager.Instance.subscribedCells.Select(cell => MapHelper.GetCellId(cell))
            : [];
}
