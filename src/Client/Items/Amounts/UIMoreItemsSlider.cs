/*
 * Holds one selected amount and keeps the bar, number field, buttons and cost in line with it. One
 * of the SetAs methods comes first: it runs Setup and then SetSliderInitialValues, which makes the
 * first selection. Dragging, typing, the plus button and the built-in minus step then go through
 * Select, which ends by raising OnSliderChanged. For a quantity, the owner answers with
 * UpdateResults, giving the total and cost of real items, while the other kinds multiply the count
 * by the unit cost.
 */
namespace tovo.Items;

/// <summary>
/// Picks how many items to buy or use, or how much of a resource to get from items. A quantity runs over what the owned
/// items give, and over what gold can add once the player asks for more.
/// </summary>
public sealed partial class UIMoreItemsSlider : View
{
    public enum Kind
    {
        buyStore,
        buyAlliance,
        use,
        /// <summary>
        /// Counts units of a resource instead of items, and leaves the cost to the owner.
        /// </summary>
        amount,
    }

    private const uint BigUnit = 500;

    private Button getItemButton = null!;
    private Label buttonGetLabel = null!;
    private Slider slider = null!;
    private Button minusButton = null!;
    private Button plusButton = null!;
    private TextField valueInput = null!;
    private IconSlot icon = null!;
    private Label itemName = null!;
    private Label descriptionLabel = null!;
    private Label extraDetailsLabel = null!;
    private Node costItemParent = null!;
    private Image costIcon = null!;
    private Label unitCostLabel = null!;
    private Node previewPresetParent = null!;
    private Label presetLabelValue = null!;
    private Node totalCostParent = null!;
    private Image totalCostIcon = null!;
    private Label totalCostLabel = null!;

    private Action<uint>? onButtonAction;
    /// <summary>
    /// The lower of two tops for the bar; maxValue switches between this and maxValueGold, which is
    /// never set below it.
    /// </summary>
    private uint maxValueItems = 10;
    private uint maxValueGold = 10;
    private uint unitCost;
    private uint? storeSumQuantity;
    private bool dontUseBigUnitFormat;

    public event Action<uint>? OnSliderChanged;

    /// <summary>Takes the place of the minus button's own step in the quantity kind.</summary>
    public Action<uint>? onMinusAction { get; set; }

    public Kind kind { get; private set; }
    public uint maxValue { get; private set; } = 10;
    public uint selectedAmount { get; private set; }
    public uint totalCost { get; private set; }

    /// <summary>The player is dragging or typing.</summary>
    public bool IsInUse => valueInput.IsFocused || Pointer.IsDown;

    /// <summary>
    /// A tenth of the bar, rounded up to a multiple of 500: a top of 12,000 gives 1,200 and so
    /// steps of 1,500. The Math.Max still gives 500 when the top is under 10 and its tenth is 0.
    /// </summary>
    private uint quantityIncrementValue =>
        kind != Kind.amount || dontUseBigUnitFormat ? 1 : Math.Max(BigUnit, FormatToBigUnit(maxValue / 10));

    /// <summary>Whether more gold would let the player go beyond the top.</summary>
    private bool GoldIsTheLimit =>
        (kind == Kind.buyStore && (maxValueGold + 1L) * unitCost > Game.Instance.GoldAmount)
        || (kind == Kind.amount && (storeSumQuantity == null || storeSumQuantity > maxValueGold));

    public void SetAsBuy(Action<uint> buttonAction, bool fromAlliance, Item item, uint maxValue)
    {
        Setup(
            fromAlliance ? Kind.buyAlliance : Kind.buyStore,
            buttonAction,
            fromAlliance ? "alliance_points" : "gold_big",
            (uint)item.GoldCost
        );
        var isTooDear = fromAlliance && maxValue == 0;
        ShowItem(item, "GetItem", isTooDear ? "ServerNotEnoughAlliancePoints" : "ItemsGetSelectHowManyItems");
        // Starts at one item, or at 0 when none can be had.
        SetSliderInitialValues(Math.Min(maxValue, 1), maxValue, maxValue);
    }

    public void SetAsUse(Action<uint> buttonAction, Item item, uint maxValue)
    {
        Setup(Kind.use, buttonAction, "", 0);
        ShowItem(item, "Use", "ItemsUseSelectHowManyItems");
        SetSliderInitialValues(maxValue, maxValue, maxValue);
    }

    /// <summary>Returns the amount that the slider starts at.</summary>
    public uint SetAsQuantity(
        Action<uint> buttonAction,
        QuantityRange range,
        string itemSpriteName,
        string itemTitle,
        string description
    )
    {
        // Must precede the next assignment, since it clears the store limit, and the rounding
        // below, which depends on the kind.
        Setup(Kind.amount, buttonAction, "gold_big", 0);
        (storeSumQuantity, dontUseBigUnitFormat) = (range.StoreSumQuantity, range.DontUseBigUnitFormat);
        icon.Show(itemSpriteName);
        (itemName.Text, extraDetailsLabel.Text) = (itemTitle, description);
        descriptionLabel.Text = Localization.Get("ItemsResourcesToolTip").WrapRightToLeft(50);
        ShowNeeded(range.Preset);

        // Who needs nothing is only offered what he owns.
        var start =
            range.Preset > 0 ? range.Preset
            : dontUseBigUnitFormat ? range.MaxValueItems
            : range.MaxValueItems / 10;
        // Rounding up keeps the start from falling below the need: 1,300 becomes 1,500. The store
        // limit is applied afterwards, so it holds even when it is no multiple of 500.
        start = Math.Min(FormatToBigUnit(start), storeSumQuantity ?? uint.MaxValue);
        SetSliderInitialValues(start, range.MaxValueItems, range.MaxValueGold);
        return start;
    }

    public void ShowNeeded(uint quantity)
    {
        previewPresetParent.SetActive(quantity != 0);
        presetLabelValue.Text = Utils.FormatNumber(quantity);
    }

    /// <summary>The owner's answer to a quantity: what the items that reach it give in all, and cost.</summary>
    public void UpdateResults(uint cost, uint totalQuantity)
    {
        selectedAmount = totalQuantity;
        ShowNumber();
        // The items may come to more than the bar asks for, and an arrow key must still get it further.
        if (!slider.IsSteered)
            FitBar();
        HandleButton(cost);
    }

    /// <summary>
    /// Rounds up to a multiple of 500, so 1 gives 500 while 0 and 500 stay. Adding in long and
    /// capping at the end keeps values near uint.MaxValue from wrapping round.
    /// </summary>
    public uint FormatToBigUnit(uint val) =>
        kind != Kind.amount || dontUseBigUnitFormat
            ? val
            : (uint)Math.Min(((long)val + BigUnit - 1) / BigUnit * BigUnit, uint.MaxValue);

    /// <summary>
    /// The top rises only when the amount passes it, and falls only when the amount drops below
    /// what the owned items give. With tops of 1,000 and 5,000, choosing 1,500 moves the top to
    /// 5,000, going back to 1,000 leaves it there, and 999 brings it down to 1,000.
    /// </summary>
    public void SetMaxLimit(uint inputValue)
    {
        if (inputValue > maxValue)
            maxValue = maxValueGold;
        else if (inputValue < maxValueItems)
            maxValue = maxValueItems;
    }

    public void HandleButton(uint cost)
    {
        totalCost = cost;
        getItemButton.Interactable = selectedAmount > 0 && maxValue > 0;
        getItemButton.SetTone(cost > 0 ? Tone.Gold : Tone.Green);
        totalCostParent.SetActive(getItemButton.Interactable && cost > 0);
        totalCostLabel.Text = Utils.FormatNumber(cost);
        // The other kinds keep the text that ShowItem gave the button.
        if (kind == Kind.amount)
            buttonGetLabel.Term = cost > 0 ? "BuyAndUse" : "Use";
    }

    private void Setup(Kind newKind, Action<uint> buttonAction, string costSprite, uint itemCost)
    {
        (kind, onButtonAction, unitCost, storeSumQuantity) = (newKind, buttonAction, itemCost, null);
        costItemParent.SetActive(kind is Kind.buyStore or Kind.buyAlliance);
        previewPresetParent.SetActive(false);
        costIcon.SpriteName = totalCostIcon.SpriteName = costSprite;
        unitCostLabel.Text = Utils.FormatNumber(itemCost);
        // Clears the cost of the previous use, which Select would otherwise show again for a
        // quantity.
        HandleButton(0);
    }

    private void ShowItem(Item item, string buttonTerm, string detailsTerm)
    {
        icon.Show(item);
        (itemName.Text, descriptionLabel.Text) = (item.GetTitle(), item.GetDescription());
        (buttonGetLabel.Term, extraDetailsLabel.Text) = (buttonTerm, Localization.Get(detailsTerm));
    }

    private void SetSliderInitialValues(uint amount, uint items, uint gold)
    {
        // Without owned items the bar runs over what gold can buy from the start.
        maxValue = maxValueItems = items > 0 ? items : gold;
        maxValueGold = Math.Max(gold, maxValue);
        slider.Interactable = maxValue > 0;
        unitCostLabel.Color = maxValue > 0 ? Palette.Ink : Palette.Danger;
        Select(amount);
    }

    private void Select(uint amount, bool moveBar = true)
    {
        selectedAmount = amount;
        // Comes before ShowBar, which divides by the top.
        SetMaxLimit(amount);
        ShowNumber();
        if (moveBar)
            ShowBar();
        // A quantity keeps its last cost until the owner answers the event below.
        HandleButton(kind == Kind.amount ? totalCost : amount * unitCost);
        // Raised last, because the owner may call UpdateResults from within it, and the steps
        // above would overwrite its total and cost.
        OnSliderChanged?.Invoke(amount);
    }

    // What is being typed stays as it is.
    private void ShowNumber()
    {
        if (!valueInput.IsFocused)
            valueInput.SetSilently(Utils.FormatNumber(selectedAmount));
    }

    private void FitBar()
    {
        SetMaxLimit(selectedAmount);
        ShowBar();
    }

    private void ShowBar()
    {
        // An arrow key's usual way could be too short to reach the next whole one.
        slider.Step = maxValue is > 0 and < 20 ? 1f / maxValue : 0;
        slider.SetSilently(maxValue == 0 ? 0 : (float)selectedAmount / maxValue);
        minusButton.Interactable = selectedAmount > 0 && maxValue > 0;
        // Stays usable at the top when gold is the limit, since a click then leads to the store.
        plusButton.Interactable = selectedAmount < maxValueGold || GoldIsTheLimit;
    }

    // A slider also reports once when it starts, which is no choice of the player's.
    private void SliderValueChanged(float position)
    {
        if (slider.IsSteered)
            Select((uint)Math.Round((double)position * maxValue), moveBar: !Pointer.IsDown);
    }

    private void SliderReleased()
    {
        if (Pointer.WentUp)
            FitBar();
    }

    private void CheckSliderInput(string text)
    {
        // Counts above the top are corrected in the field at once: with a top of 8, typing 12
        // shows 8. A quantity may go past the top, because gold can extend it, and is only capped
        // in the selection below. An empty field is left empty for further typing.
        if (text.Length > 0 && (Typed() == 0 || (kind != Kind.amount && Typed() > maxValue)))
            valueInput.SetSilently($"{Math.Min(Typed(), maxValue)}");
        Select(Math.Min(FormatToBigUnit(Typed()), maxValueGold));
    }

    /// <summary>
    /// Capped so that a very long number does not wrap round in the cast.
    /// </summary>
    private uint Typed() => (uint)Math.Min(valueInput.Number, uint.MaxValue);

    private void OnButtonClick() => onButtonAction?.Invoke(selectedAmount);

    private void OnMinusClick()
    {
        if (kind == Kind.amount && onMinusAction != null)
            onMinusAction(quantityIncrementValue);
        else
            Select(selectedAmount - Math.Min(selectedAmount, quantityIncrementValue));
    }

    private void OnPlusClick()
    {
        // The last step is cut short: from 4,800 with a step of 500 and a top of 5,000 it selects
        // 5,000.
        if (selectedAmount < maxValueGold)
            Select((uint)Math.Min((long)selectedAmount + quantityIncrementValue, maxValueGold));
        else if (GoldIsTheLimit)
            GameManager.Instance.ShowGoToStoreModal();
    }
}
