/*
 * Builds the dialog in which items are spent on a commander: his icon with a level area and a rank
 * area beside it, and the item list below. The widget fields are assigned while the tree is
 * composed, so the rest of the class can use them only after Build has run. Both areas are built,
 * and OnShow then activates the one that fits Type.
 */
namespace tovo.Heroes;

public sealed partial class UIWindowCommanderUpgrade
{
    private Label windowTitleLabel = null!;
    private UseItemsHelper itemsListHelper = null!;
    private CommanderPopupButton _commanderIcon = null!;
    private Node commanderLevelArea = null!;
    private ProgressBar levelSlider = null!;
    private Label commanderCurrentLevel = null!;
    private Label commanderNextLevel = null!;
    private Label _cappedNote = null!;
    private Node commanderRankArea = null!;
    private ProgressBar rankSlider = null!;
    private CommanderWindowRanksHelper rankStarsHelper = null!;
    private Label CommanderPromotionDescriptionLabel = null!;

    protected override Node Build()
    {
        itemsListHelper = Node.With<UseItemsHelper>().MinHeight(184).MaxHeight(820);
        // Subscribed along with the creation of the list. In OnShow each opening would add another
        // handler, and one press would use the item several times.
        itemsListHelper.onUseItem += OnUseItem;
        _commanderIcon = Node.With<CommanderPopupButton>();
        (_commanderIcon.starsEnabled, _commanderIcon.levelEnabled) = (false, false);
        return Theme.DialogBox(
            windowTitleLabel = Theme.Title(),
            Close,
            Theme.Slate(Ui.Row(Theme.Gap, _commanderIcon, LevelArea().Grow(), RankArea().Grow())),
            itemsListHelper
        );
    }

    /// <summary>
    /// ShowLevel fills the two levels and the slider, and shows the note only when a higher rank
    /// could lift the cap.
    /// </summary>
    private Node LevelArea() =>
        commanderLevelArea = Ui.Column(
            Theme.SmallGap,
            Ui.Row(
                    Theme.Gap,
                    commanderCurrentLevel = Theme.Body().FontSize(40),
                    Theme.Icon("arrow_right", 56),
                    commanderNextLevel = Theme.Body().FontSize(40).Tint(Palette.Good)
                )
                .AlignChildren(Align.Center),
            levelSlider = Theme.ProgressBar(Tone.Blue),
            _cappedNote = Theme.Caption("CommanderLevelCapped").Centered()
        );

    private Node RankArea() =>
        commanderRankArea = Ui.Column(
            Theme.SmallGap,
            rankStarsHelper = CommanderWindowRanksHelper.Create().Align(Align.Center),
            rankSlider = Theme.ProgressBar(Tone.Gold),
            CommanderPromotionDescriptionLabel = Theme.Caption().Centered()
        );
}
