/*
 * Sets a scroll view's snapping to isOn, and finishes even if there is none.
 */
namespace tovo.Tutorial;

public sealed class ActivateCenterOnChild : InstantAction
{
    public required Func<Node?> ScrollView { get; init; }
    public bool isOn { get; init; }

    protected override void Apply() => Resolve(ScrollView)?.Get<ScrollView>()?.SnapsToChildren = isOn;
}
