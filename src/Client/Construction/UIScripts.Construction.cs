/*
 * Gives typed access to the research tree, building details and building information windows, each
 * looked up again on every read.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIResearchTrees uiResearchTrees => Window<UIResearchTrees>();
    public UIBuildingDetails uiBuildingDetails => Window<UIBuildingDetails>();
    public UIBuildingInformationOverlay buildingInformationOverlay => Window<UIBuildingInformationOverlay>();
}
