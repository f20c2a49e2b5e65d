/*
 * Collects the parts of one picture and paints them in order of depth, since a flat canvas has no
 * depth of its own. Adding a part stores a drawing action with a rank made of the current Storey
 * and the nearness of one joint; Draw sorts by rank and runs the actions. Facing turns points of
 * the figure's space into points on the canvas. Shadow is the exception and paints at once, so it
 * lies beneath all that Draw paints. TroopSheets makes a new Rig for each frame, builds into it
 * and calls Draw once.
 */
using tovo.City.Art;

namespace tovo.Map.Art;

/// <summary>Builds beasts and engines from solids in a figure's space, and draws them from far to near.</summary>
internal sealed class Rig(Pen pen, float turn)
{
    /// <summary>
    /// Serves for left and right as well as for back and front: multiplying a coordinate by it
    /// mirrors a part.
    /// </summary>
    public static readonly int[] Sides = [-1, 1];

    private const float Outline = 0.04f;

    private readonly Facing _facing = new(turn);
    private readonly List<(float Rank, Action Draw)> _parts = [];

    /// <summary>Parts that follow are drawn over those of lower storeys, wherever they stand.</summary>
    public int Storey { get; set; }

    /// <summary>
    /// Takes a direction from the middle of the figure. One seen edge-on has a nearness of about 0
    /// and doesn't count as near, so of two opposite sides both can fail.
    /// </summary>
    public bool IsNear(Vector3 joint) => _facing.Nearness(joint) > 0.01f;

    public void Shadow(float halfWidth, float halfLength) =>
        Plane(Vector3.Zero, Vector3.UnitX, Vector3.UnitZ)
            .Oval(0, 0, halfWidth, halfLength, Hues.Gloom.WithAlpha(0.25f), 0);

    /// <summary>Anything drawn flat, facing the viewer from a joint.</summary>
    public void Flat(Vector3 joint, Action<Pen> draw) =>
        Add(joint, () => draw(pen.At(_facing.Seen(joint).X, _facing.Seen(joint).Y)));

    public void Ball(Vector3 joint, float radius, Color color) =>
        Flat(
            joint,
            at =>
                at.Disc(0, 0, radius, color, Outline)
                    .Disc(-radius * 0.25f, radius * 0.3f, radius * 0.5f, color.Lit(0.2f), 0)
        );

    /// <summary>A rounded limb or beam through the joints, with one outline.</summary>
    public void Limb(Color color, float width, params Vector3[] joints) =>
        Add(
            Middle(joints),
            () =>
            {
                var seen = Array.ConvertAll(joints, _facing.Seen);
                // The ink goes along the whole limb before the colour does; outlining each stretch
                // in turn would leave ink across the joints.
                Trace(seen, Vector2.Zero, Hues.Ink, width + 2 * Pen.Fine);
                Trace(seen, Vector2.Zero, color, width);
                // The highlight is for thick limbs. At a width of 0.2 it is 0.09 wide and shifted
                // by (-0.016, 0.036).
                if (width > 0.15f)
                    Trace(seen, new Vector2(-0.08f, 0.18f) * width, color.Lit(0.16f), width * 0.45f);
            }
        );

    /// <summary>A sheet that is seen from both sides.</summary>
    public void Cloth(Color color, params Vector3[] corners) =>
        Add(Middle(corners), () => pen.Polygon(color, Outline, Array.ConvertAll(corners, _facing.Seen)));

    /// <summary>A patch of colour on the part that was added last.</summary>
    public void Overlay(Color color, params Vector3[] corners) =>
        _parts.Add((_parts[^1].Rank, () => pen.Polygon(color, 0, Array.ConvertAll(corners, _facing.Seen))));

    /// <summary>A block on the middle of its base. A top narrower than the base makes a roof.</summary>
    public void Box(Vector3 foot, Vector3 size, Color color, float topWidth = 1)
    {
        // Four corners around the foot at a share of the height. Width narrows x alone, so a
        // roof's ridge runs along z.
        Vector3[] Ring(float height, float width) =>
            [
                .. ((Vector2[])[new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)]).Select(corner =>
                    foot + size * new Vector3(corner.X * width / 2, height, corner.Y / 2)
                ),
            ];
        var (low, high) = (Ring(0, 1), Ring(1, topWidth));
        Add(
            foot,
            () =>
            {
                // No sorting is needed among the walls: Face drops those turned away, and the
                // visible faces of a convex block don't overlap.
                for (var i = 0; i < 4; i++)
                {
                    var outwards = _facing.Seen(Middle([low[i], low[(i + 1) % 4]]) - foot);
                    Face(
                        color.Lit(outwards.X > 0.01f ? -0.28f : -0.08f),
                        low[i],
                        high[i],
                        high[(i + 1) % 4],
                        low[(i + 1) % 4]
                    );
                }
                // In reverse order, so that the top winds the same way as the walls when seen from
                // outside.
                Face(color.Lit(0.15f), high[3], high[2], high[1], high[0]);
            }
        );
    }

    /// <param name="spin">In quarters of a turn.</param>
    public void Wheel(Vector3 hub, float radius, float spin) =>
        Add(
            hub,
            () =>
            {
                // The wheel stands in the z-y plane. Its four spokes look the same after a quarter
                // turn, so a spin from 0 to 1 closes the loop without a jump.
                var wheel = Plane(hub, Vector3.UnitZ, Vector3.UnitY).At(0, 0, radius, -spin * MathF.PI / 2);
                wheel.Shape("M-1 0A1 1 0 0 0 1 0A1 1 0 0 0 -1 0Z", Hues.Beam, 0.1f);
                wheel
                    .Disc(0, 0, 0.72f, Hues.Sawn, 0)
                    .Lines("M-.7 0H.7M0 -.7V.7", Hues.Beam, 0.045f)
                    .Disc(0, 0, 0.2f, Hues.Steel);
            }
        );

    /// <summary>
    /// The mount does the walking, so a walking rider sits idle. The figure's origin goes 0.28 of
    /// its scale below the seat, 0.238 at the default.
    /// </summary>
    public void Rider(Vector3 seat, Outfit outfit, Common.State action, float phase, float scale = 0.85f) =>
        Flat(
            seat,
            at =>
                new Figure(at.At(0, -0.28f * scale, scale), outfit, turn) { IsSeated = true }.Draw(
                    action == Common.State.WALK ? Common.State.IDLE : action,
                    phase
                )
        );

    public void Draw()
    {
        // OrderBy is stable: parts of equal rank keep the order in which they were added, which
        // puts an Overlay right above its part.
        foreach (var (_, draw) in _parts.OrderBy(part => part.Rank))
            draw();
    }

    /// <summary>
    /// Needs at least one joint; an empty array throws.
    /// </summary>
    private static Vector3 Middle(Vector3[] joints) => joints.Aggregate(Vector3.Add) / joints.Length;

    /// <summary>
    /// A storey outweighs nearness as long as the parts' nearness differs by less than 10.
    /// </summary>
    private void Add(Vector3 joint, Action draw) => _parts.Add((Storey * 10 + _facing.Nearness(joint), draw));

    private Pen Plane(Vector3 origin, Vector3 across, Vector3 up)
    {
        var (x, y, at) = (_facing.Seen(across), _facing.Seen(up), _facing.Seen(origin));
        return pen.Within(new Matrix3x2(x.X, x.Y, y.X, y.Y, at.X, at.Y));
    }

    private void Trace(Vector2[] points, Vector2 shift, Color color, float width)
    {
        for (var i = 1; i < points.Length; i++)
            pen.Line(points[i - 1] + shift, points[i] + shift, color, width);
    }

    /// <summary>Drawn only when it faces the viewer.</summary>
    private void Face(Color color, params Vector3[] corners)
    {
        var seen = Array.ConvertAll(corners, _facing.Seen);
        // The cross product of the diagonals gives twice the signed area. Its sign tells front
        // from back, and faces seen nearly edge-on are left out. It needs four corners in winding
        // order.
        if (Shapes.Cross(seen[2] - seen[0], seen[3] - seen[1]) < -0.001f)
            pen.Polygon(color, Outline, seen);
    }
}
