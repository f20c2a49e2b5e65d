using Zund.LocalServer;
using Zund.LocalServer.Map;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

/// <summary>
/// The fog and the villages. The client hears of land that a march uncovered only when it looks there, so what it has
/// not looked at may be clear on the server alone. The edges of a march's trail are left out: each side draws its own.
/// </summary>
internal sealed class FogLedger : Ledger
{
    /// <summary>How many tiles of a cell one side alone may have cleared, along the edge of a trail.</summary>
    private const int MostAtEdges = 4;

    private static IEnumerable<VillageCacheResource> KnownVillages =>
        MapHelper
            .Villages.Values.SelectMany(villages => villages)
            .Concat(TilesInView.Select(tile => tile.CacheResource).OfType<VillageCacheResource>());

    private static IEnumerable<WorldTile> TilesInView =>
        MapController.HasInstance && MapController.Instance.IsActiveAndEnabled ? MapController.Instance.usedTiles : [];

    private static IEnumerable<int> KnownCells =>
        MapHelper.UseFogOfWar
            ? MapHelper.ClearedZones.Union(
                TilesInView
                    .Where(tile => tile.CacheResource != null)
                    .Select(tile => Play.TileOf(tile.gridPosition).Cell.Id)
            )
            : [];

    public override Entries OfClient() => Write(MapHelper.ClearedZones.Contains, village => village.IsCollected);

    public override Entries OfServer(Player player)
    {
        // A trail that is not stored yet may confirm a cell, but the client draws it only while it shows the march.
        var (stored, seen) = (player.Peek<ClearedFog>(), FogArea.SeenBy(player));
        return Write(
            cell =>
                MapHelper.ClearedZones.Contains(cell)
                    ? IsClearButForEdges(seen.MaskOf(Cell.FromId(cell)))
                    : stored?.IsClear(Cell.FromId(cell)) == true
                        && !IsClearButForEdges(MapHelper.ZoneClearedFogSquares.GetValueOrDefault(cell)),
            village => player.Peek<VillagesArea.VisitedVillages>()?.TileIds.Contains((int)village.ID) == true
        );
    }

    private static bool IsClearButForEdges(ulong mask) => BitOperations.PopCount(~mask) <= MostAtEdges;

    private static Entries Write(Func<int, bool> isClear, Func<VillageCacheResource, bool> isVisited) =>
        KnownCells
            .Where(isClear)
            .Select(cell => $"cleared cell {cell}")
            .Union(KnownVillages.Where(isVisited).Select(village => $"visited village {village.GridPosition}"))
            .ToDictionary(entry => entry, _ => "1");
}
