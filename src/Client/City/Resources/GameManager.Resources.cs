using static tovo.City.ResourcesTypes;

namespace tovo.Core;

public partial class GameManager
{
    private static readonly int[] StockedResources = [WOOD, STONE, IRON, FOOD, SILVER];

    private bool _updateResources = true;
    private Routine? _updateResourcesRoutine;

    /// <summary>Stores the pushed resources and restarts the tick that advances their production.</summary>
    public void UpdateUserResources(JsonNode? resources)
    {
        StopRoutine(_updateResourcesRoutine);
        foreach (var type in StockedResources)
        {
            if (resources.GetValue($"{type}") is { } resource)
                Game.Instance.UpdateResourceData(type, resource);
        }
        _updateResourcesRoutine = StartRoutine(TickResources());
    }

    /// <summary>Holds the tick while a collection plays, so that its bubble does not come back meanwhile.</summary>
    public void PauseUpdateResources(bool pause) => _updateResources = !pause;

    private void RefreshResources(JsonNode? body)
    {
        UpdateUserResources(body);
        CallQueuedUpdates();
    }

    private IEnumerator TickResources()
    {
        while (true)
        {
            if (_updateResources)
            {
                foreach (var type in StockedResources)
                    Game.Instance.getResource(type).UpdateResourceData();
            }
            yield return Wait.Seconds(1);
        }
    }
}
