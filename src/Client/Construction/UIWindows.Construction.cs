/*
 * Hands out construction windows as plain Nodes, without their own members.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node researchTrees => Window<UIResearchTrees>();
    public Node buildingDetails => Window<UIBuildingDetails>();
    public Node castleSkinsWindow => Window<UICastle>();
}
