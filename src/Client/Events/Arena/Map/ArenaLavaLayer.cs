/*
 * Draws the lava, the warning stripes and a border line for each as flat shapes on the map.
 * OnAttached makes the nodes once; OnLateUpdate shows them during a match and works out three
 * rectangles: one beyond the camera's sight, the safe ground and the next safe ground. Frame fills
 * the space between two of them with four bands, and Trace outlines one. A rectangle is a Vector4
 * of west, south, east and north, so its Y and W are positions along the world's z axis.
 */
namespace tovo.Events;

/// <summary>Draws the lava round the safe zone on the map, and the band that it takes next.</summary>
public sealed class ArenaLavaLayer : Component
{
    /// <summary>In world units: farther than the camera sees.</summary>
    private const float LavaReach = 150;
    /// <summary>
    /// Sets how fast the drawn edge follows the zone. Each frame closes 4 / 3 of its delta time of
    /// the gap, so after 3 seconds about 2% of it is left.
    /// </summary>
    private const float FlowSeconds = 3;
    /// <summary>
    /// World units that one repeat of the sprite covers.
    /// </summary>
    private const float LavaRepeat = 14;
    private const float StripeRepeat = 2.4f;
    /// <summary>
    /// One band for each side; Frame lists its parts in the same number.
    /// </summary>
    private const int Bands = 4;

    private Node _drawing = null!;
    private Quad[] _lava = [];
    private Quad[] _warning = [];
    private Ribbon _shore = null!;
    private Ribbon _nextShore = null!;

    /// <summary>The safe ground as drawn, which follows the zone slowly; null outside a match.</summary>
    private Vector4? _safe;

    private static ArenaHelper Arena => ArenaHelper.Instance;

    protected override void OnAttached()
    {
        _drawing = new Node("Drawing", Node) { Active = false };
        // The lava covers the trees, but not what stands or walks on the map.
        _lava = MakeBands("arena_lava", MapLayers.Trees);
        _warning = MakeBands("arena_stripes", MapLayers.Decals);
        _shore = MakeLine("arena_shore", 1.5f, MapLayers.Trees);
        _nextShore = MakeLine("map_border", 0.5f, MapLayers.Lines);
    }

    /// <summary>
    /// Forgets the drawn edge, so that on the next showing it starts at the zone and does not slide
    /// in from an old place.
    /// </summary>
    protected override void OnDisabled() => _safe = null;

    protected override void OnLateUpdate()
    {
        // Without a kingdom the zone has no place on the map, as Bounds needs it to find the
        // centre.
        _drawing.SetActive(GameManager.gameType == GameType.BattleRoyale && Arena.ArenaKingdom > 0);
        if (!_drawing.Active)
        {
            _safe = null;
            return;
        }
        var zone = Bounds(Arena.CurrentZone);
        // The first frame takes the zone as it is, having nothing to ease from. The Min keeps a
        // long frame from overshooting: 0.9 seconds would give a step of 1.2.
        var safe = _safe is { } shown
            ? Vector4.Lerp(shown, zone, Math.Min(1, Clock.DeltaTime * 4 / FlowSeconds))
            : zone;
        // With no warning due, the next rectangle equals the safe one, so the stripes have no area
        // and both lines coincide.
        var next = Arena.ArenaShowWarningTiles ? Bounds(Arena.NextZone) : safe;
        _safe = safe;
        // The lava drifts by a whole repeat in about 83 seconds. The remainder is taken before the
        // cast to float, so the drift stays smooth however long the clock has run.
        Frame(_lava, InSightOf(safe), safe, LavaRepeat, (float)(Clock.Time * 0.012 % 1));
        Frame(_warning, safe, next, StripeRepeat, drift: 0);
        // The stripes pulse between 0.6 and 1 in opacity, about once in 2.1 seconds.
        foreach (var band in _warning)
            band.Color = Color.White.WithAlpha(0.8f + 0.2f * (float)Math.Sin(Clock.Time * 3));
        Trace(_shore, safe);
        Trace(_nextShore, next);
    }

    /// <summary>The map can be dragged on without an end.</summary>
    private static Vector4 InSightOf(Vector4 safe)
    {
        // The outer edge takes in both the safe ground and the point under the camera. With safe
        // ground from -20 to 20 and the view at x = 300, it runs from -170 to 450, so the lava
        // still fills the screen and the safe ground stays inside.
        var view = MapHelper.GridToWorld(MapController.Instance.GridPositionUnderView);
        return new(
            Math.Min(safe.X, view.X) - LavaReach,
            Math.Min(safe.Y, view.Z) - LavaReach,
            Math.Max(safe.Z, view.X) + LavaReach,
            Math.Max(safe.W, view.Z) + LavaReach
        );
    }

    /// <summary>West, south, east and north, in world units. It takes in the whole of its outermost tiles.</summary>
    private static Vector4 Bounds(ArenaZone zone)
    {
        var centre = MapHelper.GridToWorld(
            KingdomsHandler.ArenaGetGridPosition(zone.CenterX, zone.CenterY, Arena.ArenaKingdom)
        );
        // A zone of width 0 shrinks to a point without the margin of 0.6, so the lava closes over
        // it entirely.
        var half =
            zone.Width == 0 ? Vector3.Zero : MapHelper.GridToWorld(zone.Width / 2 + 0.6f, zone.Height / 2 + 0.6f);
        return new(centre.X - half.X, centre.Z - half.Z, centre.X + half.X, centre.Z + half.Z);
    }

    /// <summary>Fills the room between two rectangles.</summary>
    private static void Frame(Quad[] bands, Vector4 outer, Vector4 inner, float repeat, float drift)
    {
        // South and north run the full width, while west and east only have the height of the
        // inner rectangle, so no corner is covered twice. For outer (0, 0, 10, 10) and inner (3,
        // 4, 6, 8) they are (0, 0, 10, 4), (0, 8, 10, 10), (0, 4, 3, 8) and (6, 4, 10, 8).
        ReadOnlySpan<Vector4> parts =
        [
            outer with
            {
                W = inner.Y,
            },
            outer with
            {
                Y = inner.W,
            },
            inner with
            {
                X = outer.X,
                Z = inner.X,
            },
            inner with
            {
                X = inner.Z,
                Z = outer.Z,
            },
        ];
        for (var i = 0; i < Bands; i++)
        {
            var (corner, band) = (new Vector2(parts[i].X, parts[i].Y), bands[i]);
            // Where the inner rectangle reaches past the outer one, the difference is negative,
            // and the band gets no size instead of turning inside out.
            band.Size = Vector2.Max(Vector2.Zero, new Vector2(parts[i].Z, parts[i].W) - corner);
            band.Node.LocalPosition = new(corner.X, 0, corner.Y);
            // The pattern is taken from the world position, so it stays put on the ground while
            // the edges move, and runs on from band to band. With a repeat of 14, a corner at x =
            // 35 starts at 2.5, of which 0.5 is kept.
            band.Uv = new Rect(
                (corner.X / repeat + drift) % 1,
                corner.Y / repeat % 1,
                band.Size.X / repeat,
                band.Size.Y / repeat
            );
        }
    }

    private static void Trace(Ribbon line, Vector4 box)
    {
        // The list is filled anew each frame. The fifth point repeats the first, which closes the
        // outline.
        line.Points.Clear();
        line.Points.AddRange(
            new(box.X, 0, box.Y),
            new(box.Z, 0, box.Y),
            new(box.Z, 0, box.W),
            new(box.X, 0, box.W),
            new(box.X, 0, box.Y)
        );
    }

    /// <summary>
    /// The pivot at zero makes a band's position its south-west corner, which is what Frame sets.
    /// </summary>
    private Quad[] MakeBands(string sprite, int layer) =>
        [
            .. from _ in Enumerable.Range(0, Bands)
            select new Node(sprite, _drawing) { LocalEulerAngles = MapScene.FlatAngles }.Add(
                new Quad
                {
                    Sprite = Sprites.Get(sprite),
                    SortingLayer = layer,
                    Order = 1,
                    Pivot = Vector2.Zero,
                }
            ),
        ];

    /// <summary>
    /// The tile's length grows with the width, so the sprite keeps its proportions: a width of 1.5
    /// gives 6. The order of 2 sorts the shore after the lava, which shares its layer.
    /// </summary>
    private Ribbon MakeLine(string sprite, float width, int layer) =>
        new Node(sprite, _drawing).Add(
            new Ribbon
            {
                Sprite = Sprites.Get(sprite),
                Width = width,
                TileLength = 4 * width,
                SortingLayer = layer,
                Order = 2,
            }
        );
}
