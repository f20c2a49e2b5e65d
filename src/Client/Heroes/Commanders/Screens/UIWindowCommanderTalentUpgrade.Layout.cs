/*
 * Builds the talent dialog from top to bottom: a header with name, level and description, the
 * bonuses, a locked notice, the requirement for the next level and the buttons. Build puts the
 * parts together, while Header, Requirement and ExchangeButton each create one section and assign
 * its fields along the way. Those fields are null until Build has run, so code that fills the
 * dialog has to come after it.
 */
namespace tovo.Heroes;

public sealed partial class UIWindowCommanderTalentUpgrade
{
    private CommanderWindowTalentSlot headerTalent = null!;
    private Label talentNameLabel = null!;
    private Label talentLevelLabel = null!;
    /// <summary>
    /// Carries a fixed term, unlike the labels around it, which are created empty.
    /// </summary>
    private Label talentLockedHeaderText = null!;
    private Label talentDescriptionLabel = null!;
    private Node bonusesArea = null!;
    /// <summary>
    /// Holds the whole requirement row, so the slot, levels, bar and plus button can be switched
    /// together.
    /// </summary>
    private Node talentUpgradeArea = null!;
    private CommanderWindowTalentSlot upgradeAreaTalent = null!;
    private Label talentUpgradeCurrentLevel = null!;
    /// <summary>
    /// Groups the arrow with the next level, so both can be hidden at once when there is no level
    /// to go to, leaving the current level in place.
    /// </summary>
    private Node talentUpgradeLevelArea = null!;
    private Label talentUpgradeNextLevel = null!;
    private ProgressBar talentUpgradeSlider = null!;
    private Button HowToGetButton = null!;
    private Node talentLockedArea = null!;
    /// <summary>
    /// Created without text; the lock icon beside it is fixed.
    /// </summary>
    private Label talentLockedAreaLabel = null!;
    /// <summary>
    /// Wraps the exchange and upgrade buttons, so the row can be switched as a whole.
    /// </summary>
    private Node _buttons = null!;
    private Button upgradeButton = null!;
    private Button exchangeButton = null!;
    private Label exchangeButtonCountLabel = null!;
    /// <summary>
    /// Found by searching the built button, not created here; see ExchangeButton.
    /// </summary>
    private Image exchangeButtonIcon = null!;

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("CommanderTalentTitle"),
            Close,
            Header(),
            bonusesArea = Theme.Well(),
            talentLockedArea = Ui.Row(
                    Theme.Gap,
                    Theme.Icon("icon_lock", 72),
                    talentLockedAreaLabel = Theme.Body().Grow()
                )
                .Pad(20, 0),
            talentUpgradeArea = Requirement(),
            _buttons = Theme.Buttons(
                exchangeButton = ExchangeButton(),
                upgradeButton = Theme
                    .Button("UpgradePiece", OnUpgradeButtonPressed)
                    .Spending()
                    .Named("Upgrade")
                    .MinHeight(122)
                    .Sound(ButtonSound.Type.SkillPoint)
            )
        );

    /// <summary>
    /// The locked caption stands in the same column as the level label, so hiding either leaves no
    /// need to rearrange the rest.
    /// </summary>
    private Node Header() =>
        Theme.Slate(
            Ui.Row(
                Theme.Gap,
                headerTalent = CommanderWindowTalentSlot.Create(180),
                Ui.Column(
                        4,
                        talentNameLabel = Theme.Heading(),
                        talentLevelLabel = Theme.Strong(),
                        talentLockedHeaderText = Theme.Strong("CommanderTalentLocked").Tint(Palette.Faded),
                        talentDescriptionLabel = Theme.Body()
                    )
                    .Grow()
            )
        );

    /// <summary>
    /// Current level, arrow and next level share one line above the progress bar; the plus button
    /// at the end leads to OnGetMorePartsButtonPressed.
    /// </summary>
    private Node Requirement() =>
        Theme.CardRow(
            upgradeAreaTalent = CommanderWindowTalentSlot.Create(110),
            Ui.Column(
                    8,
                    Ui.Row(
                        Theme.SmallGap,
                        talentUpgradeCurrentLevel = Theme.Strong().OneLine(),
                        talentUpgradeLevelArea = Ui.Row(
                            Theme.SmallGap,
                            Theme.Icon("arrow_right", 44),
                            talentUpgradeNextLevel = Theme.Strong().Tint(Palette.Good)
                        )
                    ),
                    talentUpgradeSlider = Theme.ProgressBar(Tone.Gold)
                )
                .Grow(),
            HowToGetButton = Theme
                .IconButton("icon_plus", OnGetMorePartsButtonPressed, size: 88)
                .Named("Get More Parts")
        );

    /// <summary>
    /// PriceButton hands out its count label but not its icon, so the icon is looked up from the
    /// label's parent. This relies on the label already having a parent with an Image beneath it;
    /// if that structure changes, the search may find another image or none. Inactive nodes are
    /// included, so a hidden icon is found too.
    /// </summary>
    private Button ExchangeButton() =>
        Theme
            .PriceButton(
                out exchangeButtonCountLabel,
                "icon_refresh",
                OnExchangeButtonPressed,
                "CommanderTalentExchange",
                Tone.Blue
            )
            .Do(_ =>
                exchangeButtonIcon = exchangeButtonCountLabel.Node.Parent!.GetInChildren<Image>(includeInactive: true)!
            );
}
