namespace tovo.UI;

/// <summary>Gives a world picture, its node's own by default, a sorting layer and an order.</summary>
public sealed class SetSortingLayer(int mySortingLayerInt, int mySortingOrderInLayer, WorldGraphic? myRenderer = null)
    : Component
{
    public void SetLayer() => SetLayer(mySortingLayerInt, mySortingOrderInLayer);

    public void SetLayer(int layer, int order)
    {
        if ((myRenderer ?? Get<WorldGraphic>()) is { } graphic)
            (graphic.SortingLayer, graphic.Order) = (layer, order);
    }

    protected override void OnStarted() => SetLayer();
}
