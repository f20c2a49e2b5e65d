namespace tovo;

/// <summary>
/// A manager with one shared instance that outlives scene changes. Inside the game's namespaces this is the bare
/// <c>Singleton</c>; the kind that lives with its scene is <see cref="global::Singleton{T}"/>.
/// </summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>
{
    private static T? instance;

    /// <summary>Null, with an error logged, when the scene has none: ask <see cref="HasInstance"/> if it may be absent.</summary>
    public static T Instance
    {
        get
        {
            if (!HasInstance && (instance = Stage.Find<T>()) == null)
                Log.Error("An instance of {Type:l} is needed in the scene, but there is none.", typeof(T).Name);
            return instance!;
        }
    }

    public static bool HasInstance => instance.IsAlive();

    public bool dontDestroyOnLoad { get; set; } = true;

    protected override void OnCreated()
    {
        if (HasInstance && instance != this)
        {
            Node.Destroy();
            return;
        }
        instance = (T)this;
        // A manager deeper in a scene's tree keeps its place there, since layout and drawing depend on it.
        if (dontDestroyOnLoad && Node.Parent?.Parent == Stage.Root && Node.Parent != Stage.Persistent)
            MainThread.Post(() => Node.SetParent(Stage.Persistent));
    }
}
