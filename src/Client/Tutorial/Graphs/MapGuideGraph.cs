/*
 * Writes two guide chains into one state machine: one leads to the map, through the search popup
 * and on to the monster found, the other to the map and then to the fog. Point is the building
 * block of both, a state that goes on when its condition holds and otherwise sends Ignored once
 * Patience runs out. Steps here name no successor and run on into the state written next, so the
 * order of the calls in Write matters.
 */
using static tovo.Tutorial.Sights;
using static Zund.Engine.Script;

namespace tovo.Tutorial;

/// <summary>Arrows for the quests whose goal is on the map. They block nothing, and stop when they are not followed.</summary>
public static class MapGuideGraph
{
    public const string SearchMonsters = "Guide Search Monsters";
    public const string ExploreFog = "Guide Explore Fog";
    public const string Idle = "Idle";

    private const string Ignored = "Ignored";
    private const string Followed = "Followed";
    private const float Patience = 20;

    public static void Write(StateMachine graph)
    {
        graph.State(Idle);
        // Catches Ignored from whichever state sends it, so no state needs its own way back to
        // Idle.
        graph.Always(Ignored, Idle);

        OpenMap(graph, SearchMonsters);
        Point(graph, "Search Button", () => SearchButton, until: () => SearchGo != null, then: "Search");
        Point(graph, "Search", () => SearchGo, until: () => SearchGo == null, then: "Map Glides");
        graph.Step("Map Glides", new OnBoardingWaitForMap());
        Await(graph, "Monster Appears", () => MonsterPlate != null, then: "Monster");
        graph.State("Monster", Do(() => MapController.Instance.AddArrowToMonster()));

        OpenMap(graph, ExploreFog);
        Await(graph, "Fog Is Known", () => MapHelper.HasFogTable, then: "Find Fog");
        graph.Step("Find Fog", Do(() => MapController.Instance.GoToFogSmooth()), After(2));
        // The player may go back to the city while the map glides, and then the chain ends here
        // without an arrow.
        graph.Step(
            "Fog",
            If(() => GameManager.inCityView, Ignored),
            Do(() => UIManager.Instance.AddGuideArrow(Vector3.Zero))
        );
        Await(graph, "Await Popup", () => OnScreen("TileExplore") != null, then: "Popup Opens");
        graph.Step("Popup Opens", After(0.3));
        graph.State("Explore", Arrow(() => OnScreen("TileExplore")));
    }

    /// <summary>
    /// The second state's name carries the chain's name, since both chains share one graph. For a
    /// player already on the map WayToMap is null and the condition holds, so the chain goes on
    /// without an arrow.
    /// </summary>
    private static void OpenMap(StateMachine graph, string name)
    {
        Point(graph, name, () => WayToMap, until: () => !GameManager.inCityView, then: $"{name}: Map");
        graph.Step(
            $"{name}: Map",
            Do(() => GameManager.Instance.uiComponents.mapManager.DecreaseMapZoomLevel()),
            new OnBoardingWaitForMap()
        );
    }

    private static void Point(StateMachine graph, string name, Func<Node?> target, Func<bool> until, string then) =>
        graph.State(name, Until(until, Followed), Arrow(target), After(Patience, Ignored)).On(Followed, then);

    /// <summary>
    /// A null target makes Arrow add nothing, which leaves a plain wait that still gives up after
    /// Patience.
    /// </summary>
    private static void Await(StateMachine graph, string name, Func<bool> condition, string then) =>
        Point(graph, name, () => null, condition, then);

    private static StateAction Arrow(Func<Node?> target) =>
        Do(() =>
        {
            if (target() is { } node)
                UIManager.Instance.AddGuideArrow(node);
        });
}
