namespace Zund.Engine;

/// <summary>A scene on its way in. A routine can yield it to wait until it is active.</summary>
public sealed class SceneLoad(string name, Action<Node> build, bool additive) : IAwaitable
{
    /// <summary>Where <see cref="Progress"/> stays while a built scene is held.</summary>
    public const float HeldProgress = 0.9f;

    public Node Scene { get; } = new(name);
    public bool AllowActivation { get; set; } = true;
    public bool IsDone { get; internal set; }
    public float Progress =>
        IsDone ? 1
        : IsBuilt ? HeldProgress
        : 0;

    internal bool IsAdditive => additive;
    internal bool IsBuilt { get; private set; }

    internal void Build()
    {
        IsBuilt = true;
        build(Scene);
    }
}
