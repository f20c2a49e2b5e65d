namespace Zund.LocalServer.Events;

/// <summary>What the humans have scored in an event, until it is settled. Part of the world's state, under the event's id.</summary>
public sealed class Tally
{
    internal const string Timer = "eventEnds";

    public sealed class Entry
    {
        /// <summary>Fixed as he first meets the event, so that a new castle level moves no threshold.</summary>
        public int League { get; init; }
        public long Points { get; set; }
        public int OwnPrizesWon { get; set; }
        public int AlliancePrizesWon { get; set; }
    }

    /// <summary>By player id.</summary>
    public Dictionary<int, Entry> Entries { get; init; } = [];

    /// <summary>By alliance id, and fixed like a league.</summary>
    public Dictionary<int, long> AllianceGoals { get; init; } = [];
}
