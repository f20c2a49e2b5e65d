using Zund.LocalServer.City;
using Zund.LocalServer.Troops;

namespace Zund.LocalServer.Tutorial;

/// <summary>Offers the tutorial, and the short lessons that a player still needs. The client decides whether he gets them.</summary>
public sealed class TutorialArea : Area
{
    private const int FirstSteps = 5;

    public sealed class Experience
    {
        public bool HasTrained { get; set; }
    }

    public override void Register(Registry on) =>
        on.Event<TroopsTrained>((player, _) => player.Get<Experience>().HasTrained = true);

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        var town = player.Get<Town>();
        JsonArray lessons = [];
        if (Owns(BuildingType.Barracks, idle: "train") && !player.Get<Experience>().HasTrained)
            lessons.Add("train");
        if (Owns(BuildingType.University, idle: "research") && town.Researches.Values.All(level => level == 0))
            lessons.Add("research");
        // An extra area, which runs first, may have chosen otherwise.
        state.TryAdd("onboardingType", FirstSteps);
        state.TryAdd("tutorialTypes", lessons);

        bool Owns(BuildingType type, string idle) => town.LevelOf(type) > 0 && player.Timers.Find(idle) == null;
    }
}
