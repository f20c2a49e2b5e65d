/*
 * Gives access to the upgrade windows in three forms: the screen through UIManager, plain Nodes
 * through UIWindows and typed windows through UIScripts, all looked up on every read.
 */
namespace tovo.UI;

public partial class UIManager
{
    public UIWindowUpgradeBuilding UIWindowUpgradeBuilding => ScreenManager.GetScreen<UIWindowUpgradeBuilding>();
}

public partial class UIWindows
{
    public Node buildingRequirements => Window<UIBuildingRequirements>();
    public Node researchTrees => Window<UIResearchTrees>();
}

public partial class UIScripts
{
    public UIBuildingRequirements uiBuildingRequirements => Window<UIBuildingRequirements>();
    public UIResearchTrees uiResearchTrees => Window<UIResearchTrees>();
}
