namespace tovo.UI;

/// <summary>Bobs a widget between its own offset and the height <paramref name="toY"/> while it shows.</summary>
public sealed class TweenOnY(int toY, float time) : Component
{
    private Tween? seq;

    protected override void OnEnabled() =>
        seq = Node.TweenOffset(Node.Widget.Offset with { Y = toY }, time)
            .SetEase(Ease.InOutSine)
            .SetLoops(-1, LoopType.Yoyo)
            .SetId("anmTweenOnY");

    protected override void OnDisabled()
    {
        seq?.Rewind();
        seq?.Kill();
    }
}
