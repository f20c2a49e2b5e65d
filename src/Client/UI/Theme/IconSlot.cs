/*
 * OnAttached builds the frame, icon and amount as layers, and Show fills them all in one go. The
 * effect tag is built only when the first effect that isn't empty arrives, and is kept from then
 * on. Show clears the effect, so set Effect after Show, not before.
 */
namespace tovo.UI;

/// <summary>An icon in a frame of its rarity's colour, with what it does on top and how many there are below.</summary>
public sealed partial class IconSlot : Component
{
    private Label? _effect;

    public Image Frame { get; private set; } = null!;
    public Image Icon { get; private set; } = null!;
    public Label Amount { get; private set; } = null!;

    /// <summary>What one of them gives, such as "10k" or "8 Hours"; empty for nothing.</summary>
    public string Effect
    {
        get => _effect?.Text ?? "";
        set
        {
            // An empty text builds no tag, so slots without an effect carry no extra nodes.
            if (value.Length > 0)
                _effect ??= AddEffectTag();
            _effect?.Text = value;
            // Switches the label's parent, not the label alone, or an empty pill would stay on the
            // icon.
            _effect?.Node.Parent!.SetActive(value.Length > 0);
        }
    }

    /// <summary>
    /// None and any value outside the enum get the plain frame.
    /// </summary>
    public static string FrameOf(ItemRarity rarity) =>
        rarity switch
        {
            ItemRarity.Common => "slot_common",
            ItemRarity.Rare => "slot_rare",
            ItemRarity.Epic => "slot_epic",
            ItemRarity.Legendary => "slot_legendary",
            _ => "slot_plain",
        };

    /// <summary>
    /// Clearing the effect keeps a slot that is filled again from showing the last item's tag.
    /// </summary>
    public void Show(string? icon, string amount = "", ItemRarity rarity = ItemRarity.None) =>
        (Icon.SpriteName, Amount.Text, Frame.SpriteName, Effect) = (icon, amount, FrameOf(rarity), "");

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

    private Label AddEffectTag()
    {
        var text = Theme.Strong().FontSize(28).OneLine().Shrink(0.55f);
        var tag = Theme.Pill(text).Pad(12, 0).MinHeight(40).Align(Align.Top).Named("Effect");
        // Taking the amount's place among the siblings pushes the amount one further, so the tag
        // lies over the icon but under the amount.
        Ui.Stack(tag).Cover().Margin(-4, 2, -4).IgnoresInput().In(Node).SiblingIndex = Amount.Node.SiblingIndex;
        return text;
    }
}
