/*
 * Builds the hospital panel: a stack with the beds bar, the list of wounded and the totals, and
 * over it the initially hidden menu for one kind. The list binds its buttons by index to the
 * current selection, so the selection must be in place before the grid's count is set. An amount
 * confirmed in the menu comes back through its Queued event to UpdateTroop.
 */
namespace tovo.Troops;

public sealed partial class UIHospital
{
    protected override Node Build() =>
        Ui.Stack(
                Ui.Column(
                    Theme.SmallGap,
                    Ui.Row(
                        Theme.Gap,
                        TroopWidgets.BedsBar(out progressBarCapacity).Grow(),
                        defaultMoreInformationButton = Theme.InfoButton(ShowInformation)
                    ),
                    _healingInProgress = Theme.Pill(Theme.Spinner(44), Theme.Strong("HealingInProgress").FontSize(28)),
                    scrollView = Theme.List(
                        out grid,
                        UIInjuredTroopButton.Height,
                        TroopButton,
                        (button, index) => button.Set(_selection.Entries[index]),
                        columns: 2
                    ),
                    noTroopsToHealContainer = TroopWidgets.NobodyWounded(),
                    Totals()
                ),
                healTroopsMenu = Node.With<UIHealTroopsTypeMenu>()
                    .Anchor(Align.Bottom, 0, -8)
                    .FillWidth()
                    .Hidden()
                    .Do(menu => menu.Queued += UpdateTroop)
            )
            .Fill();

    /// <summary>
    /// Creates the summary controls that ShowSelection fills in, together with the buttons that
    /// queue, heal at once or heal on a timer.
    /// </summary>
    private Node Totals() =>
        Theme.Slate(
            Theme.Stat("HospitalSelectedTroops", out selectedHealLabel, "heal_icon"),
            _costs = Node.With<UIBuildingRequiredResources>()
                .Do(costs => (costs.CoveredColor, costs.ShortColor) = (Color.White, Color.Hex(0xFF2F2F))),
            Theme.Buttons(
                Theme.Button("QueueAll", QueueAll, Tone.Blue),
                instantHealButton = Theme.GoldButton(out instantHealButtonGoldCostLabel, InstantHeal, "InstantHeal"),
                healButton = Theme.PriceButton(out healButtonTimeLabel, "icon_hourglass", Heal, "Heal")
            )
        );

    private UIInjuredTroopButton TroopButton()
    {
        // The list rebinds a button to other entries, so the handler reads the entry and the free
        // beds at the moment of the tap instead of capturing them here.
        var button = Node.With<UIInjuredTroopButton>();
        button.OnClick(() => healTroopsMenu.ShowHealTroopTypeMenu(button.Entry, bedsLeftInHospital));
        return button;
    }
}
