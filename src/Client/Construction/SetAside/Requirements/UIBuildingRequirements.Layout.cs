/*
 * Builds the requirements window: header, times, the two row lists and the footer buttons. Nothing
 * here depends on a plan, since the texts and rows are filled in by SetPanelInfo and the buttons
 * read the plan when clicked.
 */
namespace tovo.UI;

public sealed partial class UIBuildingRequirements
{
    protected override Node Build()
    {
        // This has to come before the window, which places rewards.grid inside its list. The row
        // part is a factory that gives a new node on each call, while the grid is a single node.
        rewards = new Rewards(row: () => Node.With<UIRequirementItem>(), grid: Ui.Column(6));
        // The window's root is also what OnEnabled uses to block input.
        return _overlayCollider = Theme.Window(
            windowTitle = Theme.Title(),
            headerHolder = Node.With<UpgradeBanner>(),
            Theme.CardRow(_researchIcon = Theme.Icon(size: 220), windowTip = Theme.Body().Grow()),
            scrollView = Theme.List(
                Theme.Slate(
                    Ui.Row(Theme.Gap, Time(out originalTime, "icon_hourglass"), Time(out realTime, "icon_clock"))
                ),
                Theme.Section("Requirements"),
                Theme.DarkWell(requirements = Ui.Column(6)),
                Theme.Section("Benefits"),
                Theme.DarkWell(rewards.grid)
            ),
            Theme.Footer(
                Theme.Buttons(
                    instantBuildButton = Theme
                        .GoldButton(
                            out instantBuildCostButtonLabel,
                            () => Run(plan => UpgradeActions.FinishForGold(plan)),
                            "InstantUpgrade"
                        )
                        .Named("Instant")
                        .Do(button => instantBuildButtonLabel = button.Caption()),
                    buildButton = Theme
                        .Button(out buildButtonLabel, onClick: () => Run(plan => UpgradeActions.Start(plan)))
                        .Sound(ButtonSound.Type.StartBuilding, when: () => _plan is { StartsBuilding: true })
                )
            )
        );
    }

    /// <summary>
    /// Hands the label out so that the caller can keep it in a field, and returns the row around
    /// it.
    /// </summary>
    private static Node Time(out Label time, string icon) =>
        Ui.Row(Theme.Gap, Theme.Icon(icon, 76), time = Theme.Strong()).AlignChildren(Align.Center).Grow();
}
