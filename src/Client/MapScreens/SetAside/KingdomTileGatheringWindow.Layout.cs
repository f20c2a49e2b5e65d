/*
 * Builds the popup's node tree once and keeps the parts that change later in fields. The fields
 * are null until Build has run, so the code that fills them must come after it. Texts, visibility
 * and colours are left to UpdateView and SetupVisuals in the other half of the class, while the
 * buttons are wired here to the handlers found there.
 */
namespace tovo.MapScreens;

public sealed partial class KingdomTileGatheringWindow
{
    private Label title = null!;
    private Label tipLabel = null!;
    private Label resourceQuantity = null!;
    private Label owner = null!;
    private Label totalLoadAvailable = null!;
    private Label coordinates = null!;
    private Image _field = null!;
    private ProgressBar progressBar = null!;
    private ProgressBar golgGatherProgressbar = null!;
    /// <summary>
    /// Holds the whole row, so that hiding it takes the caption away along with the number in
    /// totalLoadAvailable.
    /// </summary>
    private Node _totalLoadRow = null!;
    /// <summary>
    /// The gold bar together with its icon. Visibility is switched on this row and the value is set
    /// on golgGatherProgressbar, so hiding the bar alone would leave the icon behind.
    /// </summary>
    private Node goldProgressbarLayout = null!;
    private Node attackAlert = null!;
    private Button occupyButton = null!;
    private Button recallGatheringTroopsButton = null!;
    private Button attackGatheringTroopsButton = null!;
    private Button scoutGatheringTroopsButton = null!;
    private Button bookmarkButton = null!;

    protected override Node Build() =>
        TileWidgets.OlderPopup(
            title = Theme.Title(),
            TileWidgets
                .Scene(out _field)
                .With(
                    Ui.Row(
                            Theme.SmallGap,
                            bookmarkButton = TileWidgets.Bookmark(OpenBookmarkModal),
                            TileWidgets.Share(CopyCoordinates)
                        )
                        .Anchor(Align.BottomRight, -24, 22)
                ),
            Theme.DarkWell(
                Theme.Stat("KingdomCoord", out coordinates),
                Theme.Stat("ResourceQuantity", out resourceQuantity),
                Theme.Stat("Owner", out owner).Do(_ => owner.Plain()),
                _totalLoadRow = Theme.Stat("TotalLoadAvailable", out totalLoadAvailable)
            ),
            progressBar = Theme.ProgressBar(),
            goldProgressbarLayout = Ui.Row(
                Theme.SmallGap,
                Theme.Icon("gold_l", 52),
                golgGatherProgressbar = Theme.ProgressBar(Tone.Gold, 32)
            ),
            TileWidgets.Note("gather_icon", tipLabel = Theme.Caption()),
            attackAlert = TileWidgets.Warning("attack_icon", Theme.Body("TileFieldIsAttackable")),
            Theme.Buttons(
                occupyButton = Theme.Button("TileOccupy", OnOccupyButtonPressed),
                recallGatheringTroopsButton = Theme.Button("Recall", RecallGatheringTroops, Tone.Blue).Deciding(),
                scoutGatheringTroopsButton = Theme.Button("TileScout", StartScout, Tone.Blue),
                attackGatheringTroopsButton = Theme.Button("TileAttack", AttackGatheringTroops, Tone.Red)
            )
        );
}
