namespace tovo.UI;

public sealed partial class UIScripts
{
    public UIConstructBuilding uiConstructBuilding => Window<UIConstructBuilding>();
    public UIBuildingRequirements uiBuildingRequirements => Window<UIBuildingRequirements>();
    public UIResearchTrees uiResearchTrees => Window<UIResearchTrees>();
    public UIBuildingDetails uiBuildingDetails => Window<UIBuildingDetails>();
    public UIBuildingInformationOverlay buildingInformationOverlay => Window<UIBuildingInformationOverlay>();
    public UICastleTabSkins uiCastleTabSkins => Window<UICastle>().tabSkins;
    public UIHallOfWarWindow uiHallOfWarWindow =>
        uiBuildingDetails.contentType.PanelOf(BuildingsTypes.HALL_OF_WAR).Require<UIHallOfWarWindow>();
}
