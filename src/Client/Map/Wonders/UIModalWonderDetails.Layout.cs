/*
 * Builds the wonder popup and keeps the nodes that change in fields. Build runs the field
 * assignments in argument order, and the other half of the class fills those fields when the popup
 * is shown. Scout, rally and attack are meant for outsiders, garrison and reinforce for the
 * holding alliance, so the one row of buttons carries both sets and ShowButtons picks between
 * them.
 */
namespace tovo.UI;

public sealed partial class UIModalWonderDetails
{
    private const string _protectedSprite = "peaceShield";
    private const string _contestedSprite = "attack_icon";

    /// <summary>
    /// ShowStatus sets colour, sprite and term together, so a new status needs one of each.
    /// </summary>
    private static readonly Color _protectedColor = Color.Hex(0x2F5E9E);
    private static readonly Color _contestedColor = Color.Hex(0x9E3026);

    private Label _coordinatesLabel = null!;
    private Label _nameLabel = null!;
    private Label _statusName = null!;
    private Label _timerText = null!;
    private Label _allianceText = null!;
    private Image _avatar = null!;
    private Image _statusImage = null!;
    private Image _statusBackgroundImage = null!;
    /// <summary>
    /// These two notes share one place: ShowStatus shows the first when KingId is below 1 and the
    /// second when it is above 0.
    /// </summary>
    private Node _unoccupiedStatusHolder = null!;
    private Node _occupiedStatusHolder = null!;
    private Node _bonusesHolder = null!;
    private Button _scoutButton = null!;
    private Button _rallyButton = null!;
    private Button _attackButton = null!;
    private Button _reinforceButton = null!;
    private Button _garrisonButton = null!;
    private Button _titlesButton = null!;

    /// <summary>
    /// Read at each use, so the button handlers look up the target window when pressed, not while
    /// the popup is being built.
    /// </summary>
    private static UIWindows Windows => GameManager.Instance.uiWindows;

    /// <summary>
    /// The handlers that open another window go through CloseAnd, so this popup is closed before
    /// the next one is shown.
    /// </summary>
    protected override Node Build() =>
        TileWidgets.Popup(
            _nameLabel = Theme.Title(),
            Close,
            TileWidgets
                .Scene(out _avatar)
                .With(
                    TileWidgets.Info(ShowInfo),
                    _titlesButton = TileWidgets.Titles(() => CloseAnd(() => UIWindow.ShowClean(Windows.uiWonderView)))
                ),
            TileWidgets.Place(
                _coordinatesLabel = Theme.Strong(),
                TileWidgets.Bookmark(OnBookmarkButton),
                TileWidgets.Share(OnShareButton)
            ),
            Status(),
            _unoccupiedStatusHolder = TileWidgets.Note("icon_skull", Theme.Body("WonderNoOwner")),
            _occupiedStatusHolder = TileWidgets.Note("icon_alliance", _allianceText = Theme.Strong().Plain()),
            Theme.Section("WonderBonuses"),
            _bonusesHolder = Theme.Well(),
            Theme.Buttons(
                _scoutButton = TileWidgets.Action("TileScout", "scout_icon", OnScoutButton),
                _rallyButton = TileWidgets.Action("TileRally", "rally_icon", OnRallyButton, Tone.Red),
                _attackButton = TileWidgets.Action("TileAttack", "attack_icon", OnAttackButton, Tone.Red),
                _garrisonButton = TileWidgets.Action(
                    "WonderGarrison",
                    "emblem_army",
                    () => CloseAnd(() => UIWindow.Show(Windows.uiWonderReinforcementsView))
                ),
                _reinforceButton = TileWidgets.Action("TileReinforce", "reinforce_icon", OnReinforceButton, Tone.Green)
            )
        );

    /// <summary>
    /// The protected colour is only the starting value; ShowStatus recolours the background. The
    /// name grows to fill the row, which pushes the timer to its end.
    /// </summary>
    private Node Status() =>
        Ui.Row(
                Theme.SmallGap,
                _statusBackgroundImage = Ui.Box(_protectedColor, 20).Cover(),
                _statusImage = Theme.Icon(),
                _statusName = Theme.Outlined().FontSize(32).Grow(),
                _timerText = Theme.Outlined().FontSize(32).OneLine()
            )
            .Pad(20, 10);
}
