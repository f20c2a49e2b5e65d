/*
 * Builds all the ladders once from the tables, indexes their rungs by id and derives the main line
 * from them. Static initializers run in the order they are written, so Ladders must stay above
 * ById and Line, which read it.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Quests;

/// <summary>Every city quest there is, made from the tables of buildings, researches and feats.</summary>
public static class CityQuests
{
    private const int KindsOfResource = 2;

    public static IReadOnlyList<Ladder> Ladders { get; } =
    [
        .. Buildings.Select(type => new BuildingLadder(type)),
        .. Buildings.Select(type => new CopiesLadder(type)).Where(ladder => ladder.Rungs.Count > 0),
        .. ResearchTable.Instance.Types.Keys.Where(ResearchTable.IsOffered).Select(type => new ResearchLadder(type)),
        .. CityQuestTable.Instance.Feats.Select(row => new FeatLadder(row)),
    ];

    /// <summary>
    /// ToDictionary throws on a repeated id, so the id ranges of the ladders must not overlap.
    /// </summary>
    public static IReadOnlyDictionary<int, CityQuest> ById { get; } =
        Ladders.SelectMany(ladder => ladder.Rungs).ToDictionary(quest => quest.Id);

    /// <summary>The recommended quests in their order, from the first farm to the last castle level.</summary>
    public static IReadOnlyList<CityQuest> Line { get; } = MainLine.Through(Ladders);

    private static IEnumerable<BuildingType> Buildings =>
        BuildingTable.Instance.Types.Where(type => !type.Value.IsDecoration).Select(type => type.Key);

    /// <summary>
    /// Keeps the gold and items of the quest's prize and replaces its power, xp and resources with
    /// amounts for its castle level, multiplied by LineFactor on the main line. Adding Id / 100
    /// shifts the resources between building types, whose ids lie 100 apart, a multiple of the five
    /// in the rota: 10703 gives turn 10810, food and wood, but 10803 gives 10911, wood and iron.
    /// </summary>
    public static Reward RewardOf(CityQuest quest)
    {
        var (table, level) = (CityQuestTable.Instance, quest.CastleLevel);
        var times = Line.Any(step => step.Id == quest.Id) ? table.LineFactor : 1;
        return quest.Prize with
        {
            Power = table.Power.RoundAt(level, times),
            Xp = table.Xp.RoundAt(level, times),
            Resources = Reward.SomeResources(table.Resources, level, times, quest.Id + quest.Id / 100, KindsOfResource),
        };
    }

    public static object Describe(CityQuest quest) =>
        new
        {
            quest.Id,
            quest.Ladder.Category,
            requirement = quest.Goal,
            quest.Ladder.IsSkippable,
            rewards = RewardOf(quest).Describe(),
        };
}
