namespace Zund.LocalServer.Events;

/// <summary>When events run, what scores in them, and what they pay. The table explains its keys.</summary>
public sealed record EventTable(
    EventTable.Slot[] Week,
    int AnnounceHours,
    EventTable.Dates[] Seasons,
    EventTable.League[] Leagues,
    Dictionary<string, EventTable.Activity> Activities,
    EventTable.Prizes Players,
    EventTable.Prizes Alliances,
    EventTable.Efforts Lords
)
{
    public sealed record Slot(EventKind Kind, int Day, int Days, string[] Activities);

    /// <param name="From">The month times 100, plus the day.</param>
    public sealed record Dates(Season Season, int From, int To);

    public sealed record League(string Difficulty, int FromCastle, int PrizeTimes);

    public sealed record Activity(long[] DailyGoals, Rule[] Earn);

    /// <summary>What a deed earns, at the levels or tiers from one to another if it has any.</summary>
    public sealed record Rule(string Deed, int Points, int From = 0, int To = 0)
    {
        /// <summary>The client makes a line of text of it.</summary>
        public string Key => From == 0 ? Deed : Deed + Span(From, To);

        public bool Covers(string deed, int level) => deed == Deed && level >= From && level <= Math.Max(From, To);
    }

    public sealed record Threshold(double Share, Dictionary<int, int> Prize);

    public sealed record Place(int From, int To, Dictionary<int, int> Prize)
    {
        public string Key => Span(From, To);
    }

    /// <summary>A prize is amounts by item id for players, and by gift type for alliances.</summary>
    public sealed record Prizes(Threshold[] Thresholds, Place[] Places)
    {
        public Dictionary<int, int>? OfRank(int rank) => Array.Find(Places, place => rank <= place.To)?.Prize;
    }

    public sealed record Efforts(double TakePart, double Most);

    public static EventTable Instance { get; } = Tables.Load<EventTable>("events");

    /// <summary>An index of <see cref="Leagues"/>.</summary>
    public int LeagueOf(int castleLevel) =>
        Math.Max(0, Array.FindLastIndex(Leagues, league => league.FromCastle <= castleLevel));

    private static string Span(int from, int to) => to > from ? $"{from}-{to}" : $"{from}";
}
