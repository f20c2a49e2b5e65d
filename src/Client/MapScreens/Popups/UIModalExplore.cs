/*
 * Takes the exploration of the tapped tile when shown, writes its duration and coordinates into
 * the popup, and starts it when the button is pressed.
 */
namespace tovo.MapScreens;

/// <summary>A tile under the fog of the player's own kingdom.</summary>
[NamedScreen(Constants.MODAL_MAP_EXPLORE)]
public sealed partial class UIModalExplore : SimpleTweenScreen
{
    private Exploration? _exploration;

    protected override void OnShow()
    {
        // Keeps the previous exploration when the tapped tile yields none.
        _exploration = Exploration.OfTappedTile ?? _exploration;
        KeepUpToDate(Describe);
    }

    private void Describe()
    {
        if (_exploration is not { } exploration)
            return;
        _exploreButton.Interactable = exploration.IsPossible;
        _exploreButtonLabel.Text = exploration.Duration;
        _coordsLabel.Text = KingdomsHandler.GetDisplayCoordinatesWithKingdomString(exploration.GridPos);
    }

    private void OnExploreButton()
    {
        _exploration?.Start();
        Close();
    }
}
