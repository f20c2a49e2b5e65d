namespace tovo.City.Art;

/// <summary>
/// How a figure is turned: 0 is towards the viewer, through the right to pi. Joints are (to its right, up, forward), so
/// one pose serves every facing.
/// </summary>
internal readonly record struct Facing(float Turn)
{
    /// <summary>How far a step towards the viewer moves down the picture.</summary>
    public const float Dip = 0.45f;

    public float Nearness(Vector3 joint) => joint.Z * MathF.Cos(Turn) + joint.X * MathF.Sin(Turn);

    public Vector2 Seen(Vector3 joint) =>
        new(joint.Z * MathF.Sin(Turn) - joint.X * MathF.Cos(Turn), joint.Y - Nearness(joint) * Dip);
}
