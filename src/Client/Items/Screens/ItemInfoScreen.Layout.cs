/*
 * Builds the dialog that item screens share: title, item cell, rarity, description, contents list,
 * amount chooser and action buttons. Subclasses fill the gaps through NewCell, Shortcut and
 * Actions, which are called while the tree is being built. The nodes are stored in fields that
 * Describe and SetAmount later write to, so neither works before Build.
 */
namespace tovo.Items;

public abstract partial class ItemInfoScreen
{
    /// <summary>
    /// The tap area comes first in the stack, behind the dialog box, so a tap beside the box closes
    /// the screen. Arguments are evaluated in order, so Shortcut, called from AmountChooser, runs
    /// before Actions and cannot use buttons that Actions creates.
    /// </summary>
    protected override Node Build() =>
        Ui.Stack(
            new Node("Close Area").OnTap(Close).SpanWindow(),
            Theme.DialogBox(
                _itemTitle = Theme.Title(),
                Close,
                Ui.Row(
                    32,
                    _itemDisplay = NewCell().Size(InventoryRowView.Height),
                    Ui.Column(
                            Theme.SmallGap,
                            _rarityBackground = Ui.Stack(_rarityLabel = Theme.Outlined().FontSize(30))
                                .Pad(32, 0)
                                .Height(52)
                                .Align(Align.Left),
                            _itemDescription = Theme.Body()
                        )
                        .Grow()
                ),
                _itemContents = Ui.Column(
                    Theme.SmallGap,
                    Theme.Section("ChestContents"),
                    Theme.Well(Ui.Scroll(_itemContentsParent = Ui.Column(Theme.SmallGap)))
                ),
                _itemsSelector = AmountChooser(),
                Ui.Column(Theme.Gap, Actions()).AlignChildren(Align.Center)
            )
        );

    /// <summary>
    /// Field, slider and the plus and minus buttons are four ways to set one amount; each leads to
    /// SetAmount, which writes the result back to field and slider. The slider's step of 1 keeps
    /// its values whole, as amounts are.
    /// </summary>
    private Node AmountChooser()
    {
        _inputField = Theme.NumberField(240).Named("Amount Field");
        _inputField.Changed.Add(OnValueChanged);
        return Theme.Well(
            Ui.Row(
                8,
                _decreaseAmount = Theme.IconButton("icon_minus", DecreaseAmount, size: 88).Named("Minus"),
                _slider = Theme.Slider(OnSliderValueChanged).Do(slider => slider.Step = 1),
                _increaseAmount = Theme.IconButton("icon_plus", IncreaseAmount, size: 88).Named("Plus")
            ),
            Ui.Row(Theme.Gap, _inputField, Shortcut()).AlignChildren(Align.Center)
        );
    }

    /// <summary>
    /// Colours the label's background by rarity. Green covers every rarity not named in the switch,
    /// so a newly added one would show as green until it gets its own case.
    /// </summary>
    private void ShowRarity(ItemRarity rarity)
    {
        var color = rarity switch
        {
            ItemRarity.Rare => Palette.Blue,
            ItemRarity.Epic => Color.Hex(0x7B46A8),
            ItemRarity.Legendary => Color.Hex(0xD9822B),
            _ => Palette.Green,
        };
        _rarityBackground.Background(color, 26);
        _rarityLabel.Text = ItemsHandler.GetLocalizedTextForItemRarity(rarity);
    }
}
