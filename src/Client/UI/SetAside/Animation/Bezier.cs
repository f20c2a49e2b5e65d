namespace tovo.UI;

/// <summary>Quadratic curves.</summary>
public static class Bezier
{
    public static float Curve(float from, float control, float to, float t) =>
        float.Lerp(float.Lerp(from, control, t), float.Lerp(control, to, t), t);

    public static Vector3 Curve(Vector3 from, Vector3 control, Vector3 to, float t) =>
        Vector3.Lerp(Vector3.Lerp(from, control, t), Vector3.Lerp(control, to, t), t);

    /// <summary>The control point whose curve bulges as far from the straight line as <paramref name="curve"/> lies.</summary>
    public static Vector3 Control(Vector3 from, Vector3 to, Vector3 curve)
    {
        var direction = from == to ? Vector3.Zero : Vector3.Normalize(to - from);
        var foot = from + direction * Vector3.Dot(direction, curve - from);
        return foot + 2 * (curve - foot);
    }
}
