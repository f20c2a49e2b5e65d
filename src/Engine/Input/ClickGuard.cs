namespace Zund.Engine;

/// <summary>Lets every click count, but for those that were meant for something else and would cost the player something.</summary>
internal sealed class ClickGuard
{
    /// <summary>Nobody sees something and clicks on it sooner.</summary>
    internal const float Reaction = 0.3f;
    private const float DoubleClick = 0.33f;

    /// <summary>Nobody decides on something else sooner after a click.</summary>
    internal const float Thought = 0.5f;

    /// <summary>Clicks in one place are a row for as long as none comes later.</summary>
    private const float Pause = 1.2f;

    private static readonly Vector2 Nowhere = new(float.PositiveInfinity);

    private Vector2 _spot;
    private Aim _under;
    private double _cameAt = double.NegativeInfinity;
    private Vector2 _place = Nowhere;
    private double _lastAt;
    private double _countedAt;

    /// <summary>What the clicks in this place are for: what the last one worked, or the first was made on.</summary>
    private Aim _meant;
    private Aim? _paid;

    /// <summary>
    /// Call it in every frame. It looks where the pointer was a frame ago, as a question may come while that is on its way,
    /// and beneath the cover during a request.
    /// </summary>
    public void Watch()
    {
        var over = Aim.At(HitTest.At(Pointer.Position, pastWaiting: true));
        var under = _spot == Pointer.Position ? over : Aim.At(HitTest.At(_spot, pastWaiting: true));
        if (!under.IsSame(_under))
        {
            if (IsScrolled(under.Node))
                _place = Nowhere;
            else
                _cameAt = Clock.RealTime;
        }
        (_spot, _under) = (Pointer.Position, over);
    }

    /// <summary>Whether the click that has just begun counts.</summary>
    public bool Admits(Node? over)
    {
        var now = Clock.RealTime;
        if (Vector2.Distance(Pointer.Position, _place) > Pointer.DragThreshold)
            (_place, _lastAt, _countedAt) = (Pointer.Position, double.NegativeInfinity, double.NegativeInfinity);
        var pause = now - _lastAt;
        _lastAt = now;
        if (pause >= Pause)
            (_meant, _paid) = (_under, null);
        if (IsBlank(over))
            return true;
        if (
            Pointer.IsSurprised
            || !(_under.Stake == Stake.None ? _under.IsSame(_meant) || now - _countedAt >= DoubleClick : IsMeant(pause))
        )
        {
            // Whoever clicks too soon has not seen it yet, so the second half of his double click is not meant for it either.
            _cameAt = now;
            // Whoever goes on means it, though; but a question may stay unread for longer.
            if (_under.Stake == Stake.Payment)
                _meant = _under;
            return false;
        }
        (_meant, _countedAt) = (_under, now);
        if (_under.Stake == Stake.Payment)
            _paid = _under;
        return true;
    }

    /// <summary>Whether what costs something is still what it was when the click began: a reply may have come meanwhile.</summary>
    public bool Keeps => _under.Stake == Stake.None || _under.IsSame(_meant);

    private bool IsMeant(double pause) =>
        Clock.RealTime - _cameAt >= Reaction
        && (pause >= Thought || _under.IsSame(_meant))
        && (_under.Stake != Stake.Payment || _paid == null || _under.IsSame(_paid));

    /// <summary>Where a click does nothing, as on a page's background or the cover during a request.</summary>
    private static bool IsBlank(Node? over) =>
        over != null && HitTest.Receiver(over)?.ExistingWidget?.Controls is not [not ScrollView, ..];

    /// <summary>Whether the player himself has brought it there.</summary>
    private static bool IsScrolled(Node? node) =>
        node?.GetInParents<ScrollView>() is { } view
        && (Clock.RealTime - view.SteeredAt < Reaction || IsScrolled(view.Node.Parent));
}
