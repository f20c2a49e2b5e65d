/*
 * Leads from a building, its type or its timer to the window that serves it. The simple openers go
 * through the screen manager, while details and castle skins first set GameManager.activeTileId,
 * the shared record of the selected tile, and then show their window. OpenInformation picks a
 * screen by type and leaves types without a special case to the information overlay.
 */
using static tovo.City.BuildingsTypes;

namespace tovo.Construction;

/// <summary>Opens the screens that a building's ring, its bubble and the builders' menus lead to.</summary>
public static class BuildingScreens
{
    private static GameManager Manager => GameManager.Instance;

    public static void OpenSpeedUps(QueueTimer? timer) => UIWindowSpeedup.Open(timer?.Latest);

    public static void OpenDetails(int tile)
    {
        // An empty tile returns before activeTileId changes, so the earlier selection stays.
        if (UIBuildingDetails.BuildingOn(tile) == null)
            return;
        GameManager.activeTileId = tile;
        var details = Manager.uiScripts.uiBuildingDetails;
        details.ShowDetails(tile);
        UIWindow.Show(details);
        // Checked after ShowDetails has received the tile, since the type is read from the window
        // itself. Only this panel needs the extra call to list its rallies.
        if (details.selectedBuildingType == HALL_OF_WAR)
            details.contentType.PanelOf(HALL_OF_WAR).Require<UIHallOfWarWindow>().ShowWhoRallies();
    }

    public static void OpenInformation(int type)
    {
        switch (type)
        {
            case BUILDERS_HUT:
                OpenBuildersHut();
                break;
            case TAVERN:
                OpenTavern();
                break;
            case GOLD_MINE:
                UIMoreMenu.OpenItemsStoreExternal();
                break;
            case BLACK_MARKET:
                UIBlackMarketBuilding.ShowBlackMarketWindow();
                break;
            case GRAVEYARD:
                // No level of it gives anything, so there is no table to show.
                UIGeneralModal.Inform(names[type], Localization.Get("UpgradeGraveyardQuestLongDescription"));
                break;
            default:
                Manager.uiScripts.buildingInformationOverlay.ShowInformation(type);
                break;
        }
    }

    public static void OpenCastleSkins()
    {
        // Without a castle tile the current selection is kept.
        GameManager.activeTileId = GameManager.GetBuildingTileId(CASTLE) ?? GameManager.activeTileId;
        UIWindow.Show(Manager.uiWindows.castleSkinsWindow);
    }

    public static void OpenBuildersHut() => Manager.ScreenManager.Show<UIWindowBuildersHut>();

    public static void OpenTavern() => Manager.ScreenManager.Show<UIWindowTavern>();

    public static void OpenTraining() => Manager.ScreenManager.Show<UIWindowTraining>();

    public static void OpenHospital() => Manager.ScreenManager.Show<UIWindowHospital>();
}
