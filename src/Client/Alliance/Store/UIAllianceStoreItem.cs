/*
 * Shows one ware with its price, its duration or bonus, and a colour for its kind, and handles
 * buying it. The store calls SetItem once per tile and ShowWhetherAffordable whenever the points
 * change. A press runs Choose, which opens the shared overlay with GetItemAllianceStore as its
 * callback; a successful purchase makes the store rebuild its tiles, this one included.
 */
namespace tovo.Alliances;

/// <summary>One ware of the alliance store, coloured by its kind.</summary>
public sealed partial class UIAllianceStoreItem : View
{
    public enum ColorTint
    {
        Yellow,
        Blue,
        Orange,
        Green,
        Purple,
    }

    private const uint Minute = 60;
    private const uint Hour = 3600;
    private const uint Day = 86_400;

    private static readonly UIAllianceStoreItemColors itemColors = new();
    private static readonly Color defaultPriceColor = Color.Hex(0xFFF4B8);

    private readonly UIAllianceStoreItemStyle itemStyle = new();
    private Label cost = null!;
    private Image icon = null!;
    private Label itemName = null!;
    private Label timeLabel = null!;
    private Label _unit = null!;
    private Node timeHolder = null!;
    private UIAllianceStore allianceStore = null!;
    private Item item = null!;
    /// <summary>
    /// True from sending a purchase until its answer.
    /// </summary>
    private bool _isBuying;

    public ColorTint colorTint { get; set; } = ColorTint.Orange;

    /// <summary>
    /// The lower of the item's own limit and what the points pay for: 1000 points at 300 each allow
    /// 3, but a MostToGet of 2 wins.
    /// </summary>
    private uint MostOnOffer => (uint)Math.Min(item.MostToGet, Game.Instance.AlliancePoints / item.GoldCost);

    /// <summary>
    /// The number only, in the unit that UnitOf picks: 7200 gives 2, for hours.
    /// </summary>
    public static string FormatTimeDisplay(uint seconds) => $"{seconds / UnitOf(seconds).Seconds}";

    public void SetItem(Item ware, UIAllianceStore store)
    {
        (item, allianceStore) = (ware, store);
        (itemName.Text, icon.SpriteName) = (item.GetTitle(), item.GetIconSpriteName());
        cost.Text = Utils.FormatNumber(item.GoldCost);
        (timeLabel.Text, _unit.Text) = item switch
        {
            ItemSpeedUp => (FormatTimeDisplay(item.Quantity), Localization.Get(UnitOf(item.Quantity).Term)),
            ItemBoost { BonusValue: not 0 } boost => (Utils.WithPercent($"{boost.BonusValue}"), ""),
            _ => ("", ""),
        };
        // Wares without a duration or a non-zero bonus have no text, and so no pill.
        timeHolder.SetActive(timeLabel.Text.Length > 0);
        ShowWhetherAffordable();
        SetColor(item);
    }

    public void ShowWhetherAffordable() =>
        cost.Color = item.GoldCost > Game.Instance.AlliancePoints ? Color.Red : defaultPriceColor;

    /// <summary>
    /// The order of the cases matters. Speed-ups of up to an hour are caught first, then those
    /// above a day, so the later bare ItemSpeedUp means the range between, a full day included.
    /// Null or an unlisted kind falls back to colorTint.
    /// </summary>
    public void SetColor(Item? ware) =>
        ChangeItemColor(
            ware switch
            {
                ItemSpeedUp { Quantity: <= Hour } or ItemBoost => itemColors.blue,
                ItemSpeedUp { Quantity: > Day } => itemColors.orange,
                ItemSpeedUp or ItemResource or ItemResourcePack or ItemGold => itemColors.green,
                ItemMarchRecall or ItemTeleport => itemColors.purple,
                _ => SchemeOf(colorTint),
            }
        );

    /// <summary>
    /// Needs at least three colours, in the order first background, second background, lights.
    /// </summary>
    public void ChangeItemColor(Color[] scheme)
    {
        (itemStyle.firstBackground.Color, itemStyle.secondBackground.Color) = (scheme[0], scheme[1]);
        itemStyle.firstLight.Color = itemStyle.secondLight.Color = scheme[2];
    }

    /// <summary>Buys that many.</summary>
    public void GetItemAllianceStore(uint amount)
    {
        if (amount == 0 || _isBuying)
            return;
        _isBuying = true;
        GameManager.Instance.PurchaseAllianceStoreItem(
            item,
            amount,
            isBought =>
            {
                // Cleared on refusal too, so that the player can try again.
                _isBuying = false;
                if (isBought)
                    allianceStore.ClearView(showItems: true);
            }
        );
    }

    /// <summary>
    /// The bounds are exclusive: exactly 3600 seconds counts as 60 minutes, and exactly 86,400 as
    /// 24 hours.
    /// </summary>
    private static (uint Seconds, string Term) UnitOf(uint seconds) =>
        seconds switch
        {
            > Day => (Day, "AllianceStoreDays"),
            > Hour => (Hour, "AllianceStoreHours"),
            _ => (Minute, "AllianceStoreMinutes"),
        };

    private static Color[] SchemeOf(ColorTint tint) =>
        tint switch
        {
            ColorTint.Yellow => itemColors.yellow,
            ColorTint.Blue => itemColors.blue,
            ColorTint.Green => itemColors.green,
            ColorTint.Purple => itemColors.purple,
            _ => itemColors.orange,
        };

    private void Choose() =>
        allianceStore.buyItemOverlay.ShowItemSliderOverlay(
            item,
            MostOnOffer,
            GetItemAllianceStore,
            isBuy: true,
            fromAlliance: true
        );
}
