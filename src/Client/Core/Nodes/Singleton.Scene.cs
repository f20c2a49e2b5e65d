/// <summary>A manager with one shared instance that lives and dies with its scene. Derive from <c>global::Singleton</c>.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>
{
    private static T? _instance;

    /// <summary>Null when the scene has none: ask <see cref="HasInstance"/> if it may be absent.</summary>
    public static T Instance => _instance.IsAlive() ? _instance : (_instance = Stage.Find<T>())!;

    public static bool HasInstance => Instance != null;

    protected override void OnCreated()
    {
        if (!_instance.IsAlive())
            _instance = (T)this;
        else if (_instance != this)
            Node.DestroyNow();
    }

    protected override void OnDestroyed() => _instance = null;
}
