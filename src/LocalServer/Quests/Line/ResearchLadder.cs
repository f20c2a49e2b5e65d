/*
 * Makes one quest for each level of a research, completed when the town has reached that level.
 * The step stored on a rung lets MainLine put its requirements first, whereas
 * CityQuest.IsPossibleFor asks StepFor, whose answer depends on the player's world.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Quests;

/// <summary>Every level of a research.</summary>
public sealed class ResearchLadder : Ladder
{
    private const int FirstId = 30_000;

    public ResearchLadder(ResearchType type)
    {
        Type = type;
        Rungs = [.. Enumerable.Range(1, ResearchTable.Of(type).Levels).Select(Rung)];
    }

    public ResearchType Type { get; }
    public override string Category => Research;

    /// <summary>
    /// These three have words that differ from their camel-cased member names; the rest are
    /// converted by WordFor.
    /// </summary>
    private string ClientName =>
        Type switch
        {
            ResearchType.Construction => "constructionSpeed",
            ResearchType.Gathering => "gatheringSpeed",
            ResearchType.Scout => "scouting",
            _ => Goal.WordFor(Type),
        };

    public override long ProgressOf(Player player) => player.Get<Town>().LevelOf(Type);

    /// <summary>What a rung needs under those who lead; null if the research is of no use to them.</summary>
    public UpgradeStep? StepFor(CityQuest rung, World world) =>
        ResearchTable.Of(world) is var table && table.Types.ContainsKey(Type)
            ? table.StepTo(Type, (int)rung.Target)
            : null;

    /// <summary>
    /// Without an id in the table, type 4 at level 2 gets 30000 + 400 + 2 = 30402. The castle level
    /// is never below the university's own unlock: if that is 3, a research needing university
    /// level 1 is still offered from 3.
    /// </summary>
    private CityQuest Rung(int level) =>
        new(
            Table.ResearchIds.GetValueOrDefault(Type)?.GetValueOrDefault(level) ?? FirstId + (int)Type * 100 + level,
            this,
            new Goal("research", ClientName, level),
            level,
            Math.Max(ResearchTable.Of(Type).UniversityFor(level), BuildingTable.Of(BuildingType.University).Unlocks[0])
        )
        {
            Step = ResearchTable.Step(Type, level),
        };
}
