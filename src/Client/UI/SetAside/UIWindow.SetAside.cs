namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIWindow
{
    /// <summary>As <see cref="ShowClean"/>, but the window takes the root's place.</summary>
    public static void ForceShowClean(Node? window, bool hideLauncherWindow = true)
    {
        Unwind();
        if (window != null)
        {
            if (hideLauncherWindow)
                current?.SetActive(false);
            MakeCurrent(window);
        }
        Announce();
    }
}
