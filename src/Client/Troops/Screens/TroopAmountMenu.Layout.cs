/*
 * Lays out the menu for choosing an amount of one troop and wires its controls. Slider and text
 * field both lead to the costs being shown anew, and a change in the costs re-evaluates the
 * confirm button. Building also assigns the labels and controls that Toggle writes to, so it has
 * to come first.
 */
namespace tovo.Troops;

public abstract partial class TroopAmountMenu
{
    /// <summary>
    /// Summary runs as an argument of Slate, so name is assigned by the time About reads it. A
    /// property can't be an out argument, so the button's time label passes through a local and
    /// reaches duration in the last step.
    /// </summary>
    protected override Node Build() =>
        Theme
            .Slate(
                Summary(),
                Ui.Row(Theme.Gap, Theme.Stepper(out amountSlider, _ => SetRequirements()).Grow(), AmountField()),
                resourceGrid = Node.With<UIBuildingRequiredResources>()
                    .Do(costs => costs.Changed += UpdateConfirmButton),
                Theme.Buttons(
                    Theme.Button("TroopStatsButton", ShowTroopStats, Tone.Blue),
                    confirmButton = Theme
                        .PriceButton(out var time, "icon_hourglass", Confirm, ConfirmTerm)
                        .Sound(ButtonSound.Type.TroopTraining, when: () => StartsTraining)
                )
            )
            .With(Theme.HideButton(Node).Named("Close Menu").Scale(0.8f).Anchor(Align.TopRight))
            .About(name)
            .Do(_ => duration = time);

    private Node Summary() =>
        Ui.Row(
            Theme.Gap,
            TroopWidgets.Picture(out troopIcon, 270),
            Ui.Column(
                    6,
                    name = Theme.Heading().OneLine().Margin(right: 80),
                    Ui.Column(
                            2,
                            type = Theme.Outlined(),
                            troopStrong = Theme.Outlined().OneLine(),
                            troopWeak = Theme.Outlined().OneLine(),
                            Ui.Row(8, upkeep = Theme.Outlined(), Theme.Icon("food_s", 40))
                        )
                        .Pad(18, 10)
                        .Background(Color.Black.WithAlpha(0.8f), radius: 16)
                )
                .Grow()
        );

    private TextField AmountField()
    {
        amount = Theme.NumberField(210).Named("Amount");
        // Typing moves the slider at once, the end of an edit writes the amount back formatted,
        // and submitting while none is chosen takes the largest amount.
        amount.Changed.Add(CheckSliderInput);
        amount.EditEnded.Add(_ => SetRequirements());
        amount.Submitted.Add(SetSliderInput);
        return amount;
    }
}
