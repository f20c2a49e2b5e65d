using Zund.LocalServer.City;

namespace Zund.LocalServer.Quests;

/// <summary>One rung of a <see cref="Ladder"/>.</summary>
/// <param name="Target">The ladder's progress that completes it.</param>
/// <param name="CastleLevel">From which it is offered. Its reward grows with it.</param>
public sealed record CityQuest(int Id, Ladder Ladder, Goal Goal, long Target, int CastleLevel)
{
    /// <summary>For a level of a building or a research, what that level needs.</summary>
    public UpgradeStep? Step { get; init; }

    /// <summary>Beside the usual reward.</summary>
    public Reward Prize { get; init; } = new();

    /// <summary>The client goes by the id.</summary>
    public bool HasGuide => Id is < 1055 or > 1117;

    public bool IsPossibleFor(Player player) =>
        player.Get<Town>() is var town && Ladder is ResearchLadder research
            ? research.StepFor(this, player.World) is { } study && town.Meets(study)
        : Step is null ? town.CastleLevel >= CastleLevel
        : town.Meets(Step);
}
