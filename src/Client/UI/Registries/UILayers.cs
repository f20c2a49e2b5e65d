namespace tovo.UI;

/// <summary>The main scene's canvases, from back to front.</summary>
public sealed class UILayers
{
    /// <summary>Over the screens that the tutorial leads through, and under the modals, which may come at any time.</summary>
    public const int TutorialOrder = SortingOrder.Modals - 10;

    public Node Root { get; } = new("UI");

    public UILayers()
    {
        MainViews = new UILayer("Main Views", SortingOrder.Hud - 2, Root, spansWindow: true);
        Clouds = new UILayer("Clouds", SortingOrder.Hud - 1, Root, spansWindow: true);
        Hud = new UILayer("Hud", SortingOrder.Hud, Root, spansWindow: true);
        Chat = new UILayer("Chat", SortingOrder.Blocking - 1, Root);
        Blocking = new UILayer("Blocking", SortingOrder.Blocking, Root, spansWindow: true);
        Windows = new UILayer("Windows", SortingOrder.Windows, Root);
        Screens = new UILayer("Screens", SortingOrder.Screens, Root);
        Tutorial = new UILayer("Tutorial", TutorialOrder, Root, spansWindow: true);
        Modals = new UILayer("Modals", SortingOrder.Modals, Root);
        Overlays = new UILayer("Overlays", SortingOrder.Guides, Root, spansWindow: true);
        Toasts = new UILayer("Toasts", SortingOrder.Toasts, Root, spansWindow: true);
    }

    /// <summary>The city and map views: the roots of the window history.</summary>
    public UILayer MainViews { get; }

    /// <summary>The transition between those views.</summary>
    public UILayer Clouds { get; }
    public UILayer Hud { get; }
    public UILayer Chat { get; }
    public UILayer Blocking { get; }
    public UILayer Windows { get; }
    public UILayer Screens { get; }
    public UILayer Tutorial { get; }
    public UILayer Modals { get; }

    /// <summary>Tooltips, flying rewards and guide arrows.</summary>
    public UILayer Overlays { get; }
    public UILayer Toasts { get; }
}
