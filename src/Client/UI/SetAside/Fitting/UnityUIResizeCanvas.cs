namespace tovo.UI;

/// <summary>Makes a widget as large as the screen is in the units of the older windows, so that both kinds line up.</summary>
public sealed class UnityUIResizeCanvas(Canvas nguiRoot, Node canvasRect) : Component
{
    public void UpdateUnityCanvas() => StartRoutine(Resize());

    protected override void OnStarted() => UpdateUnityCanvas();

    private IEnumerator Resize()
    {
        yield return Wait.EndOfFrame;
        canvasRect.Widget.Size = Screen.Size / nguiRoot.Node.LocalScale.X;
    }
}
