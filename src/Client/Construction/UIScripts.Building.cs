/*
 * Gives typed access to the building construction window, looked up on every read.
 */
namespace tovo.UI;

public partial class UIScripts
{
    public UIConstructBuilding uiConstructBuilding => Window<UIConstructBuilding>();
}
