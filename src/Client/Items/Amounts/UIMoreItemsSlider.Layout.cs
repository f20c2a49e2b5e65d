/*
 * Builds the picker as a column of subject, details, bar and action button, and stores the nodes
 * that the other half updates. The bar, the two buttons and the number field are wired here to the
 * handlers that end in a new selection.
 */
namespace tovo.Items;

public sealed partial class UIMoreItemsSlider
{
    /// <summary>
    /// Subject assigns itemName while the column's arguments are evaluated, so it is set by the
    /// time About reads it.
    /// </summary>
    protected override Node Build() =>
        Ui.Column(Theme.Gap, Subject(), extraDetailsLabel = Theme.Body().Centered(), Picker(), ActionButton())
            .About(itemName);

    private Node Subject() =>
        Ui.Row(
            28,
            icon = Theme.Slot().Size(170),
            Ui.Column(
                    4,
                    itemName = Theme.Heading(),
                    descriptionLabel = Theme.Caption(),
                    costItemParent = Ui.Row(
                        8,
                        Theme.Body("ItemsPriceEach"),
                        costIcon = Ui.Image().Size(44),
                        unitCostLabel = Theme.Strong()
                    ),
                    previewPresetParent = Ui.Row(
                        8,
                        Theme.Body("ItemsAmountNeeded"),
                        presetLabelValue = Theme.Strong().Tint(Palette.Danger)
                    )
                )
                .Grow()
        );

    /// <summary>
    /// Changes and release are handled apart, because the bar is not moved while it is being
    /// dragged and settles on the amount afterwards.
    /// </summary>
    private Node Picker() =>
        Theme.Well(
            Ui.Row(
                8,
                minusButton = Theme.IconButton("icon_minus", OnMinusClick, size: 80).Named("Minus"),
                slider = Theme.Slider(SliderValueChanged).Do(bar => bar.Released.Add(SliderReleased)),
                plusButton = Theme.IconButton("icon_plus", OnPlusClick, size: 80).Named("Plus"),
                valueInput = Theme.NumberField(250).Named("Amount").Do(Listen)
            )
        );

    private Button ActionButton() =>
        getItemButton = Theme
            .Button(
                Ui.Row(
                    16,
                    buttonGetLabel = Theme.ButtonText(),
                    totalCostParent = Ui.Row(
                        6,
                        totalCostIcon = Ui.Image().Size(52),
                        totalCostLabel = Theme.ButtonText()
                    )
                ),
                OnButtonClick
            )
            .MinWidth(420)
            .Spending()
            .Named("Confirm");

    private void Listen(TextField field)
    {
        field.Changed.Add(CheckSliderInput);
        // ShowNumber leaves a focused field alone, so the amount that was really selected, such as
        // 1,000 after typing 700, is written here.
        field.EditEnded.Add(_ => ShowNumber());
    }
}
