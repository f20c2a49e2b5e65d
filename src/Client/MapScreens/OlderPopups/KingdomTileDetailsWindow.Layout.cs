/*
 * Lays out the castle popup and stores each control that changes later in a field. UpdateVisuals
 * and the methods it calls write to these fields, so Build must assign them before the first
 * refresh. The button groups for the player's own castle, an ally, an enemy and the arena are all
 * built at once; SetUpVisuals and SetUpForArena then choose which are active.
 */
namespace tovo.MapScreens;

public sealed partial class KingdomTileDetailsWindow
{
    private Label titleLabel = null!;
    private Label ownerLabel = null!;
    private Label powerLabel = null!;
    private Label killsLabel = null!;
    private Label allianceLabel = null!;
    private Label kingdomLabel = null!;
    private Label coordinatesLabel = null!;
    private Label wonderTitleLabel = null!;
    private Image wonderTitleBackgroundSprite = null!;
    private Image _castle = null!;
    /// <summary>
    /// Active only for a castle in the player's kingdom and outside the arena, and never together
    /// with enemy: an ally's castle shows this group, a stranger's shows the other.
    /// </summary>
    private Node ally = null!;
    private Node enemy = null!;
    private Node buttonsForOwnCity = null!;
    private Node buttonsForOtherCities = null!;
    /// <summary>
    /// Outside the arena either this row or twoButtonsContainer is active, depending on whether the
    /// player can invite the owner; in the arena neither is.
    /// </summary>
    private Node oneButtonContainer = null!;
    private Node twoButtonsContainer = null!;
    private Node arenaButtonsContainer = null!;
    /// <summary>
    /// Holds the coloured box and the text together, so that one fade in ShowMultipleTitles covers
    /// both.
    /// </summary>
    private Node titleContainer = null!;
    private Node playerInArenaWarningLabel = null!;
    private Button assignTitleButton = null!;
    private Button bookmarkButton = null!;
    private Button copyCoordinatesButton = null!;
    /// <summary>
    /// Kept in fields, unlike the enemy group's buttons, because SetUpForArena disables these two
    /// while the player isn't alive in the arena.
    /// </summary>
    private Button arenaScoutButton = null!;
    private Button arenaAttackButton = null!;
    private UILavaWarningAlert uiLavaWarningAlert = null!;

    protected override Node Build() =>
        TileWidgets.OlderPopup(
            titleLabel = Theme.Title().Plain(),
            TileWidgets.Scene(out _castle),
            titleContainer = Ui.Stack(
                    wonderTitleBackgroundSprite = Ui.Box(goodColor, 20),
                    wonderTitleLabel = Theme.Outlined().FontSize(38).OneLine().Centered()
                )
                .Height(76),
            TileWidgets.Place(
                Ui.Column(0, kingdomLabel = Line(), coordinatesLabel = Line()),
                bookmarkButton = TileWidgets.Bookmark(OpenBookmarkModal),
                copyCoordinatesButton = TileWidgets.Share(CopyCoordinates)
            ),
            Theme.DarkWell(ownerLabel = Line(), powerLabel = Line(), killsLabel = Line(), allianceLabel = Line()),
            uiLavaWarningAlert = Node.With<UILavaWarningAlert>().Hidden(),
            playerInArenaWarningLabel = TileWidgets.Note("icon_shield", Theme.Body("TileOwnArenaCastle")),
            buttonsForOwnCity = Theme.Button("TileEnterCity", EnterCity),
            buttonsForOtherCities = OtherCities(),
            assignTitleButton = Theme.Button("TileAssignTitle", AssignTitle, Tone.Gold)
        );

    private static Label Line() => Theme.Body().Tint(Palette.BrightGold).OneLine();

    /// <summary>
    /// These groups nest inside buttonsForOtherCities, so hiding that node for the player's own
    /// castle hides them whatever their own state.
    /// </summary>
    private Node OtherCities() =>
        Ui.Column(
            Theme.SmallGap,
            ally = Theme.Buttons(
                Theme.Button("TileReinforce", SendReinforcements, Tone.Blue),
                Theme.Button("TileSendResources", ShowSendResourcesWindow)
            ),
            enemy = Theme.Buttons(
                Theme.Button("TileScout", StartScout, Tone.Blue),
                Theme.Button("TileRally", OpenRally, Tone.Red),
                Theme.Button("TileAttack", ShowAttackSelectTroops, Tone.Red)
            ),
            arenaButtonsContainer = Theme.Buttons(
                arenaScoutButton = Theme.Button("TileScout", StartScout, Tone.Blue),
                arenaAttackButton = Theme.Button("TileAttack", ShowAttackSelectTroops, Tone.Red)
            ),
            oneButtonContainer = Theme.Buttons(Theme.Button("TileMessage", ComposeMessage, Tone.Blue)),
            twoButtonsContainer = Theme.Buttons(
                Theme.Button("TileMessage", ComposeMessage, Tone.Blue),
                Theme.Button("TileInvite", InviteInAlliance, Tone.Blue)
            )
        );
}
