/*
 * Builds the upgrade dialog and, on the way, assigns the controls that the rest of the class
 * fills. Buildings and researches have separate button rows, but both lead to the same Start and
 * FinishForGold, which act on the current plan. UpdateButtons later shows one of the rows or the
 * obstacle label in their place. The control fields start as null, so one that other methods use
 * has to be assigned here.
 */
namespace tovo.UI;

public sealed partial class UIWindowUpgradeBuilding
{
    /// <summary>
    /// The start sound's condition is a lambda, so it reads the plan when it is asked and not while
    /// the tree is built. The build button's caption is kept because ShowPrices switches it between
    /// Build and Upgrade.
    /// </summary>
    protected override Node Build() =>
        Theme.DialogBox(
            _windowTitle = Theme.Title(),
            Close,
            _banner = Node.With<UpgradeBanner>().With(LevelPlate().Anchor(Align.Bottom, 0, -26)).Margin(bottom: 20),
            _content = Theme.List(
                _description = Theme.Caption().Centered().Balanced().Margin(16, 0, 16, 4),
                _requirementsParent = Block("Requirements", _requirementsArea = Ui.Column(Theme.SmallGap)),
                _costParent = Block("Cost", _buildingRequiredResources = Node.With<UIBuildingRequiredResources>()),
                _bonusesParent = Block("Benefits", Theme.DarkWell(_bonusesArea = Ui.Column(8)))
            ),
            _buildBtnHolder = Theme.Buttons(
                _instantBuildButton = Theme.GoldButton(out _instantBuildLabel, FinishForGold, "InstantUpgrade"),
                _buildButton = Theme
                    .PriceButton(out _buildLabel, "icon_clock", Start, "Upgrade")
                    .Named("Start")
                    .Sound(ButtonSound.Type.StartBuilding, when: () => _plan is { StartsBuilding: true })
                    .Do(button => _buildCaption = button.Caption()),
                _freeBuildButton = Theme.Button("FreeUpgrade", FinishFree).Spending()
            ),
            _researchBtnHolder = Theme.Buttons(
                Theme.GoldButton(out _instantResearchLabel, FinishForGold, "InstantResearch"),
                _researchButton = Theme.PriceButton(out _researchLabel, "icon_clock", Start, "Research")
            ),
            _obstacleLabel = Theme.Strong().Tint(Palette.Danger).Centered()
        );

    /// <summary>
    /// Heading and content share one node, so switching that node off hides both.
    /// </summary>
    private static Node Block(string term, Node content) =>
        Ui.Column(Theme.SmallGap, Theme.Section(term), content).Margin(top: 4);

    /// <summary>
    /// ShowLevels fills these three, and hides the arrow when there is no current level to point
    /// from.
    /// </summary>
    private Node LevelPlate() =>
        Ui.Row(
                14,
                _currentLevelLabel = Theme.Outlined().FontSize(40).OneLine(),
                _levelArrow = Theme.Icon("arrow_right", 52),
                _nextLevelLabel = Theme.Outlined().FontSize(48).Tint(Palette.BrightGood).OneLine()
            )
            .Pad(44, 6, 44, 10)
            .Background("frame_oak");
}
