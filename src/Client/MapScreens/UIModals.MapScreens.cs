/*
 * Gives the map's popups names, so that callers need not know their types. Each property asks
 * Modal for its popup when read and stores nothing, so a further popup needs just a line here.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public UIScoutModal scoutModal => Modal<UIScoutModal>();
    public UIBookmarksModal bookmarksModal => Modal<UIBookmarksModal>();
    public UIModalGoToCoordinates goToMapCoordinatesModal => Modal<UIModalGoToCoordinates>();
    public UIModalCoordinatesOptions coordinatesOptionModal => Modal<UIModalCoordinatesOptions>();

    // The older popups. A tap on a tile opens their named twins.
    public KingdomTileDetailsWindow kingdomTileDetails => Modal<KingdomTileDetailsWindow>();
    public TerrainTileDetailsWindow terrainTileDetails => Modal<TerrainTileDetailsWindow>();
    public UILandmarkTileModal landmarkTileModal => Modal<UILandmarkTileModal>();
}
