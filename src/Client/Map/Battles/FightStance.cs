namespace tovo.Map;

/// <summary>
/// Where a group's pictures stand while it fights, and which way they look. By the battle slots the two groups touch,
/// wherever that is, which looks like one heap behind a cave; so its pictures walk to the fight's stage, and back.
/// </summary>
public sealed class FightStance
{
    /// <summary>In units a second; more if the walk would take longer than that.</summary>
    private const float WalkSpeed = 1.7f;
    private const float LongestWalk = 1.4f;

    /// <summary>What counts as a walk, and not as closing the ranks.</summary>
    private const float ShortestWalk = 0.05f;

    private const float LungeSeconds = 0.6f;
    private const float LungeEvery = 1.4f;
    private const float LungeLength = 0.35f;
    private const float LungeLengthAtWall = 0.12f;

    private const float LoosestRanks = 1.6f;

    /// <summary>Groups of this radius and more stand as close as on the march.</summary>
    private const float CrowdedRadius = 1.3f;

    private Vector3? _post;
    private Vector3 _foe;
    private float _lungeLength;
    private float _wayToPost;

    /// <summary>From the group's place on the map.</summary>
    public Vector3 Offset { get; private set; }

    /// <summary>The way to the foe, of length 1; zero without one.</summary>
    public Vector3 ToFoe { get; private set; }

    /// <summary>From 0 to 1 as the group takes its stance.</summary>
    public float Share { get; private set; }

    /// <summary>Which way the pictures look, if that is not their group's heading.</summary>
    public int? Heading { get; private set; }

    public bool IsWalking { get; private set; }

    /// <summary>Its place on the map while it has a stage.</summary>
    public Vector3? Post => _post;

    /// <summary>How much looser than on the march a group of that radius fights, so that each of a few can be seen.</summary>
    public static float LoosenessOf(float radius) =>
        float.Lerp(LoosestRanks, 1, Math.Clamp((radius - 0.5f) / (CrowdedRadius - 0.5f), 0, 1));

    /// <summary>Sends the pictures to a place on the map, from where they will face another.</summary>
    public void Take(Vector3 post, Vector3 foe, bool atWall)
    {
        (_post, _foe, _lungeLength) = (post, foe, atWall ? LungeLengthAtWall : LungeLength);
        _wayToPost = 0;
    }

    /// <param name="place">The group's own, on the map.</param>
    public void Update(Vector3 place, bool isFighting)
    {
        if (!isFighting && _post != null)
            (_post, _wayToPost) = (null, 0);
        var goal = _post - place ?? Vector3.Zero;
        var way = goal - Offset;
        var left = way.Length();
        _wayToPost = Math.Max(_wayToPost, left);
        var step = Math.Max(WalkSpeed, _wayToPost / LongestWalk) * Clock.DeltaTime;
        Offset = left <= step ? goal : Offset + way * (step / left);
        IsWalking = left > Math.Max(step, ShortestWalk);

        left = Math.Max(0, left - step);
        ToFoe = _post is { } post && _foe != post ? Vector3.Normalize((_foe - post) with { Y = 0 }) : Vector3.Zero;
        Share =
            _post == null ? Math.Min(Share, Math.Min(1, Offset.Length()))
            : _wayToPost == 0 ? 1
            : 1 - left / _wayToPost;
        Heading =
            IsWalking ? TOVO_Utils.GetDirectionXZ(Vector3.Zero, way)
            : _post != null ? TOVO_Utils.GetDirectionXZ(Vector3.Zero, ToFoe)
            : null;
    }

    public void Reset()
    {
        (_post, Offset, ToFoe, Heading) = (null, Vector3.Zero, Vector3.Zero, null);
        (Share, IsWalking) = (0, false);
    }

    /// <summary>How far a figure has sprung forward.</summary>
    /// <param name="turn">Seconds by which it is out of step with the others.</param>
    public Vector3 Lunge(float turn)
    {
        var time = (float)((Clock.Time + turn) % LungeEvery);
        return time < LungeSeconds ? ToFoe * _lungeLength * MathF.Sin(MathF.PI * time / LungeSeconds) : Vector3.Zero;
    }
}
