/*
 * Builds the popup's widgets and keeps references to those that are filled in once the wonder's
 * record is known. The owner's details and the no-owner label are alternatives, as are the two
 * rows of buttons; Build creates them all, and SetupVisuals switches between them. The buttons and
 * the titles control call the window's own handlers.
 */
namespace tovo.UI;

public sealed partial class WonderTileDetailsWindow
{
    /// <summary>
    /// Null until Build has run, so nothing may touch the widgets before then.
    /// </summary>
    private Label titleLabel = null!;
    private Label kingdomLabel = null!;
    private Label coordinatesLabel = null!;
    private Label kingLabel = null!;
    private Label allianceLabel = null!;
    private Label statusLabel = null!;
    private Label noOwnerLabel = null!;
    private Image _picture = null!;
    private Node ownedLabelsHolder = null!;
    private Node ownedButtonsHolder = null!;
    private Node notOwnedButtonsHolder = null!;
    private Button attackButton = null!;
    private Button scoutButton = null!;
    private Button rallyButton = null!;

    /// <summary>
    /// Each field is assigned inside the argument that places its widget, so a widget that moves in
    /// the tree takes its reference along.
    /// </summary>
    protected override Node Build() =>
        TileWidgets.OlderPopup(
            titleLabel = Theme.Title(),
            TileWidgets.Scene(out _picture).With(TileWidgets.Titles(OpenTitlesView)),
            TileWidgets.Place(Ui.Column(0, kingdomLabel = Theme.Strong(), coordinatesLabel = Theme.Body())),
            Theme.DarkWell(
                statusLabel = Theme.Heading().Centered(),
                noOwnerLabel = Theme.Body("WonderNoOwner").Centered(),
                ownedLabelsHolder = Ui.Column(
                    4,
                    kingLabel = Theme.Strong().Plain().Centered(),
                    allianceLabel = Theme.Body().Plain().Centered()
                )
            ),
            ownedButtonsHolder = Theme.Buttons(TileWidgets.Action("WonderGarrison", "emblem_army", SendReinforcements)),
            notOwnedButtonsHolder = Theme.Buttons(
                scoutButton = TileWidgets.Action("TileScout", "scout_icon", StartScout),
                rallyButton = TileWidgets.Action("TileRally", "rally_icon", OpenRally, Tone.Red),
                attackButton = TileWidgets.Action("TileAttack", "attack_icon", ShowAttackSelectTroops, Tone.Red)
            )
        );
}
