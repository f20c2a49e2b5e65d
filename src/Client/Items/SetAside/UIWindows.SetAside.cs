/*
 * Each property returns the node of one window type, looked up through Window.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIWindows
{
    public Node items => Window<UIItems>();
    public Node showItems => Window<UIShowItems>();
    public Node resourcesItemsQuantity => Window<UIResourcesItemsAmount>();
    public Node speedUpItems => Window<UISpeedUpItems>();
}
