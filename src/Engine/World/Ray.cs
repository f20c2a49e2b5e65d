namespace Zund.Engine;

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray meets the level plane at that height; null when it never does.</summary>
    public Vector3? AtHeight(float y = 0)
    {
        var distance = (y - Origin.Y) / Direction.Y;
        return float.IsFinite(distance) && distance >= 0 ? At(distance) with { Y = y } : null;
    }
}
