/*
 * Gives access to the mail panels and the message overlay, looked up at each read.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIWindows
{
    public Node inbox => Mail.inboxPanel;
    public Node reports => Mail.reportsPanel;
    public Node messageOverlay => Window<UIMessageOverlay>();

    private static UIMail Mail => GameManager.Instance.uiScripts.uiMail;
}
