/*
 * Works out every lord from the founding's seed and count, so the same founding gives the same
 * list again. The constructor adds them one by one, first those the table names and then invented
 * ones. Each new lord depends on the earlier ones through the names, tiles and houses already
 * used. An id is FirstId plus the position in the list, which Find relies on.
 */
namespace Zund.LocalServer;

/// <summary>All lords: a pure function of the world's founding. A smaller world has the first of a larger one's.</summary>
internal sealed class Roster
{
    public const int FirstId = 100_001;

    // Of the lords that the table does not name, every eighth lives in the neighbouring kingdom.
    private const int AbroadEvery = 8;
    private const double ShareInHouses = 0.72;
    private const int NearestToStart = 5;
    private const int Spacing = 3;
    private const int LongestName = 12;

    private readonly Founding _founding;
    private readonly Nature _nature;
    private readonly Dictionary<Kingdom, Tile> _starts;
    private readonly List<Lord> _lords = [];
    private readonly HashSet<string> _names = [];
    private readonly HashSet<Tile> _taken = [];

    public Roster(Founding founding, Nature nature)
    {
        (_founding, _nature) = (founding, nature);
        // Place needs the starts, so they are set before any lord is made.
        _starts = Kingdom.Settled.ToDictionary(kingdom => kingdom, nature.StartOf);
        for (var index = 0; index < founding.LordCount; index++)
        {
            // Each lord has dice of his own, so the rolls one lord uses up do not shift the next
            // one's. Changing the order of rolls within a lord gives the same seed other lords.
            var dice = new Dice(founding.Seed, FirstId, index);
            Add(index < Table.Known.Length ? Known(index, dice) : Invented(index, dice));
        }
    }

    public IReadOnlyList<Lord> All => _lords;
    public IEnumerable<int> Ids => Enumerable.Range(FirstId, _lords.Count);

    private static LordTable Table => LordTable.Instance;

    public Lord? Find(int id) => id >= FirstId ? _lords.ElementAtOrDefault(id - FirstId) : null;

    public Tile StartOf(Kingdom kingdom) => _starts[kingdom];

    /// <summary>The world's age, in the steps by which lords grow.</summary>
    public int StageAt(DateTimeOffset now) => (int)Math.Max(0, (now - _founding.At).TotalHours / Table.StageHours);

    private void Add(Lord lord)
    {
        _lords.Add(lord);
        _names.Add(lord.Name);
        // Blocks the surroundings too, so that later castles keep their distance.
        _taken.UnionWith(lord.Home.Around(Spacing));
    }

    private Lord Known(int index, Dice dice)
    {
        var (name, avatar, days, house, rank) = Table.Known[index];
        var home = Place(Kingdom.Home, index, dice);
        return new(FirstId + index, name, home, avatar, dice.Pick(Table.Countries), house, rank, days, Zeal: 1);
    }

    private Lord Invented(int index, Dice dice)
    {
        var abroad = index % AbroadEvery == 0;
        var look = dice.Pick(Table.Names.Looks);
        // Lords from index 200 on have no house, even in a larger world.
        var house =
            index < (int)WorldSize.Full && dice.Next() < ShareInHouses
                ? dice.Pick(Array.FindAll(Table.Houses, house => house.Abroad == abroad)).Acronym
                : null;
        // Most began lately, a few long ago, and a house's first member founded it.
        var leads = house is not null && !_lords.Exists(lord => lord.House == house);
        // Named lords count as members, so nobody invented leads a house they are in. An
        // experience of 0.5 gives rank 2 and 5.6 days of head start; a leader has at least 36.9
        // days.
        var experience = leads ? dice.Between(0.8, 1) : dice.Next();
        return new(
            FirstId + index,
            Name(look, dice),
            abroad ? Place(Kingdom.Neighbour, index / AbroadEvery, dice) : Place(Kingdom.Home, index, dice),
            100 * (1 + dice.Below(2)) + dice.Pick(look.Portraits),
            dice.Pick(Table.Countries),
            house,
            Rank: house is null ? 0
                : leads ? 5
                : 1 + (int)(4 * experience * experience),
            HeadStart: 90 * Math.Pow(experience, 4),
            Zeal: dice.Between(0.6, 1.3)
        );
    }

    private string Name(LordTable.Look look, Dice dice)
    {
        // Only the first try goes without a byname. The loop ends only on a free name of at most
        // 12 letters, so the table must offer enough short ones.
        for (var attempt = 0; ; attempt++)
        {
            var name = dice.Pick(Table.Names.Stems) + dice.Pick(look.Endings);
            name = attempt == 0 ? name : dice.Pick(Table.Names.Bynames) + name;
            if (name.Length <= LongestName && !_names.Contains(name))
                return name;
        }
    }

    // The later a lord comes, the farther out he lives, so that all have about as much room.
    private Tile Place(Kingdom kingdom, int arrival, Dice dice)
    {
        // The root makes the area grow evenly with arrivals: the lord at arrival 100 starts
        // looking at distance 41. Each failed try moves 0.1 outwards, which leads out of crowded
        // ground.
        for (var distance = NearestToStart + 3.6 * Math.Sqrt(arrival); ; distance += 0.1)
        {
            var (sin, cos) = Math.SinCos(dice.Next() * Math.Tau);
            var tile = StartOf(kingdom).Offset((int)Math.Round(distance * cos), (int)Math.Round(distance * sin));
            if (tile.KingdomId == kingdom.Id && _nature.IsBare(tile) && !_taken.Contains(tile))
                return tile;
        }
    }
}
