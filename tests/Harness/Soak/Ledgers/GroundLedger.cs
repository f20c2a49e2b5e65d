/*
 * Writes the city as text entries twice, once from the client's scene and once from the server's
 * town, under the same keys. A building gives a "picture" entry with its type, level and position,
 * and a "cells" entry with its share of the ground grid. IsBeingEdited tells when a building is in
 * the player's hand.
 */
using Zund.LocalServer.City;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

/// <summary>Where the city's buildings are drawn, and the cells that they take.</summary>
internal sealed class GroundLedger : Ledger
{
    /// <summary>
    /// A view counts as an edit while it is lifted, or while it is a building that the player does
    /// not own yet.
    /// </summary>
    public override bool IsBeingEdited =>
        CityManager
            .instance.GetItemInstances()
            .Values.Any(view => view.IsLifted || view is { IsCharacter: false, ownedItem: false });

    public override Entries OfClient()
    {
        Entries entries = [];
        foreach (var (tile, view) in CityManager.instance.GetItemInstances())
            if (view is { IsCharacter: false, ownedItem: true, building: { } shown and not Walls })
                entries[$"picture {tile}"] = Describe(
                    shown.Type,
                    shown.Level,
                    view.GetPositionX(),
                    view.GetPositionZ()
                );
        // Each node holds the id of the tile standing on it, so counting equal ids gives a
        // footprint: 9 nodes for a building of size 3, which the server's side gets by squaring
        // the size.
        foreach (var (tile, cells) in GroundManager.instance.instanceNodes.Cast<int>().CountBy(tile => tile))
            if (tile is not (GroundManager.Free or GroundManager.Blocked))
                entries[$"cells of {tile}"] = $"{cells}";
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        Entries entries = [];
        foreach (var (tile, (type, level, x, y)) in player.Get<Town>().Buildings)
        {
            // The client's pictures leave the walls out too.
            if (type == BuildingType.Walls)
                continue;
            entries[$"picture {tile}"] = Describe((int)type, level, x, y);
            entries[$"cells of {tile}"] = $"{Math.Pow(BuildingTable.Of(type).Size, 2)}";
        }
        return entries;
    }

    private static string Describe(int type, int level, int x, int y) =>
        $"{(BuildingType)type} level {level} at {x}, {y}";
}
