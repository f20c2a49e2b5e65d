namespace Zund.Engine;

/// <summary>Scenes are the root's children, each filled by a function. Loads finish in the order they were asked for.</summary>
public static class Scenes
{
    private static readonly Queue<SceneLoad> Loads = [];

    /// <summary>The scene last loaded in place of the others.</summary>
    public static Node? Current { get; private set; }

    /// <summary>Builds the scene on a later frame; unless it is added, its activation destroys the other scenes.</summary>
    public static SceneLoad Load(string name, Action<Node> build, bool additive = false)
    {
        var load = new SceneLoad(name, build, additive);
        Loads.Enqueue(load);
        return load;
    }

    internal static void Reset()
    {
        Loads.Clear();
        Current = null;
    }

    internal static void Advance()
    {
        if (Loads.Count == 0)
            return;
        if (Loads.FirstOrDefault(load => !load.IsBuilt) is { } unbuilt)
        {
            Stage.Guard(unbuilt.Build);
            return;
        }
        while (Loads.TryPeek(out var next) && next is { IsBuilt: true, AllowActivation: true })
            Activate(Loads.Dequeue());
    }

    private static void Activate(SceneLoad load)
    {
        if (!load.IsAdditive)
        {
            foreach (var scene in Stage.Root.Children.Where(child => child != Stage.Persistent).ToList())
                scene.DestroyNow();
            Current = load.Scene;
        }
        load.Scene.SetParent(Stage.Root);
        load.IsDone = true;
    }
}
