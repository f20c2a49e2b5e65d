/*
 * Keeps one item and a chosen amount in step across the cell, slider, text field and buttons. A
 * subclass calls Describe to load an item, which resets the amount to 1; after that, changes from
 * the controls go through SetAmount, which clamps them and calls OnAmountChanged. Recount brings
 * in the item's latest count, and FlyAndClose ends the visit. The closing flag joins these steps:
 * it blocks recounts and further actions until the next Describe.
 */
namespace tovo.Items;

/// <summary>One item up close, with an amount to choose. What is then done with it is the subclass's affair.</summary>
public abstract partial class ItemInfoScreen : SimpleTweenScreen
{
    /// <summary>
    /// Leaves time for the collect animation to start before the screen is hidden.
    /// </summary>
    private const float CloseDelay = 0.2f;

    protected Item _item = new();
    protected int _selectedAmount;
    protected Node _itemsSelector = null!;
    protected Button _increaseAmount = null!;

    private ItemDisplay _itemDisplay = null!;
    private Label _itemTitle = null!;
    private Label _itemDescription = null!;
    private Label _rarityLabel = null!;
    private Node _rarityBackground = null!;
    private TextField _inputField = null!;
    private Slider _slider = null!;
    private Button _decreaseAmount = null!;
    private Node _itemContents = null!;
    private Node _itemContentsParent = null!;
    private bool _isClosing;

    /// <summary>
    /// Upper bound for slider and amount. It is read again on each SetAmount, so it may follow
    /// changes in _item.
    /// </summary>
    protected abstract long MaxAmount { get; }

    /// <summary>The item with the count and price that it has now.</summary>
    protected abstract Item Latest { get; }

    protected bool CanAct => !_isClosing;

    /// <summary>Does what the screen is for with the amount.</summary>
    protected abstract Button ActionButton { get; }

    protected abstract Node[] Actions();

    protected abstract void OnAmountChanged();

    protected override void OnShow() => KeepUpToDate(Recount);

    /// <summary>
    /// Ignored while closing, so a count that changes through the use itself does not alter the
    /// amount or the cell on the way out.
    /// </summary>
    protected virtual void Recount()
    {
        if (_isClosing)
            return;
        _item = Latest;
        ShowCell();
        // The new maximum must be in place before the amount is set again: with 8 chosen and only
        // 5 left, the amount drops to 5.
        _slider.SetMaxSilently(MaxAmount);
        SetAmount((long)_slider.Value);
    }

    protected virtual ItemDisplay NewCell() => Node.With<ItemDisplay>();

    protected virtual void Fly(ItemDisplay origin) => ItemFeedback.TryToAnimateCollect(_item, origin, 1);

    /// <summary>What stands beside the amount's field.</summary>
    protected virtual Node? Shortcut() => null;

    protected virtual void IncreaseAmount() => SetAmount(_selectedAmount + 1);

    /// <summary>
    /// Loads an item and resets the screen. The item is assigned before the slider's bounds, since
    /// a subclass may compute MaxAmount from it. An empty description falls back to the tooltip
    /// text.
    /// </summary>
    protected void Describe(Item item, string? whereUsed = null)
    {
        // Drops a hide still pending from the previous item, which would otherwise close the
        // screen on this one.
        CancelInvoke();
        (_item, _isClosing) = (item, false);
        ShowCell();
        _itemTitle.Text = item.GetTitle();
        var description = item.GetDescription() is { Length: > 0 } text ? text : item.GetTooltipDescription();
        _itemDescription.Text = whereUsed == null ? description : $"{description}\n\n{whereUsed}";
        ShowRarity(ItemDisplay.ShownRarity(item));
        (_slider.Min, _slider.Max) = (1, MaxAmount);
        SetAmount(1);
    }

    /// <summary>
    /// An empty dictionary hides the whole section, heading included.
    /// </summary>
    protected void ShowContents(Dictionary<Item, int> contents)
    {
        _itemContents.SetActive(contents.Count > 0);
        IconValueAmount.Fill(_itemContentsParent, contents);
    }

    /// <summary>
    /// Clamps to between 1 and MaxAmount: with a maximum of 5, 9 becomes 5 and 0 becomes 1. The
    /// lower bound wins, so a maximum of 0 still gives 1. Field and slider are written silently, so
    /// their change handlers do not call back into this method.
    /// </summary>
    protected void SetAmount(long amount)
    {
        _selectedAmount = (int)Math.Max(1, Math.Min(amount, MaxAmount));
        _decreaseAmount.Interactable = _selectedAmount > 1;
        _inputField.SetSilently($"{_selectedAmount}");
        _slider.SetSilently(_selectedAmount);
        ActionButton.Interactable = _inputField.Text.Length > 0;
        OnAmountChanged();
    }

    /// <summary>
    /// The flag is set first, so CanAct is false during the delay and a second tap has no effect.
    /// </summary>
    protected void FlyAndClose()
    {
        _isClosing = true;
        Fly(_itemDisplay);
        Invoke(() => screenManager.Hide(this), CloseDelay);
    }

    private void ShowCell() => _itemDisplay.SetData(_item, canMarkAsSeen: false, isInteractable: false);

    private void DecreaseAmount() => SetAmount(_selectedAmount - 1);

    private void OnSliderValueChanged(float value) => SetAmount((long)value);

    /// <summary>
    /// An empty field only disables the action button; writing a 1 back at once would keep the
    /// player from clearing the field to type another number. The last valid amount stays stored
    /// meanwhile.
    /// </summary>
    private void OnValueChanged(string text)
    {
        if (text.Length > 0)
            SetAmount(_inputField.Number);
        else
            ActionButton.Interactable = false;
    }
}
