namespace tovo.City;

// What nothing calls now.
public sealed partial class BaseItemScript
{
    public Vector3[] GetOuterCells()
    {
        var side = (int)GetSize().X;
        var steps = Enumerable.Range(0, side < 2 ? 0 : side + 1);
        return [.. from i in steps from j in steps where i % side == 0 || j % side == 0 select CellAt(i, j)];
    }

    public void OnItemPreBuild()
    {
        AnimateDrag();
        ShowPlaceability();
    }

    /// <summary>Makes the farms look ripe, for a guide to point at, until it is called with false.</summary>
    public void FakeCollect(bool pauseUpdateResources)
    {
        GameManager.Instance.PauseUpdateResources(pauseUpdateResources);
        if (!pauseUpdateResources)
            return;
        UI.ShowSelectionUi(false);
        var status = Game.Instance.getResource(ResourcesTypes.FOOD).ResourceCollectStatusProperty;
        Invoke(() => status.Value = Common.ResourceCollectStatus.COLLECT_AVAILABLE, 1);
    }
}
