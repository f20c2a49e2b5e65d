/*
 * Turns a linear share of time into an eased one. At settles both ends and the linear case itself,
 * then derives the out and in-out forms by mirroring the curve from In, so that a family needs
 * only one formula.
 */
namespace Zund.Engine;

public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>The eased share at <paramref name="t"/>, which is exactly 0 at 0 and 1 at 1.</summary>
    public static float At(this Ease ease, float t)
    {
        if (ease == Ease.Linear || t <= 0 || t >= 1)
            return Math.Clamp(t, 0, 1);

        // The eases come in threes (in, out, in-out), all three made from the first's curve.
        var form = ((int)ease - 1) % 3;
        // This relies on the order of the enum, with Linear at 0: value 5 gives form (5 - 1) % 3 =
        // 1 and curve 4, the in ease of its family.
        var curve = ease - form;
        return form switch
        {
            0 => In(curve, t),
            1 => 1 - In(curve, 1 - t),
            _ => t < 0.5f ? In(curve, 2 * t) / 2 : 1 - In(curve, 2 - 2 * t) / 2,
        };
    }

    private static float In(Ease curve, float t) =>
        curve switch
        {
            Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.InQuad => t * t,
            Ease.InCubic => t * t * t,
            Ease.InQuart => t * t * t * t,
            Ease.InQuint => t * t * t * t * t,
            Ease.InExpo => MathF.Pow(2, 10 * t - 10),
            Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
            Ease.InElastic => -MathF.Pow(2, 10 * t - 10) * MathF.Sin((10 * t - 10.75f) * MathF.Tau / 3),
            Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
            _ => 1 - Bounce(1 - t),
        };

    /// <summary>
    /// Four parabolas, each floor chosen so that neighbours meet at height 1: at 2 the second arc
    /// gives 0.5 * 0.5 + 0.75 = 1.
    /// </summary>
    private static float Bounce(float t)
    {
        var (centre, floor) = (t * 2.75f) switch
        {
            < 1 => (0, 0),
            < 2 => (1.5f, 0.75f),
            < 2.5f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        var offset = t * 2.75f - centre;
        return offset * offset + floor;
    }
}
