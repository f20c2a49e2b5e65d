namespace tovo.UI;

/// <summary>Gives a world picture, its node's own by default, a sorting layer and an order.</summary>
public sealed class SetSortingLayer(int mySortingLayerInt, int mySortingOrderInLayer, WorldGraphic? myRenderer = null)
    : Component
{
    private bool _wasSet;

    public void SetLayer() => SetLayer(mySortingLayerInt, mySortingOrderInLayer);

    public void SetLayer(int layer, int order)
    {
        _wasSet = true;
        if ((myRenderer ?? Get<WorldGraphic>()) is { } graphic)
            (graphic.SortingLayer, graphic.Order) = (layer, order);
    }

    // Whoever made the node may have chosen another layer before its first frame.
    protected override void OnStarted()
    {
        if (!_wasSet)
            SetLayer();
    }
}
