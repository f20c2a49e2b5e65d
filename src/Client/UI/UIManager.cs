namespace tovo.UI;

/// <summary>Holds the HUD together: its visibility, the windows made from templates and the cover under older windows.</summary>
public sealed partial class UIManager : Component
{
    private readonly List<WindowScript> _windowInstances = [];

    public static UIManager Instance { get; private set; } = null!;

    /// <summary>Covers the HUD and the world while an older window or a modal is open.</summary>
    public Node BlockingCanvasRef { get; private set; } = null!;
    public Panel CanvasGroup { get; private set; } = null!;
    public Node WindowsContainer { get; private set; } = null!;
    public ScreenManager ScreenManager => GameManager.Instance.ScreenManager;

    public bool ScaleButtonIsPressed { get; set; }

    public T ShowWindow<T>()
        where T : WindowScript, new()
    {
        var window = WindowsContainer.AddChild(Node.With<T>());
        _windowInstances.Add(window);
        window.Open();
        return window;
    }

    public void CloseWindow(WindowScript? window)
    {
        if (!window.IsAlive())
            return;
        _windowInstances.Remove(window);
        window.Close();
    }

    public void CloseAllWindows()
    {
        _windowInstances.ToList().ForEach(CloseWindow);
        _windowInstances.Clear();
    }

    public partial void DestroyActiveGuideArrow();

    public void HandleUi()
    {
        var windows = GameManager.Instance.uiWindows;
        var window = UIWindow.current;
        var isCovered = window != null && window != windows.cityView && !windows.IsMap(window);
        BlockingCanvasRef.SetActive(isCovered || UIModal.Instance.IsModalOpen.Value);
    }
}
