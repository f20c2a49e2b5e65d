namespace Zund.Engine;

/// <summary>
/// A window onto larger content, moved by dragging or the wheel, with inertia and springy ends. A drag across its
/// direction is left to an enclosing view.
/// </summary>
public class ScrollView : Control, ILayout
{
    private const float WheelStep = 170;
    private const float Friction = 3.5f;
    private const float Spring = 14;
    private const float RestSpeed = 12;
    private const float OverscrollResistance = 0.4f;

    private Rect _area;
    private Vector2 _contentSize;
    private Vector2 _position;
    private Vector2 _velocity;
    private Vector2 _dragged;
    private Vector2? _goal;
    private bool _isSteered;

    /// <summary>The content moved, for whatever reason.</summary>
    public event Action? Scrolled;

    /// <summary>The view has set out to centre this node, by <see cref="CenterOn"/> or by snapping.</summary>
    public event Action<Node>? Centered;

    public Listeners DragEnded { get; } = new();

    /// <summary>The child that scrolls: the first one.</summary>
    public Node Content => Node.Children[0];

    public bool Horizontal
    {
        get;
        set => ChangeLayout(ref field, value);
    }
    public bool Vertical
    {
        get;
        set => ChangeLayout(ref field, value);
    } = true;
    public bool IsDragging { get; private set; }

    /// <summary>When a drag ends, glides to centre the nearest child of the content: for pages and carousels.</summary>
    public bool SnapsToChildren { get; set; }

    /// <summary>How far the view is from the content's top left: x to the right, y downwards.</summary>
    public Vector2 Position
    {
        get => _position;
        set => ScrollTo(value);
    }

    /// <summary>The largest position: by how much the content exceeds the view.</summary>
    public Vector2 Range
    {
        get
        {
            Widget.LayOut();
            return Vector2.Max(Vector2.Zero, _contentSize - _area.Size);
        }
    }

    /// <summary>Along the scrolling direction, from 0 at the top or left to 1 at the end.</summary>
    public float Progress
    {
        get => Range[Axis] > 0 ? _position[Axis] / Range[Axis] : 0;
        set => ScrollTo(Range * value);
    }

    /// <summary>When the player last moved the content, which then goes on by itself for a while.</summary>
    internal double SteeredAt { get; private set; } = double.NegativeInfinity;

    private int Axis => Vertical ? 1 : 0;
    private Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    public void ScrollTo(Vector2 position, bool animate = false)
    {
        (_velocity, _isSteered) = (default, false);
        _goal = animate ? Clamp(position) : null;
        if (!animate)
            Move(Clamp(position));
    }

    public void ScrollToStart(bool animate = false) => ScrollTo(Vector2.Zero, animate);

    public void ScrollToEnd(bool animate = false) => ScrollTo(Range, animate);

    /// <summary>Brings a node of the content as near to the middle as the ends allow.</summary>
    public void CenterOn(Node target, bool animate = false)
    {
        ScrollTo(_position + FromCentre(target), animate);
        Centered?.Invoke(target);
    }

    public void StopMoving() => (_velocity, _goal) = (default, null);

    /// <summary>Moves as little as it takes to show a node of the content.</summary>
    public void Reveal(Node target, bool animate = false)
    {
        if (SnapsToChildren && Content.Children.FirstOrDefault(target.IsWithin) is { } page)
        {
            CenterOn(page, animate);
            return;
        }
        var slack = Vector2.Max(Vector2.Zero, (_area.Size - target.Widget.RectIn(Node).Size) / 2);
        var distance = FromCentre(target);
        var step = distance - Vector2.Clamp(distance, -slack, slack);
        if (step != Vector2.Zero)
            ScrollTo(_position + step, animate);
    }

    /// <summary>The content has grown before what is in sight: follows it, without disturbing a drag or a glide.</summary>
    public void Shift(Vector2 distance)
    {
        _position += distance * Axes;
        _goal += distance * Axes;
    }

    /// <summary>A finger put down stops the coasting.</summary>
    internal void Catch() => _velocity = default;

    public override bool TakesDrag(PointerEvent pointer)
    {
        var travel = Vector2.Abs(pointer.Position - pointer.PressPosition);
        var along = (Horizontal && travel.X >= travel.Y) || (Vertical && travel.Y >= travel.X);
        return along && Range != Vector2.Zero;
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        StopMoving();
        IsDragging = _isSteered = true;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        var moved = Widget.ToLocal(pointer.Position) - Widget.ToLocal(pointer.Position - pointer.Delta);
        var step = new Vector2(-moved.X, moved.Y) * Axes;
        _dragged += step;
        Move(_position + step * (Clamp(_position) == _position ? 1 : OverscrollResistance));
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        IsDragging = false;
        if (SnapsToChildren)
            SnapToChild(ahead: Vector2.Clamp(_velocity / Friction, -_area.Size / 2, _area.Size / 2), further: 0);
        _isSteered = true;
        Report(DragEnded.Invoke);
    }

    public override bool OnWheel(float notches)
    {
        if (
            Range == Vector2.Zero
            || (!Vertical && Node.Parent?.GetInParents<ScrollView>() is { Vertical: true, Range.Y: > 0 })
        )
            return false;
        var goal = _goal ?? _position;
        if (SnapsToChildren)
            SnapToChild(ahead: goal - _position, further: -Math.Sign(notches));
        else
            ScrollTo(goal - notches * WheelStep * (Vertical ? Vector2.UnitY : Vector2.UnitX), animate: true);
        _isSteered = true;
        return true;
    }

    float ILayout.NaturalWidth() => Content.Widget.NaturalWidth;

    float ILayout.HeightFor(float width) => Content.Widget.HeightFor(ContentWidth(width));

    void ILayout.Arrange(Rect area)
    {
        var width = ContentWidth(area.Width);
        _area = area;
        _contentSize = new Vector2(
            width,
            Vertical ? Math.Max(area.Height, Content.Widget.HeightFor(width)) : area.Height
        );
        if (!IsDragging && _velocity == Vector2.Zero)
            _position = Clamp(_position);
        PlaceContent();
    }

    protected override void OnLateUpdate()
    {
        var time = Clock.DeltaTime;
        if (time <= 0)
            return;
        if (IsDragging)
            _velocity = Vector2.Lerp(_velocity, _dragged / time, 0.6f);
        else if (_goal is { } goal)
            Glide(Clamp(goal), time);
        else if (_velocity != Vector2.Zero || _position != Vector2.Zero)
            Coast(time);
        _dragged = default;
    }

    protected override void OnDisabled()
    {
        IsDragging = false;
        _position = _goal ?? _position;
        StopMoving();
        Widget.Invalidate();
    }

    private float ContentWidth(float width) => Horizontal ? Math.Max(width, Content.Widget.NaturalWidth) : width;

    private Vector2 Clamp(Vector2 position) => Vector2.Clamp(position, Vector2.Zero, Range);

    private Vector2 FromCentre(Node target)
    {
        var distance = target.Widget.RectIn(Node).Center - _area.Center;
        return new Vector2(distance.X, -distance.Y) * Axes;
    }

    /// <summary>Centres the child that is nearest to a place ahead of the view, or one some steps further on.</summary>
    private void SnapToChild(Vector2 ahead, int further)
    {
        var children = Content.Children.Where(child => child.Widget.TakesRoom).ToList();
        if (children.MinBy(child => (FromCentre(child) - ahead).Length()) is { } nearest)
            CenterOn(children[Math.Clamp(children.IndexOf(nearest) + further, 0, children.Count - 1)], animate: true);
    }

    private void Glide(Vector2 goal, float time)
    {
        var next = Vector2.Lerp(goal, _position, MathF.Exp(-Spring * time));
        var arrived = Vector2.Distance(next, goal) < 0.5f;
        if (arrived)
            _goal = null;
        Move(arrived ? goal : next);
    }

    private void Coast(float time)
    {
        var outside = Clamp(_position) != _position;
        _velocity *= MathF.Exp(-(outside ? Spring * 2 : Friction) * time);
        if (_velocity.Length() < RestSpeed)
            _velocity = default;
        Move(_position + _velocity * time);
        if (outside)
            Glide(Clamp(_position), time);
    }

    private void Move(Vector2 position)
    {
        if (position == _position)
            return;
        Widget.LayOut();
        _position = position;
        if (_isSteered)
            SteeredAt = Clock.RealTime;
        PlaceContent();
        Scrolled?.Invoke();
    }

    private void PlaceContent() =>
        Content.Widget.Place(
            new Rect(_area.X - _position.X, _area.Top - _contentSize.Y + _position.Y, _contentSize.X, _contentSize.Y),
            align: Align.Top
        );
}
