/*
 * Builds the popup's node tree and fills the fields that the other half of the class writes to.
 * Build creates the picture, the scrolling item list, the lava warning and the four buttons in one
 * expression, and Figures adds the card of numbers. UpdateView and SetupVisuals write to these
 * nodes, so Build has to run before them.
 */
namespace tovo.Events;

public sealed partial class BattleRoyaleTileGatheringWindow
{
    private Label title = null!;
    private Label resourceQuantity = null!;
    private Label owner = null!;
    private Label totalLoadAvailable = null!;
    private Label coordinates = null!;
    private Image _picture = null!;
    private Node _totalLoadRow = null!;
    private ScrollView itemsView = null!;
    /// <summary>
    /// Starts empty. SetItems adds and destroys its rows, one for each item id.
    /// </summary>
    private Node gridItems = null!;
    private UILavaWarningAlert uiLavaWarningAlert = null!;
    private Button occupyButton = null!;
    private Button recallGatheringTroopsButton = null!;
    private Button attackGatheringTroopsButton = null!;
    private Button scoutGatheringTroopsButton = null!;

    /// <summary>
    /// The buttons are all created here, and SetupVisuals decides which are seen. The occupy button
    /// reads _target when it is tapped, so it uses the target of the latest update and not the one
    /// of the build.
    /// </summary>
    protected override Node Build() =>
        TileWidgets.OlderPopup(
            title = Theme.Title().Plain(),
            TileWidgets.Scene(out _picture),
            Figures(),
            itemsView = Ui.Scroll(gridItems = Ui.Column(Theme.SmallGap)).MaxHeight(520),
            uiLavaWarningAlert = Node.With<UILavaWarningAlert>().Hidden(),
            Theme.Buttons(
                occupyButton = Theme.Button(
                    "TileOccupy",
                    () => GameManager.Instance.ShowSelectMarchTroopsWindowUIButton(_target)
                ),
                recallGatheringTroopsButton = Theme.Button("Recall", RecallGatheringTroops, Tone.Blue).Deciding(),
                scoutGatheringTroopsButton = Theme.Button("TileScout", StartScout, Tone.Blue),
                attackGatheringTroopsButton = Theme.Button("TileAttack", AttackGatheringTroops, Tone.Red)
            )
        );

    // A light card, as the owner's colours are dark.
    private Node Figures() =>
        Theme.Card(
            Theme.Stat("KingdomCoord", out coordinates),
            Theme.Stat("ArenaLootWeight", out resourceQuantity),
            Theme.Stat("Owner", out owner).Do(_ => owner.Plain()),
            _totalLoadRow = Theme.Stat("TotalLoadAvailable", out totalLoadAvailable)
        );
}
