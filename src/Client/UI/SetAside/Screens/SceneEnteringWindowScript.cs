namespace tovo.UI;

/// <summary>A curtain that covers the screen for a change of scene, and then lifts and closes by itself.</summary>
public sealed class SceneEnteringWindowScript : WindowScript
{
    private const float FadeTime = 0.4f;

    /// <summary>Raised while nothing of the scene shows.</summary>
    public event Action? OnIntermediate;

    public override void Open() =>
        Tween
            .Sequence()
            .Append(Node.Opacity(0).Fade(1, FadeTime).OnComplete(() => OnIntermediate?.Invoke()))
            .Append(Node.Fade(0, FadeTime))
            .SetTarget(Node)
            .OnComplete(() => UIManager.Instance.CloseWindow(this));

    protected override Node Build() => Ui.Box(Palette.Outline).BlocksInput();
}
