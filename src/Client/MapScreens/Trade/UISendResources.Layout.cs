/*
 * Lays out the trade window: destination banner, stock, one selector per resource, then load, tax,
 * duration and the send button. Build leaves the changing parts in fields, which ShowTerms and
 * UpdateDisplay fill afterwards. Until then the selector list is empty and the totals are 0.
 */
namespace tovo.MapScreens;

public sealed partial class UISendResources
{
    private ResourcesDisplay resourcesHeader = null!;
    private List<UIResourceSelector> resourceSelectors = [];
    private ProgressBar resourceLoad = null!;
    private Label taxRate = null!;
    private Label taxValue = null!;
    private Label duration = null!;
    private Label destinationInfo = null!;
    private Button startMarchButton = null!;

    protected override Node Build()
    {
        // Made before the window, which takes in their nodes. Their order matters beyond looks:
        // HandleOverflow takes an indivisible remainder from the later rows.
        resourceSelectors =
        [
            .. ResourcesTypes.InOrder.Select(type => new Node("Resource").Add(new UIResourceSelector(type, this))),
        ];
        return Theme.Window(
            "TileSendResources",
            Theme
                .Banner("tile_road", destinationInfo = Theme.Strong(), height: 340)
                .With(
                    Theme.Icon("wm_hq2", 230).Anchor(Align.Left, 40, 30),
                    Theme.Icon("tile_caravan", 200).Anchor(Align.Center, 0, 20),
                    Theme.Icon("wm_hq3", 230).Anchor(Align.Right, -40, 30)
                ),
            resourcesHeader = Node.With<ResourcesDisplay>(),
            Theme.List([.. resourceSelectors.Select(row => row.Node)]),
            Theme.Slate(
                Ui.Row(Theme.Gap, Theme.Body("TradeLoad"), resourceLoad = Theme.ProgressBar()),
                Ui.Row(Theme.Gap, taxRate = Theme.Body().Grow(), taxValue = Theme.Strong()),
                duration = Theme.Body()
            ),
            Theme.Footer(startMarchButton = Theme.Button("TradeSend", StartMarch).Spending())
        );
    }
}
