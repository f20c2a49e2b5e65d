/*
 * Creates a node's box on first use; a change of children invalidates a box that exists but does
 * not create one.
 */
namespace Zund.Engine;

public sealed partial class Node : IHasNode
{
    /// <summary>The node's box on a canvas.</summary>
    public Widget Widget => ExistingWidget ??= new Widget(this);

    internal Widget? ExistingWidget { get; private set; }

    Node IHasNode.Node => this;

    partial void OnChildrenChanged()
    {
        ExistingWidget?.Invalidate();
        Canvas.TreeChanged();
    }
}
