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

    public void Set(string icon, string name, string multiplier, Color textColor) =>
        SetRightSide(-1, false, icon, name, multiplier, textColor);

    public void SetRightSide(int id, bool isPerk, string icon, string name, string multiplier, Color textColor) =>
        SetLeftSide(id, isPerk, icon, name, multiplier, "x", textColor);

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
        itemName.Color = itemMultiplier.Color = textColor;
        setIcon(id, isPerk, icon);
        (itemName.Text, itemMultiplier.Text) = (name, $"{multiplierValue} {multiplierSign}");
    }

    protected override Node Build() =>
        Ui.Column(
            Ui.Row(
                    Theme.SmallGap,
                    itemMultiplier = Theme
                        .Strong()
                        .FontSize(30)
                        .OneLine()
                        .TextAlign(Align.Right)
                        .MinWidth(84)
                        .Named("Value"),
                    itemIcon = Theme.Icon(size: 68),
                    itemName = Theme.Body().FontSize(30).Grow().Named("Name")
                )
                .Pad(0, 5),
            separator = Ui.Box(Palette.Oak.WithAlpha(0.2f)).Height(2)
        );

    private void setIcon(int id, bool isPerk, string icon) =>
        itemIcon.SpriteName =
            id < 0 ? icon
            : isPerk ? Perks.GetPerkSpriteName(Perks.GetPerkType(id))
            : Bonuses.GetBonusImageDetails(id)?.imageName;
}
