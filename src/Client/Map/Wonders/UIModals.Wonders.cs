/*
 * Supplies the wonder tile popup through the shared Modal helper.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public Node wonderBuildingTileDetails => Modal<WonderTileDetailsWindow>();
}
