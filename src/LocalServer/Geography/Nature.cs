namespace Zund.LocalServer;

/// <summary>The untouched land: a pure function of the world's seed and the tile.</summary>
internal sealed class Nature(int seed)
{
    private const int GroundPerCell = Cell.Side * Cell.Side / 2;

    // The client lays a wonder's courtyard over the tiles nearer than this, counted along both axes.
    private const int WonderYard = 5;

    // What is left of a monster's level at the start itself.
    private const double TamestShare = 0.25;

    private static readonly SiteKind[] StartNeeds = [SiteKind.Monster, SiteKind.Field, SiteKind.Village];

    private static LandTable Table => LandTable.Instance;

    public static IEnumerable<Site> WondersOf(Kingdom kingdom) =>
        Table.Wonders.Select(wonder => new Site(kingdom.At(wonder.X, wonder.Y), SiteKind.Wonder, 1, wonder.Type));

    /// <summary>Whether a wonder's courtyard or a landmark covers the tile.</summary>
    public static bool IsKeptClear(Tile tile) => WonderNear(tile) is not null || Landmark.StandsOn(tile);

    /// <summary>Whether a newcomer would find a first monster, field and village among these.</summary>
    public static bool SuitsNewcomer(IReadOnlyCollection<Site> near) =>
        StartNeeds.All(kind => near.Any(site => site.Kind == kind && site is { Level: 1, Type: not Site.GoldField }));

    /// <summary>Where a kingdom's first castle belongs.</summary>
    public Tile StartOf(Kingdom kingdom)
    {
        var start = kingdom.At(Table.Start.X, Table.Start.Y);
        return start
            .Around(4 * Table.Sight)
            .FirstOrDefault(
                tile => IsBare(tile) && SuitsNewcomer([.. tile.Around(Table.StartReach).Select(At).OfType<Site>()]),
                start
            );
    }

    public bool IsBare(Tile tile) => tile.IsGround && !IsKeptClear(tile) && At(tile) is null;

    public Site? At(Tile tile)
    {
        if (!tile.IsGround || tile.KingdomId == Kingdom.Arena.Id)
            return null;
        if (WonderNear(tile) is { } wonder)
            return tile.InKingdom == new Tile(wonder.X, wonder.Y) ? new(tile, SiteKind.Wonder, 1, wonder.Type) : null;
        if (Landmark.StandsOn(tile))
            return null;

        var dice = new Dice(seed, tile.Id);
        var roll = dice.Next() * GroundPerCell;
        foreach (var (kind, growth) in Table.Kinds)
        {
            if ((roll -= growth.PerCell) >= 0)
                continue;
            var (level, type) = (LevelAt(tile, growth.MaxLevel, dice), dice.Pick(growth.Types ?? [0]));
            return kind switch
            {
                SiteKind.Field => Table.Field(tile, level, type),
                SiteKind.Monster => new Site(tile, kind, Tamed(level, tile), type),
                _ => new Site(tile, kind, level, type),
            };
        }
        return null;
    }

    private static LandTable.Wonder? WonderNear(Tile tile)
    {
        var (x, y) = tile.InKingdom;
        foreach (var wonder in Table.Wonders)
        {
            if (Math.Abs(x - wonder.X) + Math.Abs(y - wonder.Y) < WonderYard && tile.KingdomId != Kingdom.Arena.Id)
                return wonder;
        }
        return null;
    }

    // Never down to level 1: the start is chosen by where those stand, and must not move in a saved world.
    private static int Tamed(int level, Tile tile)
    {
        var wildness = tile.InKingdom.DistanceTo(Table.Start) / Table.Tameland;
        var share = Math.Clamp(wildness * wildness, TamestShare, 1);
        return 1 + (int)Math.Ceiling((level - 1) * share);
    }

    // The outer lands reach a third of the levels, mostly the lowest; the centre has the upper half.
    private static int LevelAt(Tile tile, int maxLevel, Dice dice)
    {
        var distance = tile.DistanceTo(Kingdom.Find(tile.KingdomId)!.Centre);
        var nearness = Math.Max(0, 1 - distance / Table.Heartland);
        var (lowest, highest) = (0.55 * Math.Pow(nearness, 3), double.Lerp(0.36, 1.2, nearness));
        return Math.Min(maxLevel, 1 + (int)(maxLevel * double.Lerp(lowest, highest, Math.Pow(dice.Next(), 2))));
    }
}
