namespace Zund.Engine;

/// <summary>Tweens of a node's transform; each has the node as its target.</summary>
public static class NodeTweens
{
    public static ValueTween<Vector3> TweenPosition(this Node node, Vector3 end, float duration) =>
        On(node, () => node.Position, value => node.Position = value, end, duration);

    public static ValueTween<Vector3> TweenLocalPosition(this Node node, Vector3 end, float duration) =>
        On(node, () => node.LocalPosition, value => node.LocalPosition = value, end, duration);

    public static ValueTween<Vector3> TweenScale(this Node node, Vector3 end, float duration) =>
        On(node, () => node.LocalScale, value => node.LocalScale = value, end, duration);

    public static ValueTween<Vector3> TweenScale(this Node node, float end, float duration) =>
        node.TweenScale(new Vector3(end), duration);

    public static ValueTween<Vector3> TweenLocalRotation(this Node node, Vector3 endDegrees, float duration) =>
        On(node, () => node.LocalEulerAngles, value => node.LocalEulerAngles = value, endDegrees, duration);

    /// <summary>Springs out by <paramref name="punch"/> and settles back. Elasticity is how far it swings the other way.</summary>
    public static Tween PunchScale(
        this Node node,
        Vector3 punch,
        float duration,
        int vibrato = 10,
        float elasticity = 1
    ) =>
        Swing(
            node,
            () => node.LocalScale,
            value => node.LocalScale = value,
            duration,
            Punch(punch, duration, vibrato, elasticity)
        );

    public static Tween PunchPosition(
        this Node node,
        Vector3 punch,
        float duration,
        int vibrato = 10,
        float elasticity = 1
    ) =>
        Swing(
            node,
            () => node.LocalPosition,
            value => node.LocalPosition = value,
            duration,
            Punch(punch, duration, vibrato, elasticity)
        );

    public static Tween PunchRotation(
        this Node node,
        Vector3 punch,
        float duration,
        int vibrato = 10,
        float elasticity = 1
    ) =>
        Swing(
            node,
            () => node.LocalEulerAngles,
            value => node.LocalEulerAngles = value,
            duration,
            Punch(punch, duration, vibrato, elasticity)
        );

    public static Tween ShakePosition(this Node node, Vector3 strength, float duration, int vibrato = 10) =>
        Swing(
            node,
            () => node.LocalPosition,
            value => node.LocalPosition = value,
            duration,
            Shake(strength, duration, vibrato)
        );

    public static Tween ShakeRotation(this Node node, Vector3 strength, float duration, int vibrato = 10) =>
        Swing(
            node,
            () => node.LocalEulerAngles,
            value => node.LocalEulerAngles = value,
            duration,
            Shake(strength, duration, vibrato)
        );

    public static void KillTweens(this Node node, bool complete = false) => Tween.Kill(node, complete);

    private static ValueTween<Vector3> On(
        Node node,
        Func<Vector3> get,
        Action<Vector3> set,
        Vector3 end,
        float duration
    )
    {
        var tween = Tween.To(get, set, end, duration);
        tween.SetTarget(node);
        return tween;
    }

    private static Tween Swing(
        Node node,
        Func<Vector3> get,
        Action<Vector3> set,
        float duration,
        Func<float, Vector3> offset
    ) =>
        new ValueTween<Vector3>(get, set, default, duration, (rest, _, t) => t is > 0 and < 1 ? rest + offset(t) : rest)
            .SetEase(Ease.Linear)
            .SetTarget(node);

    private static Func<float, Vector3> Punch(Vector3 punch, float duration, int vibrato, float elasticity)
    {
        var swings = Math.Max(1, (int)(vibrato * duration) - 1);
        return t =>
        {
            var wave = MathF.Sin(t * swings * MathF.PI) * (1 - t) / (1 - 0.5f / swings);
            return punch * (wave < 0 ? wave * elasticity : wave);
        };
    }

    private static Func<float, Vector3> Shake(Vector3 strength, float duration, int vibrato)
    {
        var phase = new Vector3(Rng.Value, Rng.Value, Rng.Value) * MathF.Tau;
        var speed = new Vector3(1, 1.31f, 0.83f) * vibrato * duration * MathF.PI;
        return t => strength * Vector3.Sin(phase + speed * t) * (1 - t);
    }
}
