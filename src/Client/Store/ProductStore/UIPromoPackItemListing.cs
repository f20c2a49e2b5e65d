/*
 * Draws one row of a pack's contents, for the promotion card and the details window. The public
 * setters differ only in how they word the amount, and end in Fill, which sets colour, icon and
 * texts. The separator is exposed so that the list's owner can hide it on the last row.
 */
namespace tovo.Store;

/// <summary>A row of contents in the product store: icon, name and amount over a thin line.</summary>
public sealed class UIPromoPackItemListing : View
{
    private Image itemIcon = null!;
    private Label itemName = null!;
    private Label itemMultiplier = null!;

    public Node separator { get; private set; } = null!;

    public static UIPromoPackItemListing Of(StoreProductDisplay entry) =>
        Node.With<UIPromoPackItemListing>()
            .Do(row => row.Set(entry.displayIcon, entry.displayText, entry.displayAmount, Palette.Ink));

    /// <summary>
    /// The id of -1 makes setIcon take the icon by its name.
    /// </summary>
    public void Set(string icon, string name, string multiplier, Color textColor) =>
        SetRightSide(-1, false, icon, name, multiplier, textColor);

    /// <summary>
    /// The amount gets an x in front, so "3" is shown as "x3".
    /// </summary>
    public void SetRightSide(int id, bool isPerk, string icon, string name, string multiplier, Color textColor) =>
        Fill(id, isPerk, icon, name, $"x{multiplier}", textColor);

    public void SetLeftSide(
        int id,
        bool isPerk,
        string icon,
        string name,
        string multiplierValue,
        string multiplierSign,
        Color textColor
    )
    {
        // Only a percent sign goes through WithPercent; another sign follows after a space, so "5"
        // and "min" give "5 min".
        var amount = multiplierSign == "%" ? Utils.WithPercent(multiplierValue) : $"{multiplierValue} {multiplierSign}";
        Fill(id, isPerk, icon, name, amount, textColor);
    }

    protected override Node Build() =>
        Ui.Column(
            Ui.Row(
                    Theme.SmallGap,
                    itemIcon = Theme.Icon(size: 68),
                    itemName = Theme.Body().FontSize(30).Grow().Named("Name"),
                    itemMultiplier = Theme.Strong().FontSize(30).OneLine().Named("Value")
                )
                .Pad(12, 5),
            separator = Ui.Box(Palette.Oak.WithAlpha(0.2f)).Height(2)
        );

    private void Fill(int id, bool isPerk, string icon, string name, string multiplier, Color textColor)
    {
        itemName.Color = itemMultiplier.Color = textColor;
        setIcon(id, isPerk, icon);
        (itemName.Text, itemMultiplier.Text) = (name, multiplier);
    }

    /// <summary>
    /// From id 0 up the given icon name is ignored and the sprite is looked up, among perks or
    /// bonuses. A bonus without image details gives a null name.
    /// </summary>
    private void setIcon(int id, bool isPerk, string icon) =>
        itemIcon.SpriteName =
            id < 0 ? icon
            : isPerk ? Perks.GetPerkSpriteName(Perks.GetPerkType(id))
            : Bonuses.GetBonusImageDetails(id)?.imageName;
}
