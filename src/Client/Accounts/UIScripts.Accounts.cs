/*
 * Reaches two windows by their type, and the connectivity button through the game overlay's
 * instance.
 */
namespace tovo.UI;

public sealed partial class UIScripts
{
    public UISelectPlayerSide uiSelectPlayerSide => Window<UISelectPlayerSide>();
    public UIUserMenu uiUserMenu => Window<UIUserMenu>();
    public UIConnectivityMenuButton uiConnectivityButton => WindowGameOverlay.Instance.ConnectivityButton;
}
