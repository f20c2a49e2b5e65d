/*
 * Lets the player choose how many of one item to buy, then buys them. ShowBuyItemOverlay fills the
 * panel for an item; after that the slider's position is the source of the amount, and SetSlider
 * derives itemNumber, the text and the total from it. The buttons and the finished text entry go
 * through Choose, which moves the slider first.
 */
namespace tovo.Alliances;

/// <summary>The store's older panel for choosing an amount. Its tiles open <see cref="UIBuyUseItemOverlay"/> instead.</summary>
public sealed partial class UIAllianceStoreBuyOverlay : View
{
    private Image icon = null!;
    private Label itemName = null!;
    private Label description = null!;
    private Label unitCost = null!;
    private Label cost = null!;
    private Slider slider = null!;
    private TextField input = null!;
    private Button getItemButton = null!;
    private Button lessButton = null!;
    private Button moreButton = null!;
    private Item activeItem = new();
    private uint itemNumber;

    /// <summary>
    /// Whole items only: 1000 points at 300 each give 3. The floor of 1 keeps a cost of zero from
    /// dividing by zero.
    /// </summary>
    public int maxItems => Game.Instance.AlliancePoints / Math.Max(1, activeItem.GoldCost);

    private static UIAllianceStore allianceStore => GameManager.Instance.uiScripts.uiAllianceStore;

    /// <summary>
    /// The panel must be hidden when this is called, since the last step flips its active state.
    /// </summary>
    public void ShowBuyItemOverlay(Item item)
    {
        activeItem = item;
        (icon.SpriteName, itemName.Text) = (item.GetIconSpriteName(), item.GetTitle());
        description.Text = item.GetDescription();

        var (isAffordable, price) = (maxItems > 0, Utils.FormatNumber(item.GoldCost));
        getItemButton.Interactable = lessButton.Interactable = moreButton.Interactable = isAffordable;
        slider.Interactable = input.Interactable = isAffordable;
        (unitCost.Text, unitCost.Color) = isAffordable ? (price, itemName.Color) : ($"[b]{price}[/b]", Color.Red);
        slider.SetSilently(0);
        SetSlider();
        ToggleOverlay();
    }

    public void ToggleOverlay() => SetActive(!Node.Active);

    /// <summary>
    /// The long literal keeps the subtraction signed; in uint, 0 minus 1 would wrap round.
    /// </summary>
    public void LessItems() => Choose(itemNumber - 1L);

    public void MoreItems() => Choose(itemNumber + 1L);

    public void SetSlider()
    {
        itemNumber = maxItems == 0 ? 0 : (uint)Math.Round(double.Lerp(1, maxItems, slider.Value));
        input.SetSilently(Utils.FormatNumber(itemNumber));
        cost.Text = Utils.FormatNumber(itemNumber * activeItem.GoldCost);
    }

    public void CheckSliderInput()
    {
        // Empty text is left alone so that the player can clear the field and type afresh.
        if (Markup.Strip(input.Text).Length > 0 && (input.Number < 1 || input.Number > maxItems))
            input.SetSilently($"{Math.Min(Math.Max(input.Number, 1), maxItems)}");
    }

    public void SetSliderInput() => Choose(input.Number > 0 ? input.Number : maxItems);

    public void GetItem()
    {
        // Stays disabled until the answer comes, so one purchase cannot be sent twice. A refusal
        // leaves the panel open for another try.
        getItemButton.Interactable = false;
        GameManager.Instance.PurchaseAllianceStoreItem(
            activeItem,
            itemNumber,
            isBought =>
            {
                getItemButton.Interactable = true;
                if (!isBought)
                    return;
                allianceStore.ClearView(showItems: true);
                SetActive(false);
            }
        );
    }

    // The slider runs from one item, not from none.
    private void Choose(long amount)
    {
        // The inverse of the Lerp in SetSlider: with 5 affordable, amount 3 gives 0.5, which maps
        // back to 3. The floor of 1 covers a maximum of one item.
        slider.SetSilently((amount - 1f) / Math.Max(1, maxItems - 1));
        SetSlider();
    }
}
