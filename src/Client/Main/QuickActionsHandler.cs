/*
 * Takes over the shortcut that the phone service reports, at creation and at each resume, and
 * keeps it with the list of dynamic shortcuts for others to read. Both moments go through
 * TakeShortcut, which can also print the result on screen when isDebug is set.
 */
namespace tovo.Core;

/// <summary>The game's side of the shortcuts on the app's home-screen icon.</summary>
public sealed partial class QuickActionsHandler : Component
{
    private Label? _debugText;

    public static QuickActionsHandler Instance { get; private set; } = null!;

    /// <summary>What the app was opened or resumed with.</summary>
    public LaunchShortcut? Shortcut { get; private set; }
    public IReadOnlyList<DynamicShortcut> Shortcuts { get; private set; } = [];

    public bool isDebug { get; set; }

    private static IShortcuts Service => PhoneServices.Current.Shortcuts;

    /// <summary>Called when loading has finished. No shortcut is acted on at present.</summary>
    public void HandleShortcut() { }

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

    /// <summary>
    /// The service's launch value is read and cleared in one assignment, so a shortcut is taken
    /// once. A resume without one therefore sets Shortcut back to null.
    /// </summary>
    private void TakeShortcut()
    {
        (Shortcut, Service.Launch) = (Service.Launch, null);
        Shortcuts = Service.Dynamic;
        if (isDebug)
            ShowDebugText();
    }

    private void ShowDebugText()
    {
        // The label and its canvas are made at first use, then only the text changes.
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
