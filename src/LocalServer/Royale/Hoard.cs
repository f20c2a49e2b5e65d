using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Royale;

/// <summary>The items on a loot tile, in the order in which they are won. Part of the world's state, under the tile's id.</summary>
/// <param name="FallenId">Whose ruins they lie in, if anyone's.</param>
public sealed record Hoard(List<int> Items, int? FallenId = null)
{
    private const int FieldType = 7;
    private const int RuinsLevel = 7;
    private const int FewestItems = 2;

    /// <summary>Puts new loot on free tiles of the safe zone. Later loot is richer.</summary>
    internal static void Scatter(World world, Match match, int count)
    {
        var places = match.Current.Ground().Where(world.Land.IsFree).ToArray();
        world.Random.Shuffle(places);
        // Under commanders the arena's lord has neither skills nor presets.
        var choice = Array.FindAll(ArenaTable.Instance.Loot.Items, id => world.HasUseFor(ItemCatalogue.Get(id)));
        // Most of a small zone must stay free for castles.
        foreach (var tile in places.Take(Math.Min(count, places.Length / ArenaTable.Instance.Players)))
        {
            var level = 1 + match.Stage / 2 + world.Random.Next(3);
            var items = world.Random.GetItems(choice, FewestItems + level - 1);
            new Hoard([.. items]).Put(world, tile, level);
        }
    }

    internal static void LeaveRuins(World world, Tile tile, int fallenId, IEnumerable<int> items) =>
        new Hoard([ArenaTable.Teleport, .. items], fallenId).Put(world, tile, RuinsLevel);

    /// <summary>Removes the loot of a match but for that in a zone, and sends its gatherers home.</summary>
    internal static void Burn(World world, Match match, Zone? spared)
    {
        var tiles = world.Keys<Hoard>().Select(key => Tile.FromId(Fields.ToInt(key)));
        foreach (var tile in tiles.Where(tile => match.Ground.Contains(tile) && spared?.Contains(tile) != true))
        {
            if (Fighting.At(world, tile) is { } fight)
                Fighting.End(world, fight.Id);
            world.Open(world.Holders(tile)).ForEach(gatherers => gatherers.GoHome());
            Clear(world, tile);
        }
    }

    /// <summary>Gives an army the items whose whole weight it has gathered. The work on the next one is lost.</summary>
    internal static void Yield(Player player, FieldGathered harvest)
    {
        var (world, tile, left) = (player.World, harvest.Field.Tile, harvest.Amount);
        if (world.Find<Hoard>(tile.Id) is not { } hoard)
            return;
        while (hoard.Items is [var id, ..] && WeightOf(id) <= left)
        {
            left -= WeightOf(id);
            harvest.March.Items[id] = harvest.March.Items.GetValueOrDefault(id) + 1;
            hoard.Items.RemoveAt(0);
        }
        player.Get<Contender>().Gathered += harvest.Amount - left;
        if (hoard.Items.Count > 0)
            hoard.Put(world, tile, harvest.Field.Level);
        else
            Clear(world, tile);
    }

    private static long WeightOf(int itemId) => ItemCatalogue.Get(itemId).Weight;

    private static void Clear(World world, Tile tile)
    {
        world.Remove<Hoard>(tile.Id);
        world.Land.Restore(tile);
    }

    private void Put(World world, Tile tile, int level)
    {
        world.Set(this, tile.Id);
        world.Land.Put(new Site(tile, SiteKind.Field, level, FieldType, Items.Sum(WeightOf)));
    }
}
