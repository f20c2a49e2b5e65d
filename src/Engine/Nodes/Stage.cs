using R3;

namespace Zund.Engine;

/// <summary>The scene tree's root and the frame loop. The host calls <see cref="Reset"/> once, then <see cref="Frame"/>.</summary>
public static partial class Stage
{
    private static readonly UpdateList Updates = new(Hook.Update, "OnUpdate");
    private static readonly UpdateList LateUpdates = new(Hook.LateUpdate, "OnLateUpdate");
    private static readonly Queue<Component> Unstarted = [];
    private static readonly Queue<Node> Doomed = [];

    public static Node Root { get; private set; } = Node.CreateRoot();

    /// <summary>The parent of nodes that outlive scene changes.</summary>
    public static Node Persistent { get; private set; } = new("Persistent", Root);

    public static bool IsPaused { get; private set; }

    /// <summary>Set by <see cref="RequestQuit"/>; the host then calls <see cref="Quit"/> and closes.</summary>
    public static bool QuitRequested { get; private set; }

    /// <summary>Empties the stage and starts its clock, on the thread that will run the frames.</summary>
    public static void Reset(TimeProvider time)
    {
        Root.DestroyNow();
        Root = Node.CreateRoot();
        Persistent = new Node("Persistent", Root);
        IsPaused = QuitRequested = false;
        Unstarted.Clear();
        Doomed.Clear();
        Clock.Reset(time);
        MainThread.Reset();
        Tween.KillAll();
        Scenes.Reset();
        Pool.Reset();
        ObservableSystem.DefaultTimeProvider = MainThread.Time;
        ObservableSystem.DefaultFrameProvider = MainThread.Frames;
        ObservableSystem.RegisterUnhandledExceptionHandler(error => Log.Error(error, "A subscriber failed"));
        OnReset();
    }

    /// <summary>Runs one frame, all but drawing. Nothing runs while the app is paused.</summary>
    public static void Frame()
    {
        if (IsPaused)
            return;
        Clock.Tick();
        Scenes.Advance();
        StartPending();
        ProcessInput();
        MainThread.Drain();
        StartPending();
        Updates.Run();
        Timers.Run();
        RoutineRunner.Run(endOfFrame: false);
        Tween.Advance(Clock.Elapsed);
        StartPending();
        LateUpdates.Run();
        RoutineRunner.Run(endOfFrame: true);
        while (Doomed.TryDequeue(out var node))
            node.DestroyNow();
        FinishLayout();
        Preferences.Save();
    }

    public static void SetPaused(bool paused)
    {
        if (paused == IsPaused)
            return;
        IsPaused = paused;
        if (!paused)
            Clock.SkipGap();
        Broadcast(paused ? Hook.Paused : Hook.Resumed);
        Preferences.Save();
    }

    public static void RequestQuit() => QuitRequested = true;

    public static void Quit()
    {
        Broadcast(Hook.Quit);
        Root.DestroyNow();
        Preferences.Save();
        Preferences.Flush();
    }

    /// <summary>The first component of the type on an active node.</summary>
    public static T? Find<T>(bool includeInactive = false)
        where T : class => Root.GetInChildren<T>(includeInactive);

    /// <summary>The first active node of that name.</summary>
    public static Node? Find(string name) => Root.FindDeep(name, includeInactive: false);

    /// <summary>Runs a callback so that its failure is logged and goes no further.</summary>
    public static void Guard(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error(error, "A callback failed");
        }
    }

    internal static void Enter(Component component, bool started)
    {
        if (!started)
            Unstarted.Enqueue(component);
        Updates.Add(component);
        LateUpdates.Add(component);
    }

    internal static void Leave(Component component)
    {
        Updates.Remove(component);
        LateUpdates.Remove(component);
    }

    internal static void DestroyAtEndOfFrame(Node node) => Doomed.Enqueue(node);

    // The widget layer's share of the frame.
    static partial void OnReset();

    static partial void ProcessInput();

    static partial void FinishLayout();

    private static void StartPending()
    {
        while (Unstarted.TryDequeue(out var component))
            component.EnsureStarted();
    }

    private static void Broadcast(Hook hook)
    {
        foreach (var component in Root.GetAllInChildren<Component>().ToList())
            if (component.IsAlive())
                component.Run(hook);
    }
}
