namespace tovo.City;

/// <summary>Pooling and screen geometry for the city's views.</summary>
public static partial class Utilities
{
    public const string CityPoolName = "City";

    public static Pool CityPool => Pool.Named(CityPoolName);

    public static T CreateInstance<T>(Node parent, bool isActive = true)
        where T : Component, new()
    {
        var instance = CityPool.Spawn<T>(parent);
        instance.SetActive(isActive);
        return instance;
    }

    /// <summary>The clockwise turn at B from A to C, from 0 to below 360 degrees.</summary>
    public static float ClockwiseAngleOf3Points(Vector2 A, Vector2 B, Vector2 C)
    {
        var (u, v) = (A - B, C - B);
        var turn = float.RadiansToDegrees(MathF.Atan2(u.X * v.Y - u.Y * v.X, Vector2.Dot(u, v)));
        // Rounding noise must not turn straight ahead into almost a full circle.
        return turn > 0.5f ? 360 - turn : Math.Abs(turn);
    }

    public static Vector2 GetScreenPosition(Vector3 position) =>
        CameraManager.instance.MainCamera.WorldToScreen(position).AsVector2();
}
