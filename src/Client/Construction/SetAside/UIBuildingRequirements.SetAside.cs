/*
 * Passes a building, a highlight request or a placed item on to the plan, the city view or
 * UpgradeActions. HighlightOn closes the open windows before it shows the city view.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIBuildingRequirements
{
    public void ShowConstructionRequirements(Building building) => _plan = UpgradePlan.For(building);

    public void HighlightOn(int buildingType, int maxLevel)
    {
        UIWindow.CloseAll();
        UIWindow.Show(GameManager.Instance.uiWindows.cityView);
        GameManager.Instance.HighlighBuilding(buildingType, maxLevel);
    }

    public void StartBuildingUI(BaseItemScript item) => UpgradeActions.OrderPlaced(item);
}
