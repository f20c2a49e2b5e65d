namespace Zund.Engine;

/// <summary>
/// Keeps a press from what has only just come under the pointer: the player aimed at what was there before, or is still
/// clicking on it. What he clicked last in that place takes his next press at once.
/// </summary>
internal sealed class PressGuard
{
    /// <summary>Nobody sees something and presses on it sooner.</summary>
    private const float Moment = 0.35f;

    /// <summary>A row of quick clicks goes on for longer after what it was for has gone.</summary>
    private const float Impatience = Glances.Memory;
    private const float DoubleClickTime = 0.5f;

    /// <summary>Who clicks again sooner still means what his first click was for.</summary>
    private const float Breath = 0.75f;

    /// <summary>An order moves or closes what it was given on, and who clicks on for an answer would pay for the next thing.</summary>
    private const float Doubt = 2.5f;

    private readonly Glances _glances = new();
    private Vector2 _rest;
    private Aim? _under;
    private double _cameAt = double.NegativeInfinity;
    private Aim? _pressed;
    private double _pressedAt = double.NegativeInfinity;
    private double _rowBeganAt;
    private double _spentAt = double.NegativeInfinity;

    /// <summary>What is under the pointer has only just come after an order in the same place.</summary>
    private bool IsDoubtful => _cameAt - _spentAt is > 0 and < Doubt && Clock.PreciseRealTime - _cameAt < Doubt;

    /// <summary>Call it in every frame with the widget under the pointer.</summary>
    public void Watch(Node? over)
    {
        _glances.Take();
        if (!IsNear(_rest))
            (_rest, _under, _cameAt) = (Pointer.Position, null, double.NegativeInfinity);
        if (AimAt(over) is not { } aim)
            return;
        if (_under is { } before && aim.Replaces(before) && !aim.PassesFor(before) && !IsScrolled(aim, before))
            _cameAt = Clock.PreciseRealTime;
        _under = aim;
    }

    /// <summary>Whether the press that has just begun is meant for that widget.</summary>
    public bool Admits(Node? over)
    {
        var isSamePlace = IsNear(Pointer.PressPosition);
        var pause = isSamePlace ? Clock.PreciseRealTime - _pressedAt : double.PositiveInfinity;
        _pressedAt = Clock.PreciseRealTime;
        if (pause >= Breath)
            _rowBeganAt = _pressedAt;
        if (!isSamePlace)
            _spentAt = double.NegativeInfinity;
        if (AimAt(over) is not { } aim)
            return true;
        var isRepeated = isSamePlace && _pressed is { } before && !aim.Replaces(before);
        if (!isRepeated && !HasBeenThere(aim, Pointer.Position, pause < DoubleClickTime ? Impatience : Moment))
            return false;
        _pressed = aim;
        if (Spends(aim))
            _spentAt = _pressedAt;
        return true;
    }

    /// <summary>Whether a press there would count, had the pointer come from elsewhere.</summary>
    public bool IsSettled(Vector2 point) =>
        AimAt(HitTest.At(point)) is not { } aim || _glances.Showed(aim, point, Moment) || IsScrolled(aim, aim);

    private static bool IsNear(Vector2 point) => Vector2.Distance(Pointer.Position, point) <= Pointer.DragThreshold;

    /// <summary>Null for a blank part of a page, where a press does nothing.</summary>
    private static Aim? AimAt(Node? over)
    {
        var receiver = HitTest.Receiver(over);
        return over != null && receiver?.ExistingWidget?.Controls is not [not ScrollView, ..] ? null : Aim.At(receiver);
    }

    private static bool Spends(Aim aim) => aim.Node?.ExistingWidget?.Controls is [Button { Spends: true }, ..];

    /// <summary>Whether the player himself has brought it there.</summary>
    private static bool IsScrolled(Aim aim, Aim before) => IsScrolled(aim.Node) || IsScrolled(before.Node);

    private static bool IsScrolled(Node? node)
    {
        for (
            var view = node?.GetInParents<ScrollView>();
            view != null;
            view = view.Node.Parent?.GetInParents<ScrollView>()
        )
            if (Clock.PreciseRealTime - view.SteeredAt < Moment)
                return true;
        return false;
    }

    private bool HasBeenThere(Aim aim, Vector2 point, float time) =>
        Clock.PreciseRealTime - _cameAt >= time
        && !(Spends(aim) && (_cameAt > _rowBeganAt || IsDoubtful))
        && (aim.Node == null || _glances.Showed(aim, point, time) || IsScrolled(aim.Node));
}
