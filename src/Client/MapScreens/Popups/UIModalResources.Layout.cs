/*
 * Lays out the popup of a resource field: picture, place, figures, gathering progress, remarks and
 * buttons. Build creates the parts for all states of the field together, and SetupVisuals switches
 * them on or off to match the current one. Describe and UpdateProgressbars write into the labels,
 * so Build has to run before them.
 */
namespace tovo.MapScreens;

public sealed partial class UIModalResources
{
    private Label _coordsLabel = null!;
    private Label _titleLabel = null!;
    private Label _qtyLabel = null!;
    private Label _ownerLabel = null!;
    private Label _availableLabel = null!;
    /// <summary>
    /// Shares the bar with _progressBarTimer: AlternateBarTexts fades one out while the other fades
    /// in.
    /// </summary>
    private Label _progressBarLabel = null!;
    private Label _progressBarTimer = null!;
    private Label _tipLabel = null!;
    private Image _resourceImage = null!;
    private Image _fieldImage = null!;
    private Node _availableHolder = null!;
    private Node _sparedHolder = null!;
    private Node _attackAlertHolder = null!;
    private ProgressBar _progressBarHolder = null!;
    /// <summary>
    /// Hidden as a whole when none of its buttons is active.
    /// </summary>
    private Node _buttonsHolder = null!;
    private Node _tipHolder = null!;
    private Button _occupyButton = null!;
    private Button _recallButton = null!;
    private Button _bookmarkButton = null!;
    /// <summary>
    /// Leads to the same step as _occupyButton, since OnAttackButton calls OnOccupyButton. Only the
    /// look and the condition for showing it differ.
    /// </summary>
    private Button _attackButton = null!;
    private Button _scoutButton = null!;

    protected override Node Build() =>
        TileWidgets.Popup(
            _titleLabel = Theme.Title(),
            Close,
            TileWidgets.Scene(out _fieldImage).With(TileWidgets.Info(OnInfoButton)),
            TileWidgets.Place(
                _coordsLabel = Theme.Strong(),
                _bookmarkButton = TileWidgets.Bookmark(OnBookmarkButton),
                TileWidgets.Share(OnShareButton)
            ),
            Theme.Well(
                Ui.Row(
                    Theme.SmallGap,
                    _resourceImage = Theme.Icon(size: 48),
                    Theme.Stat("ResourceQuantity", out _qtyLabel).Grow()
                ),
                Theme.Stat("Owner", out _ownerLabel, "icon_player").Do(_ => _ownerLabel.Plain()),
                _availableHolder = Theme.Stat("TotalLoadAvailable", out _availableLabel, "icon_bag")
            ),
            _progressBarHolder = Theme.ProgressBar().With(_progressBarLabel = BarText(), _progressBarTimer = BarText()),
            _tipHolder = TileWidgets.Note("gather_icon", _tipLabel = Theme.Caption()),
            _sparedHolder = TileWidgets.Note("peaceShield", Theme.Body("TileFieldIsSafe")),
            _attackAlertHolder = TileWidgets.Warning("attack_icon", Theme.Body("TileFieldIsAttackable")),
            _buttonsHolder = Theme.Buttons(
                _occupyButton = Theme.Button("TileOccupy", OnOccupyButton),
                _recallButton = Theme.Button("Recall", OnRecallButton, Tone.Blue).Deciding(),
                _scoutButton = TileWidgets.Action("TileScout", "scout_icon", OnScoutButton),
                _attackButton = TileWidgets.Action("TileAttack", "attack_icon", OnAttackButton, Tone.Red)
            )
        );

    /// <summary>
    /// Makes one of the two texts on the bar. Each call returns a label of its own, so that the
    /// amount and the time left can fade separately.
    /// </summary>
    private static Label BarText() =>
        Theme.Outlined().FontSize(28).OneLine().Centered().MinHeight(ProgressBar.TextHeight);
}
