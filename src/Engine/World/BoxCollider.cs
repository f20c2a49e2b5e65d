namespace Zund.Engine;

/// <summary>A box in its node's space that rays can hit while it is active.</summary>
public sealed class BoxCollider : Component
{
    private static readonly List<BoxCollider> Active = [];

    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>The nearest box on the ray, of those on the layer or with the tag where one is given.</summary>
    public static RayHit? Raycast(Ray ray, float maxDistance = float.MaxValue, string? layer = null, string? tag = null)
    {
        RayHit? nearest = null;
        foreach (var box in Active)
        {
            if ((layer != null && box.Node.Layer != layer) || (tag != null && box.Node.Tag != tag))
                continue;
            if (box.DistanceAlong(ray) is { } distance && distance <= (nearest?.Distance ?? maxDistance))
                nearest = new RayHit(box.Node, ray.At(distance), distance);
        }
        return nearest;
    }

    protected override void OnEnabled() => Active.Add(this);

    protected override void OnDisabled() => Active.Remove(this);

    // Slab test in the box's own space; the direction is not normalised there, so distances stay the world's.
    private float? DistanceAlong(Ray ray)
    {
        if (!Matrix4x4.Invert(Node.WorldMatrix, out var toLocal))
            return null;
        var origin = Vector3.Transform(ray.Origin, toLocal) - Center;
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        var (enter, exit) = (0f, float.MaxValue);
        for (var axis = 0; axis < 3; axis++)
        {
            var half = Math.Abs(Size[axis]) / 2;
            if (Math.Abs(direction[axis]) < 1e-9f)
            {
                if (Math.Abs(origin[axis]) > half)
                    return null;
                continue;
            }
            var (a, b) = ((-half - origin[axis]) / direction[axis], (half - origin[axis]) / direction[axis]);
            (enter, exit) = (Math.Max(enter, Math.Min(a, b)), Math.Min(exit, Math.Max(a, b)));
        }
        return enter <= exit ? enter : null;
    }
}
