namespace tovo.Core;

public static class Vecto3Extensions
{
    /// <summary>A map position moved onto the ground plane.</summary>
    public static Vector3 ToXZSpace(this Vector2 vector) => new(vector.X, 0, vector.Y);
}
