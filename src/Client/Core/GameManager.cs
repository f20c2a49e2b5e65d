namespace tovo.Core;

/// <summary>
/// The main scene's hub, through which every area reaches the others. This file is its core; each area adds its own
/// fields and actions in its folder.
/// </summary>
public partial class GameManager : Component
{
    public const float refreshInterval = 1;

    private const string SnowKey = "isSnowFXOn";

    private static GameManager? m_Instance;

    private readonly MainThreadQueue TaskQueue = new();

    /// <summary>Null until the main scene is active: ask <see cref="HasInstance"/> in the start scene.</summary>
    public static GameManager Instance => m_Instance!;
    public static bool HasInstance => m_Instance.IsAlive();

    /// <summary>The app is quitting, so screens skip their clean-up.</summary>
    public static bool isShuttingDown { get; private set; }

    /// <summary>The player waits in the battle-royale queue.</summary>
    public static bool isArenaQueue { get; set; }

    public static int UnreadMessagesBeforeArena { get; set; }

    public static GameType gameType
    {
        get;
        set
        {
            field = value;
            if (value == GameType.BattleRoyale)
                RememberUnreadReports();
        }
    }

    public static ReactiveProperty<GameView> ActiveGameViewProperty { get; } = new(GameView.City);

    /// <summary>Whether the player is in the city and not on a map, whatever page lies over it.</summary>
    public static bool inCityView { get; set; } = true;

    public static bool IsSnowFXOn
    {
        get
        {
            if (!Preferences.Has(SnowKey))
                IsSnowFXOn = true;
            return Preferences.GetString(SnowKey) == bool.TrueString;
        }
        set
        {
            Preferences.SetString(SnowKey, value.ToString());
            Preferences.Save();
        }
    }

    public Game m_GameInstance => Game.Instance;
    public RequestManager m_RequestManager => RequestManager.Instance;

    /// <summary>The player's state is loaded: from the end of a log-in until the next one starts.</summary>
    public bool IsLoggedIn { get; private set; }

    public static Signal GameLoadingHasFinished { get; } = new();

    /// <summary>How often the player's state was dropped, by which a late answer knows that it is too late.</summary>
    internal int Resets { get; private set; }

    internal int WaitingTasks => TaskQueue.Count + Pushes.Count;

    public static void LogException(Exception ex)
    {
        Log.Error(ex, "{Message:l}", ex.Message);
        MetricsManager.RecordCustomException(ex);
    }

    /// <summary>Logs in anew. The loader is always shown, whatever <paramref name="blockUI"/> says.</summary>
    public partial void InitGame(LoginParams? loginParams = null, bool blockUI = true);

    private static partial void RememberUnreadReports();

    /// <summary>Hands work to the main thread, from any thread. One task runs each frame.</summary>
    public void ScheduleTask(Task newTask)
    {
        if (!TaskQueue.TryAdd(newTask))
            Log.Warning("The task queue is full: dropped {Task}", newTask.Method.Name);
    }

    // Taken before any hook of the scene runs, so that every screen finds it when it is created.
    protected override void OnAttached()
    {
        if (HasInstance)
            return;
        m_Instance = this;
        isShuttingDown = false;
    }

    protected override void OnQuit() => isShuttingDown = true;
}
