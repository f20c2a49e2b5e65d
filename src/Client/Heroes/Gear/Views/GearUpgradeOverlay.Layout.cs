/*
 * Lays out the upgrade dialog and hands its parts to the fields that CheckEquipmentState refills
 * on each repeat. The slate of costs and the top-level note exclude each other, by whether the
 * offer has a next level. The upgrade button hides while the shown piece's own upgrade runs; the
 * speed-up button can show only then.
 */
namespace tovo.Heroes;

public abstract partial class GearUpgradeOverlay
{
    /// <summary>
    /// The sound's condition is a lambda, so it reads IsBusy when it is called, not while the
    /// dialog is built: a tap during another upgrade only offers a speed-up and starts nothing. The
    /// silver row gets its click handler in the last step, because silverRequirement is assigned
    /// while the dialog's arguments are evaluated.
    /// </summary>
    protected override Node Build() =>
        Theme
            .Dialog(
                title = Theme.Title(),
                UIWindow.GoBack,
                GearWidgets.Showcase(out picture, out levelLabel),
                ownedProgressBar = Theme.ProgressBar(Tone.Blue).Width(420).Align(Align.Center).Named("Copies"),
                Theme.Section("Bonuses"),
                Theme.Well(itemsGrid = Ui.Column()),
                _topLevelNote = Theme.Strong("GearTopLevel").Centered(),
                _costs = Theme.Slate(
                    Ui.Row(
                        Theme.Gap,
                        Ui.Row(
                                Theme.SmallGap,
                                Theme.Icon("icon_hourglass", 84),
                                timeLabel = Theme.Strong().FontSize(30).Grow()
                            )
                            .Grow(),
                        Ui.Column(
                                8,
                                silverRequirement = Node.With<GearRequirement>("Silver")
                                    .Do(row => row.Icon = "silver_l"),
                                itemsRequirement = Node.With<GearRequirement>("RequiredCopies")
                            )
                            .Width(340)
                    )
                ),
                Theme.Buttons(
                    upgradeButton = Theme
                        .Button("UpgradePiece", OnUpgradeClick)
                        .Spending()
                        .Named("StartUpgrade")
                        .Sound(ButtonSound.Type.StartBuilding, when: () => !IsBusy),
                    speedUpButton = Theme.Button("SpeedUp", OnSpeedUpClick, Tone.Gold)
                )
            )
            .Do(_ =>
                silverRequirementButton = silverRequirement
                    .OnClick(ShowResourcesWindowForNotEnoughResources)
                    .Get<Button>()!
            );
}
