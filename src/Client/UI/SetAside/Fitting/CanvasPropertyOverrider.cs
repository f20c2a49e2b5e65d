/*
 * Sorts a canvas node relative to its root's order, after confining it to bounds if it is a safe
 * canvas.
 */
namespace tovo.UI;

public sealed class CanvasPropertyOverrider : Component
{
    public bool isSafeCanvas { get; init; } = true;
    public int additionalSortingOrder { get; init; }

    public void UpdateCanvasProperty(int rootSortingOrder)
    {
        if (isSafeCanvas)
            SetCanvasBounds.Confine(Node);
        Node.SortAt(rootSortingOrder + additionalSortingOrder);
    }
}
