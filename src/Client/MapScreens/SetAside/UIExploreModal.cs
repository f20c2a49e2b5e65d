/*
 * Offers to explore the tapped tile and shows how long it will take. OnEnabled picks the
 * exploration, which the refresh and the button then share.
 */
namespace tovo.MapScreens;

/// <summary>The older twin of <see cref="UIModalExplore"/>.</summary>
public sealed class UIExploreModal : View
{
    private Label exploreDurationLabel = null!;
    private Button exploreButton = null!;
    private Exploration? _exploration;

    public void StartExplore() => _exploration?.Start();

    protected override void OnEnabled()
    {
        _exploration = Exploration.OfTappedTile ?? _exploration;
        // The callback reads the field when it runs. With no exploration the button is disabled
        // and the duration left blank, and StartExplore does nothing.
        KeepUpToDate(() =>
            (exploreButton.Interactable, exploreDurationLabel.Text) = (
                _exploration?.IsPossible == true,
                _exploration?.Duration ?? ""
            )
        );
    }

    protected override Node Build() =>
        TileWidgets.OlderPopup(
            Theme.Title("TileUnexplored"),
            TileWidgets.Landscape("tile_fog"),
            Theme.DarkWell(Theme.Stat("TimeScouting", out exploreDurationLabel, "icon_hourglass")),
            exploreButton = Theme.Button("TileExplore", StartExplore)
        );
}
