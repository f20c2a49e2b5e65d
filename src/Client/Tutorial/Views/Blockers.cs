/*
 * Leaves one node open to presses by laying four boxes around it. The boxes are made on attaching,
 * and Surround then moves their inner edges to the node.
 */
namespace tovo.Tutorial;

/// <summary>Four boxes that swallow every press on the screen but those on one node.</summary>
public sealed class Blockers : Component
{
    private EdgeAnchors left = null!;
    private EdgeAnchors right = null!;
    private EdgeAnchors bottom = null!;
    private EdgeAnchors top = null!;

    /// <summary>
    /// Only the inner edges change, so it can be called again for another node. With an entry from
    /// 300 to 500 across a width of 1000, left covers 0 to 300 and right 500 to 1000.
    /// </summary>
    public void Surround(Node entry)
    {
        (left.Right, right.Left) = (new(entry, 0), new(entry, 1));
        (bottom.Top, top.Bottom) = (new(entry, 0), new(entry, 1));
        foreach (var box in (ReadOnlySpan<EdgeAnchors>)[left, right, bottom, top])
            box.Follow();
    }

    protected override void OnAttached() =>
        (left, right, bottom, top) = (Box("Left"), Box("Right"), Box("Bottom"), Box("Top"));

    /// <summary>
    /// Each box starts out spanning the whole node, so before Surround everything is covered.
    /// </summary>
    private EdgeAnchors Box(string side) =>
        new Node($"{side} Blocker", Node)
            .Anchor(Align.Center)
            .BlocksInput()
            .Add(
                new EdgeAnchors
                {
                    Left = new(Node, 0),
                    Right = new(Node, 1),
                    Bottom = new(Node, 0),
                    Top = new(Node, 1),
                }
            );
}
