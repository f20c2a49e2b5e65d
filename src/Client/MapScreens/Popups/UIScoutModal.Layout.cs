/*
 * Lays out the dialog that offers a scout's ride: the target's picture and coordinates, the cost
 * and time, two remarks and the button to send him. OnEnabled and UpdateCostStatus fill the fields
 * that Build assigns.
 */
namespace tovo.MapScreens;

public sealed partial class UIScoutModal
{
    private Label coordinatesLabel = null!;
    private Label scoutCostValueLabel = null!;
    private Label scoutDurationValueLabel = null!;
    /// <summary>
    /// Shown when the way from the castle to the target isn't of the default travel type.
    /// </summary>
    private Node marchSlowWorningHolder = null!;
    private Button scoutButton = null!;
    private Node scoutTipHolderObject = null!;
    private Image _picture = null!;

    protected override Node Build() =>
        Theme.DialogBox(
            Theme.Title("TileScoutTitle"),
            () => UIModal.Instance.Hide(Node),
            TileWidgets.Scene(out _picture).With(Theme.Icon("scout_icon", 180).Anchor(Align.Left, 60)),
            TileWidgets.Place(coordinatesLabel = Theme.Strong()),
            Theme.Slate(
                Theme.Stat("Cost", out scoutCostValueLabel, "silver_l"),
                Theme.Stat("TimeScouting", out scoutDurationValueLabel, "icon_hourglass")
            ),
            scoutTipHolderObject = TileWidgets.Note("research_icon", Theme.Caption("TileScoutTip")),
            marchSlowWorningHolder = TileWidgets.Warning("march_boots", Theme.Body("TileWarZoneSlows")),
            scoutButton = Theme.Button("TileSendScout", StartScout).Spending()
        );
}
