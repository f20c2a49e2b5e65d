/*
 * Compares the safe area on each update and anchors the node anew only when it has changed.
 */
namespace tovo.UI;

/// <summary>Keeps its widget within the screen's safe area.</summary>
public sealed class SetCanvasBounds : Component
{
    private Rect _lastSafeArea;

    /// <summary>
    /// Anchors are fractions of the screen: on 1000 by 2000, a safe area from (0, 100) to (1000,
    /// 1900) gives (0, 0.05) and (1, 0.95).
    /// </summary>
    public static void Confine(Node node) =>
        node.Anchor(Screen.SafeArea.Min / Screen.Size, Screen.SafeArea.Max / Screen.Size);

    protected override void OnAttached() => Follow();

    protected override void OnUpdate() => Follow();

    private void Follow()
    {
        if (_lastSafeArea == Screen.SafeArea)
            return;
        _lastSafeArea = Screen.SafeArea;
        Confine(Node);
    }
}
