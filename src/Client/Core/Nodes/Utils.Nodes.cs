/*
 * Empties a node, unless the game is shutting down, and hands web addresses to the phone's
 * browser.
 */
namespace tovo.Core;

public static partial class Utils
{
    public static void ClearChildren(Node parentTransform)
    {
        if (!GameManager.isShuttingDown)
            parentTransform.DestroyChildren();
    }

    public static void OpenUrl(string url) => PhoneServices.Current.Browser.OpenUrl(url);
}
