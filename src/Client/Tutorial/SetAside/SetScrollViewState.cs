/*
 * Switches a scroll view on or off; a missing node or ScrollView is passed over.
 */
namespace tovo.Tutorial;

public sealed class SetScrollViewState : InstantAction
{
    public Func<Node?>? gameobj { get; init; }
    public bool isActive { get; init; }

    protected override void Apply() => gameobj?.Invoke()?.Get<ScrollView>()?.Enabled = isActive;
}
