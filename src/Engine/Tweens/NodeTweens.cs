/*
 * Builds tweens that read and write a node's local transform. The plain ones go through On, which
 * sets the node as target, so that KillTweens finds them and they end with the node. PunchScale
 * brings its own blend, which ignores the end value and adds a fading swing to the scale read on
 * the first step.
 */
namespace Zund.Engine;

/// <summary>Tweens of a node's transform; each has the node as its target.</summary>
public static class NodeTweens
{
    public static ValueTween<Vector3> TweenLocalPosition(this Node node, Vector3 end, float duration) =>
        On(node, () => node.LocalPosition, value => node.LocalPosition = value, end, duration);

    public static ValueTween<Vector3> TweenScale(this Node node, Vector3 end, float duration) =>
        On(node, () => node.LocalScale, value => node.LocalScale = value, end, duration);

    public static ValueTween<Vector3> TweenScale(this Node node, float end, float duration) =>
        node.TweenScale(new Vector3(end), duration);

    /// <summary>
    /// The angles are blended one by one as plain numbers, so going from 350 to 10 turns back
    /// through 180 and not forward by 20 degrees.
    /// </summary>
    public static ValueTween<Vector3> TweenLocalRotation(this Node node, Vector3 endDegrees, float duration) =>
        On(node, () => node.LocalEulerAngles, value => node.LocalEulerAngles = value, endDegrees, duration);

    /// <summary>Springs out by <paramref name="punch"/> and settles back. Elasticity is how far it swings the other way.</summary>
    public static Tween PunchScale(
        this Node node,
        Vector3 punch,
        float duration,
        int vibrato = 10,
        float elasticity = 1
    )
    {
        var offset = Punch(punch, duration, vibrato, elasticity);
        return new ValueTween<Vector3>(
            () => node.LocalScale,
            value => node.LocalScale = value,
            default,
            duration,
            (rest, _, t) => t is > 0 and < 1 ? rest + offset(t) : rest
        )
            .SetEase(Ease.Linear)
            .SetTarget(node);
    }

    public static void KillTweens(this Node node, bool complete = false) => Tween.Kill(node, complete);

    private static ValueTween<Vector3> On(
        Node node,
        Func<Vector3> get,
        Action<Vector3> set,
        Vector3 end,
        float duration
    )
    {
        // SetTarget returns a plain Tween, so the typed variable is kept for callers that go on to
        // use From.
        var tween = Tween.To(get, set, end, duration);
        tween.SetTarget(node);
        return tween;
    }

    private static Func<float, Vector3> Punch(Vector3 punch, float duration, int vibrato, float elasticity)
    {
        // Counts half waves, at least one: vibrato 10 over 0.5 seconds gives 5 - 1 = 4.
        var swings = Math.Max(1, (int)(vibrato * duration) - 1);
        return t =>
        {
            // The divisor lets the first peak reach the full punch: with 4 swings it comes at t =
            // 1/8, where the fade of 0.875 is divided by 0.875.
            var wave = MathF.Sin(t * swings * MathF.PI) * (1 - t) / (1 - 0.5f / swings);
            return punch * (wave < 0 ? wave * elasticity : wave);
        };
    }
}
