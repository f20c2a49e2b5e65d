/*
 * Sets a node's opacity to val, or does nothing without a node.
 */
namespace tovo.Tutorial;

public sealed class NGUISetAlpha : InstantAction
{
    public Node? rect { get; init; }
    public float val { get; init; }

    protected override void Apply() => rect?.Opacity(val);
}
