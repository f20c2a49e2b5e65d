/*
 * Gives typed access to the upgrade screen, fetched from ScreenManager on every read.
 */
namespace tovo.UI;

public partial class UIManager
{
    public UIWindowUpgradeBuilding UIWindowUpgradeBuilding => ScreenManager.GetScreen<UIWindowUpgradeBuilding>();
}
