/*
 * Keeps named screens in a list sorted by priority and shows the last one. Show calls add to that
 * list, while hide calls mostly leave a note in screenToKill or screenToShowInTheEnd and set
 * screenQueueDirty. Process polls the flag and runs ApplyQueue, which closes the noted screen,
 * appends the one to show in the end, and then either switches to the last entry or resumes it.
 * Current therefore changes only inside a pass, not when a request is made. The overlay must exist
 * before a screen opens, so OnAttached builds it.
 */
using System.Reflection;

namespace tovo.UI;

/// <summary>
/// The stack of named screens. Requests only mark the queue; a pass every 0.1 s brings the screens in line with it, and
/// until then further requests to show are ignored. A screen is built when it is first asked for.
/// </summary>
public sealed partial class ScreenManager : Component
{
    public enum LayerPriority
    {
        /// <summary>
        /// ShowScreen and Resume compare these values, so their order decides whether a new screen
        /// takes over or waits.
        /// </summary>
        Low = -100,
        Normal = 0,
        Popup = 100,
        High = 200,
        Alert = 300,
    }

    private static readonly Wait PassInterval = Wait.RealSeconds(0.1);

    /// <summary>
    /// Two classes under one name would make ToDictionary throw, and the manager's type initialiser
    /// fail with it.
    /// </summary>
    private static readonly Dictionary<string, Type> ScreenTypes = (
        from type in typeof(ScreenManager).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(BaseScreen)) && NameOf(type) != null
        select type
    ).ToDictionary(type => NameOf(type)!);

    /// <summary>
    /// Holds one screen per name. Copies made by ShowPopup are not entered, so Showing does not
    /// find them.
    /// </summary>
    private readonly Dictionary<string, BaseScreen> screensList = [];
    private readonly List<BaseScreen> screenQueue = new(50);
    private bool screenQueueDirty;
    private BaseScreen? screenToKill;
    private BaseScreen? screenToKeepOnTop;
    private BaseScreen? screenToShowInTheEnd;

    public Signal<BaseScreen> onScreenShow { get; } = new();
    public Signal<BaseScreen> onScreenHide { get; } = new();

    public BaseScreen? defaultScreen { get; set; }
    public BaseScreen? Current { get; private set; }

    /// <summary>The dim backdrop behind the screens.</summary>
    public Panel overlay { get; private set; } = null!;
    public ReactiveProperty<int> ActiveWindows { get; } = new();
    /// <summary>
    /// The live queue, lowest priority first, not a snapshot. A screen can occur in it more than
    /// once, as in A, B, A.
    /// </summary>
    public IEnumerable<BaseScreen> Breadcrumbs => screenQueue;

    /// <summary>A screen shows or is about to, and has not stepped aside for an older window.</summary>
    public bool IsInFront =>
        screenQueueDirty || Current is { IsTransitioning: true } or { IsAside: false, canvasGroup.Alpha: > 0 };

    /// <summary>The one screen of that class, whether showing or not.</summary>
    public T GetScreen<T>()
        where T : BaseScreen => (T)Find(NameOf(typeof(T)) ?? typeof(T).Name, nameof(Show));

    /// <summary>The screen of that class if it is showing; builds nothing.</summary>
    public T? Showing<T>()
        where T : BaseScreen => screensList.Values.OfType<T>().FirstOrDefault(screen => screen.isVisible);

    /// <param name="force">Also while the screens are changing.</param>
    public T Show<T>(bool force = false)
        where T : BaseScreen => (T)ShowScreen(GetScreen<T>(), force);

    public BaseScreen Show(string screenName) => ShowScreen(screenName, force: false);

    public BaseScreen Show(BaseScreen? screen) => ShowScreen(screen, force: false);

    public BaseScreen ShowScreen(string screenName, bool force) => ShowScreen(Find(screenName, nameof(Show)), force);

    /// <summary>
    /// Returns the screen even when the request is ignored, so the result does not tell whether it
    /// will show.
    /// </summary>
    public BaseScreen ShowScreen(BaseScreen? screen, bool force)
    {
        if (screen == null)
            throw new KeyNotFoundException("ScreenManager: Show(BaseScreen) failed, screen is Null.");
        if (GameManager.IsWithoutPlayer || (!force && screenQueueDirty))
            return screen;
        // Both values are read before ComeForward and the queue change, which can alter them. A
        // screen that is already last gets no second entry, unless it is forced and was not aside:
        // then [A] becomes [A, A].
        var isLast = screenQueue.LastOrDefault() == screen;
        var wasAside = screen.IsAside;
        screen.ComeForward();
        if (isLast && (!force || wasAside))
            return screen;
        screenQueue.Add(screen);
        InsertionSort(screenQueue);
        // A screen below Current's priority only waits in the queue: a Normal one (0) requested
        // under a Popup (100) triggers no pass and comes up once it is the last entry.
        if (Current == null || screen.layerPriority >= Current.layerPriority)
        {
            if (Current != screen)
                Current?.OnDeactivated(hide: false, destroy: false);
            screenQueueDirty = true;
        }
        return screen;
    }

    /// <summary>Opens a copy of the screen, which is destroyed when it closes.</summary>
    public T ShowPopup<T>(string screenName)
        where T : BaseScreen
    {
        // Every call builds a new copy. Force lets it through even while another change is
        // pending.
        var copy = Create(screenName, nameof(Show), isCopy: true);
        copy.Node.Name = $"{screenName} ({copy.ID})";
        return (T)ShowScreen(copy, force: true);
    }

    public void ShowDefault(bool force)
    {
        if (defaultScreen != null)
            ShowScreen(defaultScreen, force);
    }

    /// <summary>
    /// Closes the screen that is current now, not one just requested: with A current, Show(B) and
    /// then Hide() closes A and leaves B to come up. A call during a transition is ignored unless a
    /// change is already pending.
    /// </summary>
    public void Hide()
    {
        GetActiveWindows();
        if (!screenQueueDirty && Current is { IsTransitioning: true })
            return;
        (screenToKill, screenQueueDirty) = (Current, true);
    }

    /// <summary>Closes that screen, even if another has opened above it.</summary>
    public void Hide(BaseScreen screen)
    {
        // Only the current screen needs a pass. One further down is taken out and deactivated at
        // once, and a screen that is not queued is left alone.
        if (screen == Current)
            Hide();
        else if (screenQueue.Remove(screen))
            screen.OnDeactivated(hide: true, destroy: true);
    }

    public void HideAll()
    {
        HideOverlay();
        // The copy is needed because the queue is emptied before its screens are told.
        var queued = screenQueue.ToList();
        screenQueue.Clear();
        queued.ForEach(screen => screen.selectedObject = null);
        // Current is left for the pass to kill. A pending screenToShowInTheEnd is dropped too, so
        // HideAllAndShow has to set its own afterwards.
        foreach (var screen in queued.Where(screen => screen != Current))
            screen.OnDeactivated(hide: true, destroy: true);
        (screenToKill, screenToShowInTheEnd, screenQueueDirty) = (Current, null, true);
        GetActiveWindows();
    }

    /// <summary>As <see cref="HideAll"/>, without waiting for the next pass or for the screens to fade.</summary>
    public void HideAllNow()
    {
        HideAll();
        // Runs the pass in this call. The loop below then switches off whatever is still fading,
        // and also a default screen that the pass has just brought up.
        ApplyQueue();
        foreach (var screen in Node.Children.ToList())
            screen.SetActive(false);
        GetActiveWindows();
    }

    public T HideAndShow<T>()
        where T : BaseScreen => (T)HideAndShow(GetScreen<T>());

    public BaseScreen HideAndShow(BaseScreen screen)
    {
        // If Hide is ignored because Current is in transition, the new screen opens above it
        // instead of replacing it.
        Hide();
        return ShowInTheEnd(screen);
    }

    public T HideAllAndShow<T>()
        where T : BaseScreen => (T)HideAllAndShow(GetScreen<T>());

    public BaseScreen HideAllAndShow(BaseScreen screen)
    {
        HideAll();
        return ShowInTheEnd(screen);
    }

    public void HideOverlay()
    {
        // A fade still running would otherwise go on changing the alpha set below.
        overlay.Node.KillTweens();
        (overlay.Alpha, overlay.Interactable, overlay.BlocksInput) = (0, false, false);
    }

    public void FadeOverlay(bool shown, float duration)
    {
        overlay.Node.KillTweens();
        // Input switches at once, while the alpha takes the whole duration.
        overlay.Interactable = overlay.BlocksInput = shown;
        overlay.Fade(shown ? 1 : 0, duration);
    }

    /// <summary>
    /// More than a getter: it publishes the count to ActiveWindows and hides the overlay at zero.
    /// The overlay is a sibling of this node, so it is not counted.
    /// </summary>
    public int GetActiveWindows()
    {
        var count = Node.Children.Count(child => child.ActiveInHierarchy);
        ActiveWindows.OnNext(count);
        if (count == 0)
            HideOverlay();
        return count;
    }

    public void HandleBaseScreenOnHide(BaseScreen screen)
    {
        GetActiveWindows();
        // Kill subscribes anew each time, so the handler removes itself after one hide.
        screen.onHide -= HandleBaseScreenOnHide;
    }

    public void HandleBackKey()
    {
        if (screenQueueDirty || Current is not { IsTransitioning: false })
            return;
        // A trigger that is found takes the key even if its handler is disabled; OnBackKey is then
        // not called.
        if (Navigator.IsShown && SelectionOn(Current)?.GetInParents<CancelTrigger>() is { } trigger)
            trigger.OnCancel();
        else
            Current.OnBackKey();
    }

    /// <summary>Stable, by rising priority.</summary>
    public static void InsertionSort(IList<BaseScreen> list)
    {
        ArgumentNullException.ThrowIfNull(list);
        for (var i = 1; i < list.Count; i++)
        for (var j = i; j > 0 && CompareBaseScreens(list[j - 1], list[j]) > 0; j--)
            (list[j - 1], list[j]) = (list[j], list[j - 1]);
    }

    public static int CompareBaseScreens(BaseScreen? x, BaseScreen? y) => x == null || y == null ? 1 : x.CompareTo(y);

    /// <summary>A dark veil over the whole window that stops taps.</summary>
    internal static Node Backdrop() => Ui.Box(Color.Hex(0x120C08, 0.62f)).Named("Backdrop").BlocksInput().SpanWindow();

    protected override void OnAttached()
    {
        ServiceLocator.Register(this, overwrite: true);
        // Placed beside this node, at the back, so that it lies behind the screens. The backdrop
        // blocks input when built, hence HideOverlay right after.
        overlay = Node.Parent!.AddChild(Backdrop()).Add<Panel>();
        overlay.Node.MoveToBack();
        HideOverlay();
    }

    protected override void OnCreated() => ShowDefault(force: false);

    /// <summary>
    /// Requests made while disabled stay noted and are applied once this runs again.
    /// </summary>
    protected override void OnEnabled() => StartRoutine(Process());

    protected override void OnDisabled() => StopAllRoutines();

    private static string? NameOf(Type type) => type.GetCustomAttribute<NamedScreenAttribute>()?.Name;

    private BaseScreen Find(string screenName, string operation) =>
        screensList.TryGetValue(screenName, out var screen)
            ? screen
            : screensList[screenName] = Create(screenName, operation, isCopy: false);

    private BaseScreen Create(string screenName, string operation, bool isCopy)
    {
        if (!ScreenTypes.TryGetValue(screenName, out var type))
            throw new KeyNotFoundException(
                $"ScreenManager: {operation} failed. Screen with name '{screenName}' does not exist."
            );
        // The class needs a public parameterless constructor. Initialize comes before AddChild, so
        // the screen knows its manager when it joins the tree.
        var screen = new Node(screenName).Add((BaseScreen)Activator.CreateInstance(type)!);
        screen.Initialize(this, isCopy);
        return Node.AddChild(screen);
    }

    private BaseScreen ShowInTheEnd(BaseScreen screen)
    {
        (screenToShowInTheEnd, screenQueueDirty) = (screen, true);
        // Reopening the screen about to close cancels the kill. With [A, B] and B current,
        // HideAndShow(B) leaves [A]; the pass appends B again, and B is resumed.
        if (screenToKill == screen)
        {
            screenToKill = null;
            screenQueue.Remove(screen);
        }
        return screen;
    }

    private IEnumerator Process()
    {
        while (true)
        {
            if (screenQueueDirty)
                Stage.Guard(ApplyQueue);
            KeepSelection();
            yield return PassInterval;
        }
    }

    // The queue counts as clean from the start, so that a screen can open another as it shows or hides.
    private void ApplyQueue()
    {
        screenQueueDirty = false;
        var (killed, last) = (screenToKill, screenToShowInTheEnd);
        screenToKill = screenToShowInTheEnd = null;
        if (killed != null && killed == Current)
            Kill(killed);
        if (last != null)
        {
            // Appended without sorting, so it comes out on top whatever its priority.
            screenQueue.Add(last);
            last.ComeForward();
        }

        var target = screenQueue.LastOrDefault() ?? defaultScreen;
        if (target != Current)
            SwitchTo(target);
        else
            Resume(target);
    }

    private void Kill(BaseScreen screen)
    {
        onScreenHide.Fire(screen);
        // Only the last entry goes; an earlier one can bring the screen back. After HideAll the
        // queue is empty and the index is -1.
        if (screenQueue.LastIndexOf(screen) is >= 0 and var index)
            screenQueue.RemoveAt(index);
        screen.selectedObject = lastSelection = null;
        screenToKeepOnTop = screen.keepOnTopWhenHiding ? screen : null;
        // With Current null, SwitchTo does not deactivate this screen a second time.
        Current = null;
        // Subscribed before OnDeactivated, so that even an immediate hide is heard.
        screen.onHide += HandleBaseScreenOnHide;
        screen.OnDeactivated(hide: true, destroy: true);
    }

    private void SwitchTo(BaseScreen? target)
    {
        if (target is { IsTransitioning: true })
        {
            // The target is still animating, so the switch is tried again on the next pass.
            screenQueueDirty = true;
            return;
        }
        var previous = Current;
        previous?.selectedObject = SelectionOn(previous) ?? lastSelection;
        // Set before the signal and OnActivated, so that their handlers already see the new
        // screen.
        Current = target;
        if (target != null)
        {
            onScreenShow.Fire(target);
            target.OnActivated();
        }
        previous?.OnDeactivated(hide: target?.hideCurrent ?? true, destroy: false);
        // Under a popup that has closed in the same pass, the page that it lay on still shows.
        if (target is { hideCurrent: true } && screenQueue is [.., var below, _] && below != target)
            below.OnDeactivated(hide: true, destroy: false);
        // Lets the closing screen play its exit above the one that replaces it.
        if (screenToKeepOnTop is { IsActiveAndEnabled: true })
            screenToKeepOnTop.Node.MoveToFront();
        (screenToKeepOnTop, lastSelection) = (null, null);
    }

    // A screen that stays current after "hide all and show" needs its overlay back.
    private void Resume(BaseScreen? screen)
    {
        if (screen == null)
            return;
        screen.OnActivated();
        // Alpha 0 means the screen has stepped aside, and the overlay stays away with it.
        if (screen.layerPriority != LayerPriority.Popup && screen.canvasGroup.Alpha > 0)
            FadeOverlay(shown: true, 0);
    }
}
