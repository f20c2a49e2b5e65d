namespace tovo.Core;

/// <summary>The game's side of the shortcuts on the app's home-screen icon.</summary>
public sealed class QuickActionsHandler : Component
{
    private const string RegisteredKey = "quickActions";

    private Label? _debugText;

    public enum QuickShortcuts
    {
        none,
        boostersView,
        mapView,
        quests,
        chat,
        gifts,
    }

    public static QuickActionsHandler Instance { get; private set; } = null!;

    /// <summary>What the app was opened or resumed with.</summary>
    public LaunchShortcut? Shortcut { get; private set; }
    public IReadOnlyList<DynamicShortcut> Shortcuts { get; private set; } = [];

    public bool isDebug { get; set; }
    public bool isKingdomViewActive => GameManager.Instance.isKingdomViewActive;

    private static IShortcuts Service => PhoneServices.Current.Shortcuts;

    public static void AddShortcut(
        List<DynamicShortcut> shortcuts,
        QuickShortcuts action,
        string titleText,
        string subtitleText,
        string imageName,
        ShortcutIcon iconType = ShortcutIcon.None
    ) => shortcuts.Add(new DynamicShortcut(action.ToString("D"), iconType, imageName, titleText, subtitleText));

    /// <summary>Registers the game's shortcuts, once for each installation.</summary>
    public void AddShortcutOnStartup()
    {
        if (Preferences.Has(RegisteredKey))
            return;
        Log.Information("quickActions>add shortucts");
        Preferences.SetInt(RegisteredKey, 1);
        var list = Service.Dynamic.ToList();
        AddShortcut(list, QuickShortcuts.boostersView, "Open Boosters Menu", "", "GoToBoosters");
        AddShortcut(list, QuickShortcuts.quests, "Open Quests List", "", "GoToQuests");
        AddShortcut(list, QuickShortcuts.mapView, "Go To Map", "", "GoToMap");
        AddShortcut(list, QuickShortcuts.chat, "Open Chat", "", "GoToChat");
        Service.Dynamic = list;
    }

    /// <summary>Called when loading has finished. No shortcut is acted on at present.</summary>
    public void HandleShortcut() { }

    public IEnumerator OpenBoosters()
    {
        yield return Yielders.EndOfFrame;
        UIWindow.ShowClean(GameManager.Instance.uiWindows.boostsWindow, hideLauncherWindow: false);
    }

    public IEnumerator OpenChat()
    {
        WindowGameOverlay.Instance.ShowChatFullWindow();
        yield return Yielders.EndOfFrame;
    }

    public IEnumerator OpenMap()
    {
        while (!GameManager.HasInstance || !Game.Instance.HasUser)
            yield return Yielders.Get(0.2f);
        // The daily reward may cover the city, and then the first switch only takes it away.
        if (Game.Instance.isDailyBonusAvailable && !GameManager.Instance.isCityViewActive && !isKingdomViewActive)
        {
            GameManager.Instance.SwitchGameView();
            yield return Yielders.EndOfFrame;
        }
        if (!isKingdomViewActive)
            GameManager.Instance.SwitchGameView();
    }

    protected override void OnCreated()
    {
        Instance = this;
        TakeShortcut();
        if (Shortcut != null)
            Log.Information("quickActions>handler {Action:l}", Shortcut.Action);
    }

    protected override void OnPaused(bool paused)
    {
        if (!paused)
            TakeShortcut();
    }

    private void TakeShortcut()
    {
        (Shortcut, Service.Launch) = (Service.Launch, null);
        Shortcuts = Service.Dynamic;
        if (isDebug)
            ShowDebugText();
    }

    private void ShowDebugText()
    {
        _debugText ??= Ui.Label().Anchor(Align.TopLeft, 24, -24).In(Ui.Canvas(SortingOrder.System).In(Node).Node);
        _debugText.Text = string.Join(
            '\n',
            "<b>Shortcut Used: </b>",
            Shortcut?.Action ?? "  No shortcut",
            "<b>Dynamic Shortcut Count: </b>",
            $"  {Shortcuts.Count}",
            "<b>QuickAction Support: </b>",
            "  No Support"
        );
    }
}
