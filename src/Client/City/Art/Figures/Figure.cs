/*
 * Draws one frame of a jointed person. Draw turns an action and phase into a few offsets (stride,
 * bob, swing), and the body methods queue their parts in _parts with a depth taken from Facing.
 * The queue is then painted from farthest to nearest, so one set of joints gives the right
 * overlaps in each facing. Only the ground shadow is painted at once, beneath everything. The
 * queue is not emptied afterwards, so make a new Figure for each call to Draw.
 */
namespace tovo.City.Art;

/// <summary>A small jointed person, feet on the pen's origin, turned as a <see cref="Facing"/> is.</summary>
internal sealed class Figure(Pen pen, Outfit outfit, float turn)
{
    private readonly Facing _facing = new(turn);
    private readonly List<(float Nearness, Action Draw)> _parts = [];

    /// <summary>Seen from the front and side he uses his far hand, or the tool would hide his face.</summary>
    private readonly int _toolSide = ToolSide(turn);

    /// <summary>A rider has neither legs nor a shadow of his own.</summary>
    public bool IsSeated { get; init; }

    /// <summary>Where in the picture he holds his tool while he does not use it.</summary>
    public static Vector2 Grip(float turn) => new Facing(turn).Seen(RestingHand(ToolSide(turn)));

    /// <summary>Draws an action at a phase of its loop, from 0 to 1.</summary>
    public void Draw(Common.State action, float phase)
    {
        var wave = MathF.Sin(phase * MathF.Tau);
        var stride = action == Common.State.WALK ? wave : 0;
        // A walker is highest, by 0.05, when his legs pass each other and lowest at full stride.
        // In other actions he sways by 0.015 either way.
        var bob = action == Common.State.WALK ? 0.05f * (1 - Math.Abs(wave)) : 0.015f * wave;

        // The tool rises slowly and falls fast.
        var swing =
            action == Common.State.ATTACK ? (phase < 0.7f ? 1 - phase / 0.7f : (phase - 0.7f) / 0.3f) : (float?)null;

        // Lift is the cosine where stride is the sine, so a foot is raised just while it moves
        // forward. At phase 0 the first leg is under the body and fully lifted, and at 0.25 it is
        // planted at full stride.
        if (!IsSeated)
            Stand(stride, action == Common.State.WALK ? MathF.Cos(phase * MathF.Tau) : 0);
        Add(new(0, 0, 0), () => Trunk(bob, 0.1f * (swing ?? 0)));
        if (outfit.Cape is { } cape)
            Add(
                new(0, 0, -0.15f),
                () => At(new(0, bob, -0.16f)).Shape("M-.17 .78H.17L.28 .2Q0 .1 -.28 .2Z", cape, 0.04f)
            );
        // The signs make each arm swing against the leg on its own side, whichever hand holds the
        // tool.
        ToolArm(bob, -stride * _toolSide, swing);
        ShieldArm(bob, stride * _toolSide);
        // OrderBy is stable, so parts of equal depth are painted in the order they were added.
        foreach (var (_, draw) in _parts.OrderBy(part => part.Nearness))
            draw();
    }

    /// <summary>
    /// Of the facings in steps of pi / 4, this picks out pi / 4 and pi / 2. Straight on and the two
    /// seen from behind give 1.
    /// </summary>
    private static int ToolSide(float turn) => turn is > 0.1f and < 2 ? -1 : 1;

    private static Vector3 RestingHand(int side) => new(0.32f * side, 0.46f, 0.22f);

    private void Stand(float stride, float lift)
    {
        pen.Oval(0.06f, 0, 0.32f, 0.17f, Hues.Gloom.WithAlpha(0.25f), 0);
        Leg(1, stride, lift);
        Leg(-1, -stride, -lift);
    }

    private void Leg(int side, float stride, float lift)
    {
        var foot = new Vector3(side * 0.1f, 0.04f + Math.Max(0, lift) * 0.09f, stride * 0.22f);
        // Taking off 1 keeps the legs beneath all other parts. A foot's own depth stays within
        // about 0.24 of zero, so the result is below -0.75, while the cape goes no lower than
        // -0.15.
        _parts.Add(
            (
                Nearness(foot) - 1,
                () =>
                {
                    pen.Rod(Seen(new(side * 0.09f, 0.38f, 0)), Seen(foot), Hues.Slate, 0.11f)
                        .Rod(Seen(foot), Seen(foot + Vector3.UnitZ * 0.07f), Hues.Beam, 0.11f);
                }
            )
        );
    }

    private void Trunk(float bob, float lean)
    {
        At(new(0, bob, lean / 2))
            .Shape("M-.22 .32Q0 .2 .22 .32L.19 .72Q0 .86 -.19 .72Z", outfit.Coat, 0.045f)
            .Shape("M.07 .28L.2 .33L.17 .71L.07 .76Z", outfit.Coat.Lit(-0.25f), 0)
            .Lines("M-.19 .45Q0 .36 .19 .45", Hues.Beam, 0.06f);
        var head = new Vector3(0, 0.98f + bob, lean);
        // Above a turn of 2 he is seen from behind, so the head is painted in the colour of hair
        // instead of skin.
        At(head).Disc(0, 0, 0.23f, turn > 2 ? Hues.Beam : outfit.Skin, 0.045f);
        // An eye is drawn only on the side turned to the viewer: both from the front, one in
        // profile at pi / 2, none from behind.
        foreach (var eye in (Vector3[])[new(0.08f, 0.03f, 0.17f), new(-0.08f, 0.03f, 0.17f)])
            if (Nearness(eye) > 0)
                At(head + eye).Oval(0, 0, 0.028f, 0.04f, Hues.Ink, 0);
        outfit.Hat(At(head));
    }

    private void ToolArm(float bob, float stride, float? swing)
    {
        var (pitch, hand) = swing is { } fall
            ? Strike(fall)
            : (0.12f + stride * 0.1f, RestingHand(_toolSide) + new Vector3(0, bob, stride * 0.1f));
        // The shaft is the tool's direction as seen and is not normalized, so a tool pointing at
        // the viewer looks shorter. The vector across it is normalized, which keeps the tool's
        // width. From the front it is mirrored.
        var (shaft, side) = (Seen(new(0, MathF.Cos(pitch), MathF.Sin(pitch))), turn < 0.1f ? -1 : 1);
        var across = Vector2.Normalize(new Vector2(shaft.Y, -shaft.X)) * side;
        Add(
            hand,
            () =>
            {
                // The tool is painted before the arm so that the hand closes over its handle.
                outfit.Tool(At(hand).Within(new Matrix3x2(across.X, across.Y, shaft.X, shaft.Y, 0, 0)));
                Arm(_toolSide, bob, hand);
            }
        );
    }

    private (float Pitch, Vector3 Hand) Strike(float fall)
    {
        // An outfit with an aim holds the tool at that fixed pitch and pushes it forward from 0.2
        // to 0.42 instead of swinging it.
        if (outfit.Aim is { } aim)
            return (aim, new Vector3(0.24f * _toolSide, 0.62f, 0.2f + 0.22f * fall));
        // The tool goes from leaning back at -0.5 to just past level at 1.7. The hand follows an
        // arc of radius 0.3, from height 0.98 above the shoulder to about 0.5 in front of the
        // body.
        var pitch = float.Lerp(-0.5f, 1.7f, fall);
        var (sin, cos) = MathF.SinCos(pitch + 0.5f);
        return (pitch, new Vector3(0.27f * _toolSide, 0.68f + 0.3f * cos, 0.3f * sin));
    }

    private void ShieldArm(float bob, float stride)
    {
        var hand = new Vector3(-0.28f * _toolSide, 0.45f + bob, 0.06f + stride * 0.14f);
        Add(
            hand,
            () =>
            {
                Arm(-_toolSide, bob, hand);
                if (outfit.Shield is { } color)
                    At(hand).Oval(0, 0.03f, 0.17f, 0.22f, color, 0.045f).Disc(0, 0.03f, 0.05f, Hues.Gold, 0.02f);
            }
        );
    }

    private void Arm(int side, float bob, Vector3 hand)
    {
        pen.Rod(Seen(new(side * 0.21f, 0.7f + bob, 0)), Seen(hand), outfit.Sleeves, 0.1f);
        At(hand).Disc(0, 0, 0.065f, outfit.Skin);
    }

    /// <summary>
    /// The depth is fixed when the part is queued, while the drawing waits for the sorted pass.
    /// </summary>
    private void Add(Vector3 joint, Action draw) => _parts.Add((Nearness(joint), draw));

    private Pen At(Vector3 joint) => pen.At(Seen(joint).X, Seen(joint).Y);

    private float Nearness(Vector3 joint) => _facing.Nearness(joint);

    private Vector2 Seen(Vector3 joint) => _facing.Seen(joint);
}
