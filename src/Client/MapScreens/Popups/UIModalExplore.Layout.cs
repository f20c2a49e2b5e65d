/*
 * Builds the popup of a fogged tile: a fog picture, the coordinates, a description and the explore
 * button. Describe writes into the labels and the button that Build assigns, so Build has to run
 * first.
 */
namespace tovo.MapScreens;

public sealed partial class UIModalExplore
{
    private Label _coordsLabel = null!;
    private Label _exploreButtonLabel = null!;
    private Button _exploreButton = null!;

    protected override Node Build() =>
        TileWidgets.Popup(
            Theme.Title("TileUnexplored"),
            Close,
            TileWidgets.Landscape("tile_fog"),
            TileWidgets.Place(_coordsLabel = Theme.Strong()),
            Theme.Well(Theme.Body("ExploreMapPopUpDescription")),
            _exploreButton = Theme.PriceButton(
                out _exploreButtonLabel,
                "icon_hourglass",
                OnExploreButton,
                "TileExplore"
            )
        );
}
