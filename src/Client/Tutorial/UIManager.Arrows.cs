/*
 * Keeps at most one guide arrow on screen: a new one is placed after a short delay and the earlier
 * one is destroyed first.
 */
namespace tovo.UI;

public partial class UIManager
{
    private const float GuideArrowDelay = 0.2f;

    private Node? _activeGuideArrow;

    /// <summary>Points at a control, in place of whatever was pointed at before.</summary>
    public void AddGuideArrow(Node target) =>
        Invoke(
            () =>
            {
                DestroyActiveGuideArrow();
                // Checked after the delay, so a target that has gone or been hidden meanwhile gets
                // no arrow.
                if (target.IsAlive() && target.ActiveInHierarchy)
                    _activeGuideArrow = Node.With<GuideArrow>("Guide Arrow").Anchor(Align.Top, 0, 110).In(target);
            },
            GuideArrowDelay
        );

    public void DestroyActiveGuideArrow()
    {
        if (_activeGuideArrow.IsAlive())
            _activeGuideArrow.Destroy();
    }
}
