namespace tovo.Store;

/// <summary>The store as the window history knows it. It shows the pack store, unless the product store was asked for.</summary>
public sealed class UIStorePanel : Component
{
    private UIStore? _productStore;
    private bool _showsProductStore;

    public UIStorePacks PackStore { get; private set; } = null!;
    public UIStore ProductStore => _productStore ??= Node.With<UIStore>().Hidden().In(Node);

    private static UIStorePanel Instance => GameManager.Instance.uiLayers.Windows.Get<UIStorePanel>();

    public static void Open() => UIWindow.Show(Instance);

    /// <summary>For whoever has prepared the product store: its view, a pack to scroll to, or a pane of details.</summary>
    public static void OpenProductStore()
    {
        Instance._showsProductStore = true;
        Open();
    }

    protected override void OnAttached()
    {
        PackStore = Node.With<UIStorePacks>().Hidden().In(Node);
        WhileAlive(UIWindow.ActiveWindow.Subscribe(ForgetChoiceOnceLeft));
    }

    protected override void OnEnabled()
    {
        _showsProductStore |= _productStore is { showProducts: false };
        (_showsProductStore ? ProductStore : (View)PackStore).SetActive(true);
    }

    protected override void OnDisabled()
    {
        PackStore.SetActive(false);
        _productStore?.SetActive(false);
    }

    // Coming back from a pane of details leads to the store that it was opened from.
    private void ForgetChoiceOnceLeft(Node? current) =>
        _showsProductStore &= current == Node || UIWindow.History.Contains(Node);
}
