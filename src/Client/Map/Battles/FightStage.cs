namespace tovo.Map;

/// <summary>
/// The open ground on which a fight is acted out: below the lair or the wall, where least is in the way. Trees on it give
/// way, and the earth is trodden bare.
/// </summary>
public sealed class FightStage : Component
{
    /// <summary>Between the two lines.</summary>
    private const float Gap = 1.2f;
    private const float GapAtWall = 0.1f;

    /// <summary>A building's picture has a margin under its wall.</summary>
    private const float FootOfPicture = 0.8f;

    private const float RiseSeconds = 0.6f;

    /// <summary>How long the ground stays clear after the fight, while its result shows.</summary>
    private const float LingerSeconds = 4.6f;
    private const float FallSeconds = 1.5f;

    private const float FigureHeight = 1.05f;

    private static readonly List<FightStage> Stages = [];

    /// <summary>The middle of a lair, where trees would else stand the moment that it is beaten.</summary>
    private Rect _lair;

    private Quad _earth = null!;
    private Particles _dust = null!;
    private float _strength;
    private float _sinceEnd;

    /// <summary>What the fighters cover, in the map's x and z.</summary>
    public Rect Box { get; private init; }

    public bool IsOver { get; set; }

    /// <summary>Of the ground, without the height of those who stand on it.</summary>
    private float Depth => Box.Height - FigureHeight;

    /// <summary>How much a fight leaves to see of trees that cover a box on the map: all, or less down to 0.</summary>
    public static float Spare(Rect trees)
    {
        var least = 1f;
        foreach (var stage in Stages)
            if (stage.Box.Overlaps(trees) || stage._lair.Overlaps(trees))
                least = Math.Min(least, 1 - stage._strength);
        return least;
    }

    public static bool IsAnySet => Stages.Count > 0;

    /// <summary>Finds the place for a fight, and sends both sides there.</summary>
    public static FightStage Set(MapObjectCollisionHelper attacker, MapObjectCollisionHelper defender)
    {
        var stage = defender.Fighter is { IsOnFoot: false } wall
            ? new FightStage { Box = SendToWall(attacker, wall) }
            : new FightStage
            {
                Box = SendToField(attacker, defender),
                _lair = new Rect(defender.Node.LocalPosition.X - 0.3f, defender.Node.LocalPosition.Z, 0.6f, 0.3f),
            };
        new Node("Fight Stage", MapController.Instance.MapParent)
        {
            LocalPosition = new Vector3(stage.Box.Center.X, 0, stage.Box.Y + stage.Depth / 2),
        }.Add(stage);
        return stage;
    }

    /// <summary>What the defender defends, in the map's x and z: his walls, or the lair in which a monster was found.</summary>
    public static Rect SubjectOf(MapObjectCollisionHelper defender)
    {
        var place = defender.Node.LocalPosition;
        if (defender.Fighter is { IsOnFoot: false } wall)
            return new(place.X - wall.Width / 2, place.Z - wall.Below, wall.Width, wall.Below + wall.Above);
        return new(place.X - 1, place.Z - 0.8f, 2, 2);
    }

    protected override void OnAttached()
    {
        _earth = new Node("Earth", Node) { LocalEulerAngles = MapScene.FlatAngles }.Add(
            new Quad
            {
                Sprite = Sprites.Get("battle_ground"),
                Size = new Vector2(Box.Width * 1.35f, Depth * 1.7f),
                SortingLayer = MapLayers.Decals,
                Order = 1,
                Color = Color.White.WithAlpha(0),
            }
        );
        _dust = new Node("Dust", Node).Add(
            new Particles
            {
                Sprite = Sprites.Get("fx_dust"),
                SortingLayer = MapLayers.Objects,
                Order = 1,
                Rate = 5,
                Lifetime = 1.6f,
                Area = new Vector3(Box.Width * 0.8f, 0, Depth * 0.8f),
                Velocity = new Vector3(0, 0, 0.25f),
                Spread = new Vector3(0.2f, 0, 0.1f),
                StartSize = 0.25f,
                EndSize = 0.85f,
                Color = Color.White.WithAlpha(0.55f),
                FollowsNode = true,
            }
        );
    }

    protected override void OnEnabled()
    {
        Stages.Add(this);
        _dust.Play();
    }

    /// <summary>The fights are reported anew to a map that opens again.</summary>
    protected override void OnDisabled()
    {
        Stages.Remove(this);
        Node.Destroy();
    }

    protected override void OnUpdate()
    {
        _sinceEnd = IsOver ? _sinceEnd + Clock.DeltaTime : 0;
        if (IsOver)
            _dust.Rate = 0;
        _strength = Math.Clamp(
            _strength + (_sinceEnd > LingerSeconds ? -Clock.DeltaTime / FallSeconds : Clock.DeltaTime / RiseSeconds),
            0,
            1
        );
        _earth.Color = Color.White.WithAlpha(_strength);
        if (IsOver && _strength == 0)
            Node.Destroy();
    }

    /// <summary>Stands the attacker before a wall, and says what he covers.</summary>
    private static Rect SendToWall(MapObjectCollisionHelper attacker, IFighter wall)
    {
        var (middle, army) = (MapController.Instance.MapParent.WorldToLocal(wall.Ground), RoomOf(attacker));
        var foot = middle - Vector3.UnitZ * (wall.Below * FootOfPicture + GapAtWall + army);
        var post = Best(
            from across in Steps(-wall.Width / 2, wall.Width / 2, 9)
            from down in Steps(0, 1.5f, 4)
            select foot + new Vector3(across, 0, -down),
            place => BoxRound(place, army, army),
            foot,
            wall
        );
        StanceOf(attacker)?.Take(post, middle, atWall: true);
        return BoxRound(post, army, army);
    }

    /// <summary>Stands two groups side by side below the defender's place, and says what they cover.</summary>
    private static Rect SendToField(MapObjectCollisionHelper attacker, MapObjectCollisionHelper defender)
    {
        var (lair, army, foe) = (defender.Node.LocalPosition, RoomOf(attacker), RoomOf(defender));
        var side = Vector3.UnitX * (attacker.Node.LocalPosition.X < lair.X ? -1 : 1);
        var (half, tallest) = (Gap / 2 + army + foe, Math.Max(army, foe));
        // One that is fighting already stays where it is.
        var middle = StanceOf(defender)?.Post is { } taken
            ? taken + side * (half - foe)
            : Best(
                from across in Steps(-3.2f, 3.2f, 9)
                from down in Steps(1.2f, 4, 10)
                select lair + new Vector3(across, 0, -down),
                place => BoxRound(place, half, tallest),
                lair + side * 0.6f - Vector3.UnitZ * (tallest + 1.3f)
            );
        var (post, foesPost) = (middle + side * (half - army), middle - side * (half - foe));
        StanceOf(attacker)?.Take(post, foesPost, atWall: false);
        if (StanceOf(defender) is { Post: null } stance)
            stance.Take(foesPost, post, atWall: false);
        return BoxRound(middle, half, tallest);
    }

    private static FightStance? StanceOf(MapObjectCollisionHelper side) =>
        (side.Fighter as MapObjectsGroupController)?.Stance;

    private static float RoomOf(MapObjectCollisionHelper side) => side.Radius * FightStance.LoosenessOf(side.Radius);

    private static IEnumerable<float> Steps(float from, float to, int count) =>
        Enumerable.Range(0, count).Select(i => float.Lerp(from, to, i / (count - 1f)));

    private static Rect BoxRound(Vector3 middle, float halfWidth, float radius) =>
        new(middle.X - halfWidth, middle.Z - radius - 0.2f, 2 * halfWidth, 2 * radius + 0.2f + FigureHeight);

    /// <summary>The place with the least in its box, and of equals the one nearest to where it would be best.</summary>
    /// <param name="wall">What the fight is at, which is never in its way.</param>
    private static Vector3 Best(
        IEnumerable<Vector3> places,
        Func<Vector3, Rect> boxAt,
        Vector3 ideal,
        IFighter? wall = null
    )
    {
        var near = MapController
            .Instance.usedTiles.Where(tile => tile != wall && Vector3.Distance(tile.Node.LocalPosition, ideal) < 9)
            .ToList();
        return places.MinBy(place =>
        {
            var box = boxAt(place);
            var clutter = Vector3.Distance(place, ideal) * (wall == null ? 0.35f : 2.5f);
            foreach (var tile in near)
                clutter += tile.ClutterIn(box);
            foreach (var other in Stages)
                if (!other.IsOver)
                    clutter += Area(other.Box.Intersect(box)) * 4;
            return clutter;
        });
    }

    internal static float Area(Rect rect) => rect.IsEmpty ? 0 : rect.Width * rect.Height;
}
