namespace tovo.UI;

/// <summary>On a scroll view: fades it in at its first showing, and holds it at its top until then.</summary>
public sealed class ListEntrance : Component
{
    private const float Delay = 0.5f;
    private const float FadeTime = 0.2f;

    protected override void OnAttached() => this.Opacity(0);

    protected override void OnStarted() => this.Fade(1, FadeTime).SetDelay(Delay).OnComplete(() => Enabled = false);

    protected override void OnUpdate() => Node.Require<ScrollView>().ScrollToStart();
}
