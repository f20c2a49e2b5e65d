/*
 * Creates the city and kingdom views, hidden in the main-views layer, and returns the node of
 * each.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    private static partial Node AddCityView(UILayers layers) =>
        layers.MainViews.AddHidden("City View").Add<UICityView>().Node;

    private static partial Node AddKingdomView(UILayers layers) =>
        layers.MainViews.AddHidden("Kingdom View").Add<UIKingdomView>().Node;
}
