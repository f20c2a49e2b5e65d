/*
 * Builds the body that amount windows share and keeps the nodes that ShowAmounts and ComputeList
 * fill later, so Page has to run before either of them.
 */
namespace tovo.Items;

public abstract partial class ItemsAmountWindow
{
    protected Node Page(Label title, Node? tabs) =>
        Theme.Window(
            title,
            Theme.Banner("store_bazaar", height: 240).ReachTo(0),
            tabs,
            Theme.Card(moreItemsSlider = Node.With<UIMoreItemsSlider>().Do(Listen)),
            Theme.Section("ItemsProposed"),
            noItems = Theme.Advice(noItemsLabel = Theme.Body("NotEnoughGold")).Hidden(),
            scrollView = Theme.List()
        );

    private void Listen(UIMoreItemsSlider slider)
    {
        slider.OnSliderChanged += OnSliderChangedValue;
        // Set here, it makes the slider leave the whole minus step to this window.
        slider.onMinusAction = OnMinusSliderPressed;
    }
}
