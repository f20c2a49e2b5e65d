namespace tovo.UI;

/// <summary>An icon in a frame of its rarity's colour, with an amount in the corner.</summary>
public sealed class IconSlot : Component
{
    public Image Frame { get; private set; } = null!;
    public Image Icon { get; private set; } = null!;
    public Label Amount { get; private set; } = null!;

    public static string FrameOf(ItemRarity rarity) =>
        rarity switch
        {
            ItemRarity.Common => "slot_common",
            ItemRarity.Rare => "slot_rare",
            ItemRarity.Epic => "slot_epic",
            ItemRarity.Legendary => "slot_legendary",
            _ => "slot_plain",
        };

    public void Show(string? icon, string amount = "", ItemRarity rarity = ItemRarity.None) =>
        (Icon.SpriteName, Amount.Text, Frame.SpriteName) = (icon, amount, FrameOf(rarity));

    protected override void OnAttached() =>
        this.With(
            Frame = Ui.Image("slot_plain").Cover().Named("Frame"),
            Icon = Ui.Image().Anchor(new Vector2(0.12f), new Vector2(0.88f)).Named("Icon"),
            Amount = Theme
                .Outlined()
                .FontSize(28)
                .OneLine()
                .Shrink(0.6f)
                .TextAlign(Align.BottomRight)
                .Cover()
                .Margin(14, 8)
                .Named("Amount")
        );
}
