/*
 * Holds the texts and figures of one row, and answers from them for tooltips and for the value in
 * a given month. typeException and isPerk decide whether a tooltip looks the id up as an item or
 * uses the row's own text. Growing values go through Grow. A row is changed by copying it, so
 * others who hold it keep the values they had.
 */
namespace tovo.Store;

/// <summary>One row of what a store pack gives.</summary>
public partial record StoreProductDisplay(string displayText, StoreProductDisplay.TypeException typeException)
    : ITooltipData
{
    public enum TypeException
    {
        None,
        AllianceGift,
        Gold,
        SecondBuilder,
        Bonus,
    }

    public string displayIcon { get; init; } = "";
    public string displayAmount { get; init; } = "";
    public string multiplierString { get; init; } = "";

    /// <summary>An item id, bonus type, perk type or gift type, by the kind of row.</summary>
    public int id { get; init; } = -1;
    /// <summary>
    /// Zero or less means that there is no number to grow, and GetDisplayAmountForMonth then falls
    /// back to displayAmount.
    /// </summary>
    public float defaultValue { get; init; } = -1;
    public float monthlyIncreaseValue { get; init; } = -1;
    public float capValue { get; init; } = -1;
    public bool isPerk { get; init; }
    public string monthlyIncreaseText { get; init; } = "";
    public string typeDisplay { get; init; } = "";

    /// <summary>
    /// A perk's id is a perk type, which could match an unrelated item's id, so perks are never
    /// looked up.
    /// </summary>
    private Item? RowItem => isPerk ? null : Game.Instance.Items.GetItem($"{id}");
    private string Percentage => Utils.FormatPercent((long)defaultValue);

    public bool HasDynamicValue() => monthlyIncreaseValue > 0;

    /// <summary>The row with the value that it has grown to by then.</summary>
    public StoreProductDisplay InMonth(int month)
    {
        if (!HasDynamicValue())
            return this;
        // Growth starts from defaultValue, so this belongs on the starting row. With 100 and an
        // increase of 10, month 2 gives 120; asking that result for month 2 again would give 140.
        // displayText stays as it was.
        var grown = Grow(defaultValue, monthlyIncreaseValue, month, capValue);
        return this with { defaultValue = grown, typeDisplay = Utils.FormatNumberKilo((long)grown) };
    }

    public string GetDisplayAmountForMonth(int month) =>
        defaultValue > 0
            ? Utils.FormatNumber((long)Grow(defaultValue, monthlyIncreaseValue, month, capValue))
            : displayAmount;

    public string GetTooltipTitle() =>
        typeException == TypeException.None ? RowItem?.GetTooltipTitle() ?? "" : displayText;

    public string GetTooltipDescription() =>
        typeException switch
        {
            TypeException.AllianceGift => Localization.Get("AllianceGiftDescription"),
            TypeException.Gold => Localization.Get("GoldPack"),
            TypeException.SecondBuilder => displayText,
            TypeException.Bonus => $"{Percentage} {displayText}",
            _ => RowItem?.GetTooltipDescription() ?? "",
        };

    /// <summary>
    /// A bonus is printed from defaultValue without its fraction, so 12.7 counts as 12 percent.
    /// </summary>
    public string GetStoreTypeDisplay() => typeException == TypeException.Bonus ? Percentage : typeDisplay;

    public override string ToString() =>
        $"[StoreProductDisplay] - displayText: {displayText}, icon: {displayIcon}, amount: {displayAmount}, "
        + $"multiplier: {multiplierString}, id: {id}, defaultValue: {defaultValue}, increaseVal: {monthlyIncreaseValue}, "
        + $"cap: {capValue}, isPerk: {isPerk}, typeException: {typeException}, typeDisplay:{typeDisplay}";

    /// <summary>A value after some months of growth. The server leaves out, as -1, an increase or cap that doesn't apply.</summary>
    internal static float Grow(float value, float increase, int months, float cap)
    {
        // A value of 100 with an increase of 20 is 160 after 3 months, and a cap of 150 brings it
        // down to 150. Negative months count as 0.
        var grown = value + Math.Max(increase, 0) * Math.Max(months, 0);
        // A cap of 0 is a real cap, and the cap also holds in month 0: 200 under a cap of 150
        // gives 150.
        return cap < 0 ? grown : Math.Min(grown, cap);
    }
}
