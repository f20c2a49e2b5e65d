/*
 * Leads the view to a place on the map from wherever the player is. Grid positions are first
 * turned into display coordinates, the kingdom is checked, and the GoTo routine then opens the map
 * if needed, waits for its controller and centres it.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>The tile tapped last, which the popups are about.</summary>
    public WorldTile? activeKingdomTile { get; set; }

    /// <summary>Null until the map is first opened.</summary>
    private static MapManager? OpenedMap => MapManager.HasInstance ? MapManager.Instance : null;

    /// <summary>
    /// In a battle royale just the player's own kingdom passes, compared by its real id; elsewhere
    /// -1 marks a display number that stands for no kingdom.
    /// </summary>
    public static bool CanGoToKingdom(int displayK) =>
        gameType == GameType.BattleRoyale
            ? displayK == Game.Instance.User.KingdomId
            : KingdomsHandler.GetRealKingdomId(displayK) != -1;

    /// <summary>Opens the map if need be, and shows a place that is given as players see it.</summary>
    public void GoToMapCoordinates(int displayX, int displayY, int displayK, bool smooth = false)
    {
        if (CanGoToKingdom(displayK))
            StartRoutine(
                GoTo(map => map.CenterGridPosition(displayX, displayY, displayK, smooth), clearsHistory: true)
            );
        else
            UIGeneralModal.Inform(
                Localization.Get("KvkGoToKingdomButton", ("KINGDOM_NUMBER", "")).Trim(),
                Localization.Get("TeleportToNonExistentKingdomErrorMessage")
            );
    }

    public void GoToMapGridPosition(Vector2 gridPos, bool smooth = false)
    {
        // Z carries the display number of the kingdom.
        var shown = KingdomsHandler.GetDisplayCoordinatesWithKingdomVector(gridPos);
        GoToMapCoordinates((int)shown.X, (int)shown.Y, (int)shown.Z, smooth);
    }

    private IEnumerator GoTo(Action<MapController> centre, bool clearsHistory)
    {
        yield return null;
        if (inCityView)
            OpenKingdomView();
        else if (clearsHistory)
            UIWindow.ShowClean(null);
        // Yields at least once, even if the controller exists already, and then until it does,
        // since the last line needs its instance.
        do yield return null;
        while (!MapController.HasInstance);
        MapManager.Instance.FreeCloseView();
        centre(MapController.Instance);
    }
}
