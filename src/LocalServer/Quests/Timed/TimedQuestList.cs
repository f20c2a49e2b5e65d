namespace Zund.LocalServer.Quests;

/// <summary>A player's timed quests of one kind.</summary>
public sealed class TimedQuestList
{
    public List<TimedQuest> Quests { get; init; } = [];

    /// <summary>Never used twice, so a request about a quest of an earlier list is refused.</summary>
    public int LastId { get; set; }
}
