/*
 * Lays out the purchase dialog: the item's picture and texts, a row for choosing the amount, and
 * the priced confirm button. Build stores the controls in the fields that ShowBuyItemOverlay later
 * fills, so it has to run first.
 */
namespace tovo.Alliances;

public sealed partial class UIAllianceStoreBuyOverlay
{
    protected override Node Build() =>
        Theme.Dialog(
            "GetItem",
            ToggleOverlay,
            Ui.Row(
                28,
                icon = Theme.Icon(size: 170),
                Ui.Column(
                        4,
                        itemName = Theme.Heading(),
                        description = Theme.Caption(),
                        Ui.Row(
                            8,
                            Theme.Body("ItemsPriceEach"),
                            Theme.Icon("alliance_points", 44),
                            unitCost = Theme.Body()
                        )
                    )
                    .Grow()
            ),
            Theme.Well(
                Ui.Row(
                    8,
                    lessButton = Theme.IconButton("icon_minus", LessItems, size: 80),
                    slider = Theme.Slider(_ => SetSlider()),
                    moreButton = Theme.IconButton("icon_plus", MoreItems, size: 80),
                    input = Theme.NumberField(200).Named("Amount").Do(Listen)
                )
            ),
            getItemButton = Theme.PriceButton(out cost, "alliance_points", GetItem, "GetItem").Named("Confirm")
        );

    /// <summary>
    /// Typing is handled in two stages. Each change only keeps the text within bounds; the slider,
    /// the amount and the total price follow when editing ends.
    /// </summary>
    private void Listen(TextField field)
    {
        field.Changed.Add(_ => CheckSliderInput());
        field.EditEnded.Add(_ => SetSliderInput());
    }
}
