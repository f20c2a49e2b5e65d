/*
 * Acts only when Localization.IsRightToLeft holds. On creation it moves a label to the chosen side
 * and flips, re-anchors or hides a picture; each enabling then makes the scale of a label's node
 * positive again. The init properties choose which of these steps apply.
 */
namespace tovo.UI;

/// <summary>In a right-to-left language, where the whole screen is mirrored, puts one widget right again.</summary>
public sealed class ArabicHelper : Component
{
    public enum Options
    {
        None,
        ShouldChangePivot,
        ShouldChangeAlignment,
    }

    public enum Direction
    {
        NotSet,
        Left,
        Center,
        Right,
    }

    public bool shouldHideSprite { get; init; }

    /// <summary>Takes a mirroring off the label's own node.</summary>
    public bool shouldFixRTL { get; init; }

    /// <summary>Ties the picture to the opposite sides of its parent instead of mirroring it.</summary>
    public bool shouldSwitchAnchors { get; init; }
    public int leftAnchor { get; init; } = -34;
    public int rightAnchor { get; init; } = 61;
    public Options options { get; init; }
    public Direction direction { get; init; }

    protected override void OnCreated()
    {
        if (!Localization.IsRightToLeft)
            return;
        // The two enums must keep the same order from Left on, since the side is found by
        // counting: Right is two past Left, so it becomes Align.Left + 2.
        if (Get<Label>() is { } label && direction != Direction.NotSet)
            MoveToSide(label, Align.Left + (direction - Direction.Left));
        if (Get<Image>() != null)
            FixPicture();
    }

    protected override void OnEnabled()
    {
        // Taking the absolute value can be repeated without harm: a scale of -1 becomes 1, and the
        // next enabling leaves it at 1.
        if (shouldFixRTL && Localization.IsRightToLeft && Get<Label>() != null)
            Node.LocalScale = Vector3.Abs(Node.LocalScale);
    }

    private void MoveToSide(Label label, Align side)
    {
        // With None the label stays as it is, even if a direction is set.
        if (options == Options.ShouldChangeAlignment)
            label.TextAlign(side);
        else if (options == Options.ShouldChangePivot)
            label.Pivot(side);
    }

    private void FixPicture()
    {
        // A node without a parent is flipped, even when shouldSwitchAnchors is set.
        if (shouldSwitchAnchors && Node.Parent is { } parent)
        {
            var anchors = Node.GetOrAdd<EdgeAnchors>();
            // An edge that already has a target keeps it; only the side and the offset are
            // replaced.
            anchors.Left = new EdgeAnchor(anchors.Left?.Target ?? parent, 1, leftAnchor);
            anchors.Right = new EdgeAnchor(anchors.Right?.Target ?? parent, 0, rightAnchor);
        }
        else
            Node.FlipX();
        if (shouldHideSprite)
            SetActive(false);
    }
}
