namespace tovo.Map;

/// <summary>
/// Where a group's pictures stand while it fights. The battle slots have the two groups touch, which looks like one heap,
/// so each steps back from the other, and its figures lunge across the gap.
/// </summary>
public sealed class FightStance
{
    private const float GapBeside = 1.6f;
    private const float GapAbove = 2.2f;

    /// <summary>Walls are wider than the circle round them, and the more so below, where their picture begins.</summary>
    private const float RoomBesideWall = 0.65f;
    private const float RoomBelowWall = 0.99f;

    /// <summary>In units a second.</summary>
    private const float SpeedIntoFight = 1.2f;
    private const float SpeedOutOfFight = 0.25f;

    private const float LungeSeconds = 0.6f;
    private const float LungeEvery = 1.4f;
    private const float LungeLength = 0.35f;
    private const float LungeLengthAtWall = 0.12f;

    private float _lungeLength;

    /// <summary>From the group's place on the map.</summary>
    public Vector3 Offset { get; private set; }

    /// <summary>The way to the foe, of length 1; zero without one.</summary>
    public Vector3 ToFoe { get; private set; }

    /// <summary>From 0 to 1 as the group takes its stance.</summary>
    public float Share => Math.Min(1, Offset.Length() / RoomBesideWall);

    public void Update(MapObjectCollisionHelper own, MapObjectCollisionHelper? foe)
    {
        var way = foe == null ? Vector3.Zero : (foe.Node.LocalPosition - own.Node.LocalPosition) with { Y = 0 };
        ToFoe = way == Vector3.Zero ? way : Vector3.Normalize(way);
        var isAtWall = foe?.Fighter is { IsOnFoot: false };
        _lungeLength = isAtWall ? LungeLengthAtWall : LungeLength;
        var (beside, above) = isAtWall ? (RoomBesideWall, RoomBelowWall) : (GapBeside / 2, GapAbove / 2);
        Approach(
            -ToFoe * float.Lerp(beside, above, Math.Abs(ToFoe.Z)),
            (foe == null ? SpeedOutOfFight : SpeedIntoFight) * Clock.DeltaTime
        );
    }

    public void Reset() => (Offset, ToFoe) = (Vector3.Zero, Vector3.Zero);

    /// <summary>How far a figure has sprung forward.</summary>
    /// <param name="turn">Seconds by which it is out of step with the others.</param>
    public Vector3 Lunge(float turn)
    {
        var time = (Clock.Time + turn) % LungeEvery;
        return time < LungeSeconds ? ToFoe * _lungeLength * MathF.Sin(MathF.PI * time / LungeSeconds) : Vector3.Zero;
    }

    private void Approach(Vector3 goal, float step)
    {
        var way = goal - Offset;
        Offset = way.Length() <= step ? goal : Offset + Vector3.Normalize(way) * step;
    }
}
