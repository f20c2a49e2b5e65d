/*
 * Moves a scroll view a small step each frame, rests at either end and then turns round. Each step
 * remembers where it left the view; if the view is elsewhere on the next frame, something else has
 * moved it, and the drift stops until Restart, which also runs on enabling.
 */
namespace tovo.UI;

/// <summary>Lets a list that is too long for its view drift up and down, until the player takes it in hand.</summary>
public sealed class AutoScroll : Component
{
    private const float UnitsPerSecond = 45;
    private const float RestSeconds = 1.5f;

    private ScrollView _view = null!;
    private Vector2 _left;
    private float _rest;
    private bool reverseScroll;
    private bool _isSteered;

    public static ScrollView Around(Node content) => Ui.Scroll(content).Do(view => view.Node.Add<AutoScroll>());

    public void Restart()
    {
        _view.ScrollToStart();
        (_left, _rest, reverseScroll, _isSteered) = (_view.Position, RestSeconds, false, false);
    }

    protected override void OnAttached() => _view = Node.Require<ScrollView>();

    protected override void OnEnabled() => Restart();

    protected override void OnUpdate()
    {
        _isSteered |= _view.IsDragging || _view.Position != _left;
        if (_isSteered || _view.Range.Y <= 0 || (_rest -= Clock.DeltaTime) > 0)
            return;
        var y = Math.Clamp(_left.Y + (reverseScroll ? -1 : 1) * UnitsPerSecond * Clock.DeltaTime, 0, _view.Range.Y);
        _view.ScrollTo(new(0, y));
        // Read back from the view rather than copied from y, so that the next frame compares with
        // what the view really holds.
        _left = _view.Position;
        if (y == 0 || y == _view.Range.Y)
            (reverseScroll, _rest) = (y > 0, RestSeconds);
    }
}
