namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIWindows
{
    public Node buildingRequirements => Window<UIBuildingRequirements>();
}
