namespace Zund.LocalServer.Quests;

/// <summary>A player's way through the city quests, by their ids.</summary>
public sealed class QuestLog
{
    private const int MostOfACategory = 5;

    public HashSet<int> Completed { get; init; } = [];
    public HashSet<int> Skipped { get; init; } = [];

    /// <summary>Those of the completed whose rewards still wait, oldest first.</summary>
    public List<int> Uncollected { get; init; } = [];

    /// <summary>The count of each <see cref="FeatLadder"/>.</summary>
    public Dictionary<int, long> Totals { get; init; } = [];

    public bool IsOpen(CityQuest quest) => !Completed.Contains(quest.Id) && !Skipped.Contains(quest.Id);

    /// <summary>
    /// The next of the main line. While that must wait, the first that idle hands can begin, of the line if possible. After the
    /// line's end, any that the client can lead to.
    /// </summary>
    public CityQuest? Recommended(Player player)
    {
        if (CityQuests.Line.FirstOrDefault(IsOpen) is not { } next)
            return Possible(player).FirstOrDefault(quest => quest.HasGuide);
        if (IdleHands.CanBegin(next, player))
            return next;
        var ofTheLine = CityQuests.Line.Where(quest => IsOpen(quest) && quest.IsPossibleFor(player));
        var others = Possible(player).Where(quest => quest.HasGuide && !quest.Ladder.IsSkippable);
        return ofTheLine.Concat(others).FirstOrDefault(quest => IdleHands.CanBegin(quest, player)) ?? next;
    }

    /// <summary>What is offered beside the recommended quest: the humblest few of each category.</summary>
    public IEnumerable<CityQuest> SideQuests(Player player)
    {
        var recommended = Recommended(player);
        return Possible(player)
            .Where(quest => quest != recommended)
            .GroupBy(quest => quest.Ladder.Category)
            .SelectMany(category => category.Take(MostOfACategory));
    }

    private IEnumerable<CityQuest> Possible(Player player) =>
        CityQuests
            .Ladders.Select(ladder => ladder.Rungs.FirstOrDefault(IsOpen))
            .OfType<CityQuest>()
            .Where(quest => quest.IsPossibleFor(player))
            .OrderBy(quest => quest.Ladder.IsLastResort)
            .ThenBy(quest => quest.CastleLevel);
}
