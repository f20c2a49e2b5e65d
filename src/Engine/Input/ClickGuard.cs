namespace Zund.Engine;

/// <summary>Lets every click count, but for those that were meant for something else and would cost the player something.</summary>
internal sealed class ClickGuard
{
    /// <summary>Nobody sees something and clicks on it sooner.</summary>
    private const float Reaction = 0.3f;
    private const float DoubleClick = 0.33f;

    /// <summary>Nobody decides on something else sooner after a click.</summary>
    private const float Thought = 0.5f;

    /// <summary>Clicks in one place are a row for as long as none comes later.</summary>
    private const float Pause = 1.2f;

    private static readonly Vector2 Nowhere = new(float.PositiveInfinity);

    private Vector2 _spot;
    private Aim _under;
    private double _cameAt = double.NegativeInfinity;
    private Vector2 _place = Nowhere;
    private double _lastAt = double.NegativeInfinity;
    private Aim? _counted;
    private double _countedAt = double.NegativeInfinity;
    private Aim? _paid;

    /// <summary>
    /// Call it in every frame. It looks where the pointer was a frame ago, as a question may come while that is on its way.
    /// </summary>
    public void Watch(Node? over)
    {
        var under = Aim.At(_spot == Pointer.Position ? over : HitTest.At(_spot));
        if (!under.IsSame(_under))
        {
            if (IsScrolled(under.Node))
                _place = Nowhere;
            else
                _cameAt = Clock.PreciseRealTime;
        }
        (_spot, _under) = (Pointer.Position, Aim.At(over));
    }

    /// <summary>Whether the click that has just begun counts.</summary>
    public bool Admits(Node? over)
    {
        var now = Clock.PreciseRealTime;
        if (Vector2.Distance(Pointer.Position, _place) > Pointer.DragThreshold)
        {
            (_place, _counted, _paid) = (Pointer.Position, null, null);
            _lastAt = _countedAt = double.NegativeInfinity;
        }
        var pause = now - _lastAt;
        _lastAt = now;
        if (pause >= Pause)
            _paid = null;
        if (IsBlank(over))
            return true;
        var aim = Aim.At(over);
        if (
            !(aim.IsSame(_counted) || (aim.Stake == Stake.None ? now - _countedAt >= DoubleClick : IsMeant(aim, pause)))
        )
            return false;
        (_counted, _countedAt) = (aim, now);
        if (aim.Stake == Stake.Payment)
            _paid = aim;
        return true;
    }

    /// <summary>Whether what costs something is still what it was when the click began: a reply may have come meanwhile.</summary>
    public bool Keeps(Node? over) => Aim.At(over) is var aim && (aim.Stake == Stake.None || aim.IsSame(_counted));

    private bool IsMeant(Aim aim, double pause) =>
        pause >= Thought
        && Clock.PreciseRealTime - _cameAt >= Reaction
        && (aim.Stake != Stake.Payment || _paid == null || aim.IsSame(_paid));

    /// <summary>Where a click does nothing, as on a page's background or the cover during a request.</summary>
    private static bool IsBlank(Node? over) =>
        over != null && HitTest.Receiver(over)?.ExistingWidget?.Controls is not [not ScrollView, ..];

    /// <summary>Whether the player himself has brought it there.</summary>
    private static bool IsScrolled(Node? node) =>
        node?.GetInParents<ScrollView>() is { } view
        && (Clock.PreciseRealTime - view.SteeredAt < Reaction || IsScrolled(view.Node.Parent));
}
