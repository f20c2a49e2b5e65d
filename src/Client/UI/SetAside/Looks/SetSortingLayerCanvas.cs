namespace tovo.UI;

/// <summary>Sorts its node's canvas at a step of the <see cref="SortingOrder"/> scale plus an order within it.</summary>
public sealed class SetSortingLayerCanvas(int mySortingLayerInt, int mySortingOrderInLayer) : Component
{
    public void SetLayer() => Get<Canvas>()?.Order = mySortingLayerInt + mySortingOrderInLayer;

    protected override void OnStarted() => SetLayer();
}
