/*
 * Registers the home-screen shortcuts and holds the routines that open the views they stand for.
 * AddShortcutOnStartup adds to the service's present list through AddShortcut and writes the whole
 * list back. The Open methods are coroutines and must be run as such to have any effect.
 */
namespace tovo.Core;

// What nothing calls now.
public sealed partial class QuickActionsHandler
{
    private const string RegisteredKey = "quickActions";

    /// <summary>
    /// The number is what gets registered: boostersView is stored as "1" and chat as "4".
    /// Reordering would change the meaning of shortcuts already on a phone.
    /// </summary>
    public enum QuickShortcuts
    {
        none,
        boostersView,
        mapView,
        quests,
        chat,
        gifts,
    }

    public bool isKingdomViewActive => GameManager.Instance.isKingdomViewActive;

    public IEnumerator OpenMap()
    {
        // Looks again every 0.2 s until both the game and its user exist, since the lines below
        // use them.
        while (!GameManager.HasInstance || !Game.Instance.HasUser)
            yield return Yielders.Get(0.2f);
        // The daily reward may cover the city, and then the first switch only takes it away.
        if (Game.Instance.isDailyBonusAvailable && !GameManager.Instance.isCityViewActive && !isKingdomViewActive)
        {
            GameManager.Instance.SwitchGameView();
            // Lets the first switch take effect before the view is tested again.
            yield return Yielders.EndOfFrame;
        }
        if (!isKingdomViewActive)
            GameManager.Instance.SwitchGameView();
    }

    public IEnumerator OpenBoosters()
    {
        yield return Yielders.EndOfFrame;
        UIWindow.ShowClean(GameManager.Instance.uiWindows.boostsWindow, hideLauncherWindow: false);
    }

    /// <summary>Registers the game's shortcuts, once for each installation.</summary>
    public void AddShortcutOnStartup()
    {
        if (Preferences.Has(RegisteredKey))
            return;
        Log.Information("quickActions>add shortucts");
        Preferences.SetInt(RegisteredKey, 1);
        // Works on a copy that starts with the existing shortcuts, so those are kept when it is
        // assigned back.
        var list = Service.Dynamic.ToList();
        AddShortcut(list, QuickShortcuts.boostersView, "Open Boosters Menu", "", "GoToBoosters");
        AddShortcut(list, QuickShortcuts.quests, "Open Quests List", "", "GoToQuests");
        AddShortcut(list, QuickShortcuts.mapView, "Go To Map", "", "GoToMap");
        AddShortcut(list, QuickShortcuts.chat, "Open Chat", "", "GoToChat");
        Service.Dynamic = list;
    }

    public IEnumerator OpenChat()
    {
        WindowGameOverlay.Instance.ShowChatFullWindow();
        yield return Yielders.EndOfFrame;
    }

    public static void AddShortcut(
        List<DynamicShortcut> shortcuts,
        QuickShortcuts action,
        string titleText,
        string subtitleText,
        string imageName,
        ShortcutIcon iconType = ShortcutIcon.None
    ) => shortcuts.Add(new DynamicShortcut(action.ToString("D"), iconType, imageName, titleText, subtitleText));
}
