using static tovo.City.BuildingsTypes;

namespace tovo.Construction;

/// <summary>Opens the screens that a building's ring, its bubble and the builders' menus lead to.</summary>
public static class BuildingScreens
{
    private static GameManager Manager => GameManager.Instance;

    public static void OpenUpgrade(Building building)
    {
        UIManager.Instance.UIWindowUpgradeBuilding.SetWindow(building, ResearchTypes.Type.None, null, false);
        Open("Upgrade Building");
    }

    public static void OpenSpeedUps(QueueTimer? timer) =>
 UIWindowSpeedup.Open(timer switch
        {
            ResearchTimer => Game.Instance.ResearchTimer,
            TrainTroopsTimer => Game.Instance.TrainTimer,
            HealTroopsTimer => Game.Instance.HealTimer,
            _ => timer,
        });

    public static void OpenDetails(int tile)
    {
        var details = Manager.uiScripts.uiBuildingDetails;
        details.ShowDetails(tile);
        UIWindow.Show(details);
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
                // TODO(store): open the black market window
                Manager.ShowComingSoonNotification();
                break;
            default:
                var overlay = Manager.uiScripts.buildingInformationOverlay;
                overlay.ShowInformation(type);
                UIWindow.Show(overlay);
                break;
        }
    }

    public static void OpenCastleSkins() => UIWindow.Show(Manager.uiWindows.castleSkinsWindow);

    public static void OpenBuildersHut() => Open("Builders Hut");

    public static void OpenTavern() => Open("Tavern");

    public static void OpenTraining() => Open("Training");

    public static void OpenHospital() => Open("Hospital");

    private static void Open(string screen) => Manager.ScreenManager.Show(screen);
}
