/*
 * Looks up windows anew on each read; two properties reach further, into the castle's skin tab and
 * the hall of war's panel.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIScripts
{
    public UIConstructBuilding uiConstructBuilding => Window<UIConstructBuilding>();
    public UIBuildingRequirements uiBuildingRequirements => Window<UIBuildingRequirements>();
    public UICastleTabSkins uiCastleTabSkins => Window<UICastle>().tabSkins;
    public UIHallOfWarWindow uiHallOfWarWindow =>
        uiBuildingDetails.contentType.PanelOf(BuildingsTypes.HALL_OF_WAR).Require<UIHallOfWarWindow>();
}
