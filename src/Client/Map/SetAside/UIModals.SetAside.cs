namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIModals
{
    public Node wonderBuildingTileDetails => Modal<WonderTileDetailsWindow>();
}
