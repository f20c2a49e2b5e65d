namespace Zund.LocalServer.Quests;

/// <summary>A player's daily tasks, points and chests, until midnight UTC.</summary>
public sealed class DailyAgenda
{
    /// <summary>A task leaves the list as it is collected.</summary>
    public List<DailyTask> Tasks { get; init; } = [];
    public int Points { get; set; }

    /// <summary>By the points that each needs.</summary>
    public HashSet<int> OpenedChests { get; init; } = [];
}
