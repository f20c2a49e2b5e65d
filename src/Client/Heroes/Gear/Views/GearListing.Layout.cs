namespace tovo.Heroes;

public abstract partial class GearListing
{
    /// <param name="details">Wraps the grid of detail lines.</param>
    /// <param name="buttons">Follow the upgrade's buttons.</param>
    protected Node Layout(Func<Node, Node> details, params Node[] buttons) =>
        card = Theme.Card(
            Ui.Row(
                    Theme.Gap,
                    picture = Theme
                        .Slot(size: 172)
                        .Margin(top: 6, bottom: 18)
                        .With(GearWidgets.LevelBadge(out levelLabel), upgradeIndicator = GearWidgets.UpgradeMark()),
                    Ui.Column(
                            2,
                            titleLabel = Theme.Heading().FontSize(38).OneLine().Margin(left: 20),
                            details(detailsGrid = Ui.Column())
                        )
                        .Grow()
                )
                .AlignChildren(Align.TopLeft),
            Ui.Row(
                    Theme.SmallGap,
                    [
                        ownedProgressBar = Theme.ProgressBar(Tone.Blue).Grow().Named("Copies"),
                        upgradeParent = Ui.Row(
                            upgradeButton = Theme
                                .Button("UpgradePiece", OnUpgradeClick, Tone.Blue)
                                .Named("Upgrade")
                                .Small(),
                            speedUpButton = Theme.Button("SpeedUp", OnSpeedUpClick, Tone.Gold).Deciding().Small(),
                            helpButton = Theme.Button("Help", OnRequestHelp, Tone.Gold).Small()
                        ),
                        .. buttons,
                        equipButton = Theme.Button("Equip", OnEquipClick).Small(),
                        removeButton = Theme.Button("TakeOffGear", OnRemoveClick, Tone.Red).Small(),
                    ]
                )
                .AlignChildren(Align.Right)
        );
}
