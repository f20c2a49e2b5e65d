namespace tovo.UI;

/// <summary>Puts a scroll view, its node's own by default, back to its start whenever it is shown.</summary>
public sealed class ResetScrollViewOnEnable : Component
{
    public ScrollView? scrollView { get; init; }

    protected override void OnEnabled() => (scrollView ?? Get<ScrollView>())?.ScrollToStart();
}
