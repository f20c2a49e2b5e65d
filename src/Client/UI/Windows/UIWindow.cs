namespace tovo.UI;

/// <summary>
/// The window history. Exactly one window is current, with the city or map view at the bottom of the history; every
/// change closes the modals. Its one instance hides the windows that were left and answers the back key.
/// </summary>
public sealed partial class UIWindow : Component
{
    private static readonly List<Node?> mHistory = [];
    private static readonly List<Node> mFading = [];
    private static readonly ReactiveProperty<Node?> mActive = new();
    private static UIWindow? mInst;

    public static Signal OpenWindow { get; } = new();
    public static Signal CloseWindow { get; } = new();

    public static ReadOnlyReactiveProperty<Node?> ActiveWindow => mActive;

    /// <summary>Setting it counts as a screen view for the analytics, which the history's own changes do not.</summary>
    public static Node? current
    {
        get => mActive.Value;
        set
        {
            mActive.Value = value;
            if (value != null)
                MetricsManager.LogScreen(value.Name);
        }
    }

    internal static IReadOnlyList<Node?> History => mHistory;

    /// <summary>Makes the window current, unannounced, unless another is.</summary>
    public static void Add(Node window)
    {
        CreateInstance();
        mActive.Value ??= window;
    }

    public static void Show(Node? window, bool hideLauncherWindow = true) =>
        ShowWithCustomBack(window, current, hideLauncherWindow);

    /// <summary>Going back then leads to <paramref name="customBack"/> instead of the window that is left.</summary>
    public static void ShowWithCustomBack(Node? window, Node? customBack, bool hideLauncherWindow = true)
    {
        if (window == current || IsTooLateFor(window))
            return;
        CreateInstance();
        if (current != null)
        {
            // Any other window that was left in this frame is hidden all the same.
            if (hideLauncherWindow)
                mFading.Add(current);
            mHistory.Add(customBack);
        }
        MakeCurrent(window);
        Announce();
    }

    public static void Hide(Node? window)
    {
        if (window == current)
            GoBack();
        CloseWindow.Fire();
        HideModals();
    }

    public static void HideForce(Node window)
    {
        Hide(window);
        window.SetActive(false);
    }

    public static void CheckAndHideWindow(Node? window)
    {
        if (window == current)
            Hide(window);
    }

    public static void GoBack()
    {
        // Closing the modals forgets a pending tile popup, so it is read first.
        var pending = GameManager.Instance.ExecuteAfterHideAll;
        StepBack()?.SetActive(true);
        HideModals();
        if (mHistory.Count == 0)
            GameManager.Instance.ReopenTilePopup(pending);
        else
            GameManager.Instance.ExecuteAfterHideAll = pending;
    }

    /// <summary>Steps back without showing the window it arrives at.</summary>
    public static void GoBackClean()
    {
        StepBack();
        HideModals();
    }

    /// <summary>Back to the root, and from there to the window if one is given.</summary>
    public static void ShowClean(Node? window, bool hideLauncherWindow = true)
    {
        if (window == current || IsTooLateFor(window))
            return;
        Unwind();
        if (window == null || window == current)
        {
            Announce();
            return;
        }
        if (hideLauncherWindow)
            current?.SetActive(false);
        Show(window, hideLauncherWindow);
    }

    public static void Close() => LeaveAll(mFading.Add);

    public static void CloseAll() => LeaveAll(window => window.SetActive(false));

    public static void ClearHistory() => mHistory.Clear();

    private partial void HandleBackKey();

    protected override void OnUpdate()
    {
        FadeWindows();
        if (Input.EscapePressed)
            HandleBackKey();
    }

    // The city and map views are not under the holder: the log-in itself shows them.
    private static bool IsTooLateFor(Node? window) =>
        GameManager.IsWithoutPlayer && window?.Parent == GameManager.Instance.uiWindows.windowHolder;

    private static void CreateInstance()
    {
        if (!mInst.IsAlive())
            mInst = new Node("_UIWindow", Stage.Persistent).Add<UIWindow>();
    }

    // A window that returns must not be hidden by the fade step that was meant for its leaving.
    private static void MakeCurrent(Node? window)
    {
        mHistory.Remove(window);
        mFading.RemoveAll(fading => fading == window);
        mActive.Value = window;
    }

    private static void Announce()
    {
        if (current is { } window)
        {
            window.MoveToFront();
            window.SetActive(true);
            OpenWindow.Fire();
        }
        HideModals();
    }

    private static Node? StepBack()
    {
        CreateInstance();
        if (mHistory.Count == 0)
            return null;
        if (current is { } leaving)
        {
            CloseWindow.Fire();
            mFading.Add(leaving);
            mActive.Value = null;
        }
        while (current == null && mHistory is [.., var last])
        {
            mHistory.RemoveAt(mHistory.Count - 1);
            mFading.RemoveAll(fading => fading == last);
            mActive.Value = last;
        }
        return current;
    }

    private static void Unwind()
    {
        CreateInstance();
        while (mHistory.Count > 0)
            GoBackClean();
        FadeWindows();
    }

    private static void LeaveAll(Action<Node> leave)
    {
        CreateInstance();
        if (current is { } window)
        {
            CloseWindow.Fire();
            leave(window);
            mActive.Value = null;
        }
        mHistory.Clear();
        HideModals();
    }

    private static void FadeWindows()
    {
        while (mFading is [.., var window])
        {
            mFading.RemoveAt(mFading.Count - 1);
            window.SetActive(false);
        }
    }

    private static void HideModals() => UIModal.Instance?.HideAll();
}
