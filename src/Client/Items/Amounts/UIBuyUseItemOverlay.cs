/*
 * Sets up one slider for buying or using a single item, shows it in a modal dialog and passes the
 * confirmed count to the caller's action.
 */
namespace tovo.Items;

/// <summary>Asks how many of one item to buy or use.</summary>
public sealed class UIBuyUseItemOverlay : View
{
    private UIMoreItemsSlider moreItemsSlider = null!;
    private Label _title = null!;
    private Action<uint>? onButtonAction;

    public void ShowItemSliderOverlay(
        Item item,
        uint maxItems,
        Action<uint> buttonAction,
        bool isBuy,
        bool fromAlliance = false
    )
    {
        onButtonAction = buttonAction;
        _title.Term = isBuy ? "GetItem" : "Use";
        if (isBuy)
            moreItemsSlider.SetAsBuy(OnSliderGetClick, fromAlliance, item, maxItems);
        else
            moreItemsSlider.SetAsUse(OnSliderGetClick, item, maxItems);
        // This toggles, so the dialog has to be closed when the method is called.
        ToggleOverlay();
    }

    public void ToggleOverlay()
    {
        if (Node.Active)
            UIModal.Instance.Hide(Node);
        else
            UIModal.Instance.Show(Node);
    }

    protected override Node Build() =>
        Theme.DialogBox(_title = Theme.Title(), ToggleOverlay, moreItemsSlider = Node.With<UIMoreItemsSlider>());

    private void OnSliderGetClick(uint amount)
    {
        // Closing comes first, because an action that opens this dialog again would otherwise only
        // toggle it shut.
        ToggleOverlay();
        if (amount > 0)
            onButtonAction?.Invoke(amount);
    }
}
