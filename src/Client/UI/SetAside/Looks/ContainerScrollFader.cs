namespace tovo.UI;

/// <summary>Fades its node in as a scroll view passes through a band of positions.</summary>
public sealed class ContainerScrollFader(ScrollView scrollView) : Component
{
    public int yStartFade { get; init; }
    public int yStopFade { get; init; } = 71;
    public float startAlphaValue { get; init; }
    public float stopAlphaValue { get; init; } = 1;

    protected override void OnUpdate()
    {
        var y = scrollView.Position.Y;
        Node.GetOrAdd<Panel>().Alpha =
            y < yStartFade ? startAlphaValue
            : y > yStopFade ? stopAlphaValue
            : (y - yStartFade) / Math.Max(1, yStopFade - yStartFade);
    }
}
