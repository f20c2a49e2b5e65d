/*
 * Makes one quest for each building level, completed once the town's building of that type reaches
 * it. The constructor sets Type before it builds the rungs, because Rung reads it for the id,
 * goal, step and prize.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Quests;

/// <summary>Every level of a type of building.</summary>
public sealed class BuildingLadder : Ladder
{
    private const int FirstId = 10_000;

    public BuildingLadder(BuildingType type)
    {
        Type = type;
        Rungs = [.. BuildingTable.Levels.Select(Rung)];
    }

    public BuildingType Type { get; }
    public override string Category => Build;
    public override bool IsLastResort => !BuildingTable.Of(Type).GainsByLevel;

    public override long ProgressOf(Player player) => player.Get<Town>().LevelOf(Type);

    /// <summary>
    /// An id missing or null in the table is made up: type 7 at level 3 gets 10000 + 700 + 3 =
    /// 10703. Levels must stay below 100, or they run into the next type's ids.
    /// </summary>
    private CityQuest Rung(int level) =>
        new(
            Table.BuildingIds.GetValueOrDefault(Type)?.GetValueOrDefault(level) ?? FirstId + (int)Type * 100 + level,
            this,
            new Goal(level == 1 ? "build" : "upgrade", $"{(int)Type}", level),
            level,
            Math.Max(level, BuildingTable.Of(Type).Unlocks[0])
        )
        {
            Step = BuildingTable.Step(Type, level),
            Prize = Type == BuildingType.Castle ? Table.CastlePrize(level) : new(),
        };
}
