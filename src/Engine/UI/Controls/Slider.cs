namespace Zund.Engine;

/// <summary>Picks a number by dragging. It reports changes made by code too, and its value once when it starts.</summary>
public class Slider : Control
{
    /// <summary>The share of the track that an arrow key moves it by, if its step is less.</summary>
    private const float ArrowShare = 0.05f;

    private float _value;
    private bool _isAll;

    public Listeners<float> Changed { get; } = new();

    /// <summary>The player let go.</summary>
    public Listeners Released { get; } = new();

    public float Min
    {
        get;
        set
        {
            field = value;
            Value = _value;
        }
    }

    public float Max
    {
        get;
        set
        {
            field = value;
            Value = _value;
        }
    } = 1;

    /// <summary>Values snap to multiples of this above the minimum: 1 for whole numbers, 0 for any.</summary>
    public float Step { get; set; }

    public float Value
    {
        get => _value;
        set => Set(value, notify: true);
    }

    /// <summary>The value from 0 at the minimum to 1 at the maximum.</summary>
    public float Fraction
    {
        get => Max > Min ? (_value - Min) / (Max - Min) : 0;
        set => Value = float.Lerp(Min, Max, value);
    }

    /// <summary>Filled up to the value.</summary>
    public Image? Bar { get; set; }

    /// <summary>Travels along its parent's width.</summary>
    public Node? Thumb { get; set; }

    /// <summary>True while it reports a change that the player made.</summary>
    public bool IsSteered { get; private set; }

    public override bool IsSelectable => true;

    public override bool OnArrow(Vector2 direction)
    {
        if (direction.X == 0)
            return false;
        var share = Math.Max(ArrowShare, Max > Min ? Step / (Max - Min) : 0);
        Steer(Fraction + share * (Screen.Mirrored ? -direction.X : direction.X));
        Report(Released.Invoke);
        return true;
    }

    public void SetSilently(float value) => Set(value, notify: false);

    /// <summary>
    /// There is more or less to choose from. Who has moved the slider to its end has chosen all, and any other choice stays if it can.
    /// </summary>
    public void SetMaxSilently(float max)
    {
        var isAll = _isAll;
        SetSilently(Math.Min(_value, max));
        Max = max;
        if (isAll)
            SetSilently(max);
        _isAll = isAll;
    }

    public override void OnPointerDown(PointerEvent pointer) => OnDrag(pointer);

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (!pointer.IsDragging)
            Report(Released.Invoke);
    }

    public override bool TakesDrag(PointerEvent pointer) => true;

    public override void OnDrag(PointerEvent pointer)
    {
        var track = (Thumb?.Parent ?? Node).Widget;
        Steer((track.ToLocal(pointer.Position).X - track.Rect.X) / Math.Max(1, track.Width));
    }

    public override void OnEndDrag(PointerEvent pointer) => Report(Released.Invoke);

    protected override void OnStarted()
    {
        Show();
        Report(Changed, Value);
    }

    protected override void OnInteractableChanged() =>
        Widget.Look = Interactable ? ControlState.Normal : ControlState.Disabled;

    private void Steer(float fraction)
    {
        IsSteered = true;
        Fraction = fraction;
        IsSteered = false;
    }

    private void Set(float value, bool notify)
    {
        if (float.IsNaN(value))
            value = Min;
        if (Step > 0)
            value = Min + MathF.Round((value - Min) / Step) * Step;
        value = Math.Max(Min, Math.Min(value, Max));
        var changed = value != _value;
        _value = value;
        if (changed)
            _isAll = IsSteered && value >= Max;
        Show();
        if (changed && notify)
            Report(Changed, value);
    }

    private void Show()
    {
        Bar?.FillAmount = Fraction;
        if (Thumb != null)
            Thumb.Widget.AnchorMin = Thumb.Widget.AnchorMax = new Vector2(Fraction, 0.5f);
    }
}
