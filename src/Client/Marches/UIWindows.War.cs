/*
 * Looks up the march menu and the incoming march details by window type.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node uiMarchMenuPanel => Window<UIMarchMenu>();
    public Node incomingMarchDetails => Window<UIIncomingMarchDetails>();
}
