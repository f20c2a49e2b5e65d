using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Royale;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class MapLedger : Ledger
{
    public override bool ChangesByLogIn => true;

    /// <summary>The client counts a march down by itself, and takes one that has come home off the map.</summary>
    private const int SecondsBeforeItsEnd = 8;

    public override Entries OfClient()
    {
        Entries entries = new()
        {
            ["castle"] = $"{Play.TileOf(Client.User.GridPosition)}",
            ["home kingdom"] = $"{Client.User.MyOrOriginalRealKingdom}",
            ["watched cells"] = Watched(WatchedCells.Count(cell => cell >= 0)),
        };
        foreach (var march in ShownMarches)
            entries[$"march {march.ID} on the map"] = $"{Play.TileOf(march.CoordFinish)}";
        foreach (var fight in ShownFights)
            entries[$"fight {fight} on the map"] = "shown";
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        Entries entries = new()
        {
            ["castle"] = $"{ShownCastle(player)}",
            ["home kingdom"] = $"{(player.Find<KingdomPass>()?.Home ?? ShownCastle(player)).KingdomId}",
            ["watched cells"] = Watched(player.World.Followed(player.Id, LocalServer.Topic.Cells).Count),
        };
        var shown = ShownMarches.Select(march => (long)march.ID).ToHashSet();
        foreach (var march in player.World.AllMarches().Where(march => march.Phase == MarchPhase.Moving))
            if (shown.Contains(march.Id) || MustShow(march, player.Now))
                entries[$"march {march.Id} on the map"] = $"{march.Target}";
        foreach (var fight in player.World.PeekAll<Fight>())
            if (ShownFights.Contains((ulong)fight.Id) || Watches(fight.Site.Tile))
                entries[$"fight {fight.Id} on the map"] = "shown";
        return entries;
    }

    private static bool ShowsMap =>
        GameManager.gameType == GameType.MainGame
        && MapController.HasInstance
        && MapController.Instance.Node.ActiveInHierarchy;

    private static IEnumerable<MarchCacheResource> ShownMarches =>
        ShowsMap ? MarchManager.Instance.Marches.Select(march => march.CacheResource).OfType<MarchCacheResource>() : [];

    private static IEnumerable<ulong> ShownFights =>
        ShowsMap ? MapBattleManager.Instance.Battles.Select(battle => battle.ID) : [];

    private static bool Watches(LocalServer.Tile tile) => ShowsMap && WatchedCells.Contains(tile.Cell.Id);

    // One that fights is put on the map by its fight, once the place is in sight.
    private static bool MustShow(LocalServer.Marches.March march, DateTimeOffset now) =>
        ShowsMap
        && march.FightId == null
        && march.Leg.SecondsLeft(now) > SecondsBeforeItsEnd
        && CellSubscriptionManager.Instance.WatchesWay(Play.GridOf(march.Leg.From), Play.GridOf(march.Leg.To));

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
