namespace tovo.Core;

public partial class GameManager
{
    public enum QueueAction
    {
        None,
        OpenTilePopup,
    }

    /// <summary>The city or map view shown last.</summary>
    public static Node? activeView { get; set; }
    public static Node? activeGameModeView { get; set; }

    public UILayers uiLayers { get; } = new();
    public UIWindows uiWindows { get; private set; } = null!;
    public UIModals uiModals { get; private set; } = null!;
    public UIScripts uiScripts { get; private set; } = null!;
    public UIComponents uiComponents { get; private set; } = null!;
    public ScreenManager ScreenManager { get; private set; } = null!;

    /// <summary>What to do once the last modal or window has closed.</summary>
    public QueueAction ExecuteAfterHideAll { get; set; }

    /// <summary>Brings back the tile popup from which the closed modal or window was opened.</summary>
    public partial void ReopenTilePopup(QueueAction pending);
}
