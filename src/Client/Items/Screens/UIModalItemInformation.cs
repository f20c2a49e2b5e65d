/*
 * Shows an owned item and offers the one action that suits it: use it, or go to the screen where
 * it is spent. ShowItemInfo loads the item's current state and then sets up the controls from its
 * BagAction. Using it closes the screen first and then passes the chosen amount to the
 * GameManager, except for fog items, which handle their own use.
 */
namespace tovo.Items;

/// <summary>One owned item up close, with whatever can be done with it from the inventory.</summary>
[NamedScreen("Item Information", Priority = ScreenManager.LayerPriority.Popup)]
public sealed class UIModalItemInformation : ItemInfoScreen
{
    private Button _maxAmount = null!;
    private Button _useButton = null!;
    private Button _goToButton = null!;

    /// <summary>
    /// The smaller of what is owned and what can be used: 50 owned with a MostOfUse of 20 gives 20,
    /// and 3 owned gives 3. A MostOfUse of 0 counts as 1.
    /// </summary>
    protected override long MaxAmount => Math.Min(_item.Amount, Math.Max(1, _item.MostOfUse));
    protected override Button ActionButton => _useButton;
    /// <summary>
    /// Falls back to the item at hand when the player no longer has one with this ID.
    /// </summary>
    protected override Item Latest => Game.Instance.Items.GetPlayerItem(_item.Id) ?? _item;

    public void ShowItemInfo(Item item)
    {
        // Must come before Describe, because Latest looks the item up by the ID in _item.
        _item = item;
        Describe(Latest, item.WhereUsed);
        SetItemAction(_item.BagAction);
    }

    protected override Node[] Actions() =>
        [
            _useButton = Theme.UseButton(UseItem).MinWidth(380),
            _goToButton = Theme.Button("GoToItemScreen", InformationAction, Tone.Blue).MinWidth(380),
        ];

    protected override Node Shortcut() => _maxAmount = Theme.Button("UseAll", SetMaxAmount, Tone.Blue).Small();

    /// <summary>
    /// Nothing more can be added at the maximum, so both plus and "use all" are switched off there.
    /// </summary>
    protected override void OnAmountChanged() =>
        _increaseAmount.Interactable = _maxAmount.Interactable = _selectedAmount < MaxAmount;

    /// <summary>
    /// Use and go-to are never shown together, and None shows neither. A single-use item keeps the
    /// chooser visible but faded and locked, at the amount of 1 that Describe has just set.
    /// </summary>
    private void SetItemAction(ItemAction action)
    {
        var isUsable = action is not (ItemAction.None or ItemAction.Information);
        var isLocked = action == ItemAction.SingleUse;
        _itemsSelector.Hidden(!isUsable).Opacity(isLocked ? 0.5f : 1).Require<Panel>().Interactable = !isLocked;
        _useButton.SetActive(isUsable);
        _goToButton.SetActive(action == ItemAction.Information);

        // The cast is made only for packs; other actions pass an empty dictionary, which hides the
        // contents.
        ShowContents(action == ItemAction.Pack ? ((ItemResourcePack)_item).m_Items : []);
    }

    private void SetMaxAmount() => SetAmount(MaxAmount);

    private void UseItem()
    {
        if (!CanAct)
            return;
        ItemFeedback.PlayUseSound(_item);
        // Closing starts before the use, so a second tap is ignored and a recount cannot change
        // _selectedAmount before Use reads it.
        FlyAndClose();
        if (_item is ItemClearFogOnMapZone fog)
            fog.HandleOnUseItem();
        else
            _item.HandleItemIfPossible(Use);
    }

    private void Use() => GameManager.Instance.UseItem(_item, (uint)_selectedAmount);

    /// <summary>
    /// Screens are hidden before the destination opens, so that they do not cover it. An item
    /// without OpenWhereSpent just closes.
    /// </summary>
    private void InformationAction()
    {
        // The rewards among which it was found would cover the page.
        if (screenManager.Showing<UIWindowTavernGifts>() is { } rewards)
            screenManager.Hide(rewards);
        screenManager.Hide();
        _item.OpenWhereSpent?.Invoke();
    }
}
