/*
 * Lays out the popup of a castle: a scene with the owner's portrait, the place with its tools, the
 * owner's figures and a row of actions. Build creates the action buttons together, whoever owns
 * the castle, and SetButtons then shows those that fit. Describe fills the labels and images, so
 * both methods rely on Build having assigned the fields.
 */
namespace tovo.MapScreens;

public sealed partial class UIModalMapInfo
{
    private Label _coordinatesLabel = null!;
    private Label _nameLabel = null!;
    private Label _powerLabel = null!;
    private Label _killsLabel = null!;
    private Label _allianceLabel = null!;
    private Label _kingdomLabel = null!;
    /// <summary>
    /// Sits on a corner of the portrait, and is hidden when no flag is found for the owner's
    /// country code.
    /// </summary>
    private Image _flag = null!;
    private Image _avatar = null!;
    private Image _castle = null!;
    /// <summary>
    /// Shown only while the castle's record reports a shield.
    /// </summary>
    private Image _shield = null!;
    private Button _goToMyBaseButton = null!;
    private Button _scoutButton = null!;
    private Button _rallyButton = null!;
    private Button _attackButton = null!;
    private Button _messageButton = null!;
    private Button _sendResorcesButton = null!;
    private Button _reinforceButton = null!;
    private Button _inviteButton = null!;
    private Button _titlesButton = null!;

    /// <summary>
    /// The fields are assigned inside the expression, as their nodes are created. The lambda in Do
    /// may read _allianceLabel because Theme.Stat has set its out argument before Do is called.
    /// That label and the name are made Plain, as both take their text from the castle's record and
    /// not from a term.
    /// </summary>
    protected override Node Build() =>
        TileWidgets.Popup(
            _nameLabel = Theme.Title().Plain(),
            Close,
            TileWidgets
                .Scene(out _castle)
                .With(
                    Theme
                        .Portrait(out _avatar, size: 200)
                        .With(_flag = Theme.Icon(size: 72).Anchor(Align.BottomRight, 12))
                        .Anchor(Align.Left, 36),
                    _shield = Theme.Icon("peaceShield", 110).Anchor(Align.TopRight, -70, -28),
                    _titlesButton = TileWidgets.Titles(OnTitlesButton)
                ),
            TileWidgets.Place(
                Ui.Column(0, _kingdomLabel = Theme.Strong(), _coordinatesLabel = Theme.Caption()),
                TileWidgets.Bookmark(OnBookmarkButton),
                TileWidgets.Share(OnShareButton)
            ),
            Theme.Well(
                Theme.Stat("Power", out _powerLabel, "icon_power"),
                Theme.Stat("Kills", out _killsLabel, "icon_sword"),
                Theme.Stat("Alliance", out _allianceLabel, "icon_alliance").Do(_ => _allianceLabel.Plain())
            ),
            Theme.Buttons(
                _goToMyBaseButton = TileWidgets.Action("TileEnterCity", "icon_castle", OnGoToMyBaseButton, Tone.Green),
                _inviteButton = TileWidgets.Action("TileInvite", "tile_invite", OnInviteInAlliance),
                _messageButton = TileWidgets.Action("TileMessage", "mail_icon", OnMessageButton),
                _reinforceButton = TileWidgets.Action("TileReinforce", "reinforce_icon", OnReinforceButton),
                _sendResorcesButton = TileWidgets.Action(
                    "TileSendResources",
                    "tile_caravan",
                    OnSendResourcesButton,
                    Tone.Green
                ),
                _scoutButton = TileWidgets.Action("TileScout", "scout_icon", OnScoutButton),
                _rallyButton = TileWidgets.Action("TileRally", "rally_icon", OnRallyButton, Tone.Red),
                _attackButton = TileWidgets.Action("TileAttack", "attack_icon", OnAttackButton, Tone.Red)
            )
        );
}
