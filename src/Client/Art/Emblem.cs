/*
 * Keeps each trade sign as a stored drawing action in units of its own, so a caller sets place and
 * size through the pen it passes to Draw. Nothing is painted until then, and one emblem can serve
 * many pens. Within a sign the calls run from back to front, and later shapes cover earlier ones.
 */
namespace tovo.City.Art;

/// <summary>The sign of a trade, drawn within a circle of radius 1.</summary>
internal sealed record Emblem(Action<Pen> Draw)
{
    public static readonly Emblem Cross = new(pen =>
        pen.Disc(0, 0, 1, Hues.Red)
            .Shape("M-.24 .72H.24V.24H.72V-.24H.24V-.72H-.24V-.24H-.72V.24H-.24Z", Color.White, 0)
    );

    public static readonly Emblem Swords = new(pen =>
    {
        foreach (var turn in (float[])[0.75f, -0.75f])
            pen.At(0, 0, 1, turn)
                .Shape("M-.16 -.8V1.2L0 1.55L.16 1.2V-.8Z", Hues.Snow)
                .Shape("M-.42 -.75H.42V-.95H.12V-1.4H-.12V-.95H-.42Z", Hues.Gold);
    });

    public static readonly Emblem Shield = new(pen =>
        pen.Shape("M-.8 .85H.8V0Q.7 -.7 0 -1.05Q-.7 -.7 -.8 0Z", Hues.Red)
            .Shape("M-.78 .1L0 .65L.78 .1L.7 -.3L0 .2L-.7 -.3Z", Hues.Gold, 0)
    );

    /// <summary>
    /// The handle comes before the body, whose right edge at 0.35 hides the handle's ends at 0.3.
    /// </summary>
    public static readonly Emblem Mug = new(pen =>
        pen.Disc(0, 0, 1.05f, Hues.Beam)
            .Lines("M.3 .25H.68V-.35H.3", Hues.Cream, 0.05f)
            .Rect(-0.5f, -0.62f, 0.85f, 1, Hues.Gold)
            .Oval(-0.08f, 0.45f, 0.55f, 0.27f, Color.White)
    );

    public static readonly Emblem Coin = new(pen =>
        pen.Disc(0, 0, 1, Hues.Gold, Pen.Outline)
            .Disc(0, 0, 0.74f, Hues.Lamp, 0)
            .Shape("M-.45 -.35H.45L.55 .35L.24 .08L0 .48L-.24 .08L-.55 .35Z", Hues.Clay, 0)
    );

    public static readonly Emblem Hammer = new(pen =>
        pen.At(0, 0, 1, -0.6f)
            .Rect(-0.14f, -1.1f, 0.28f, 1.7f, Hues.Sawn, Pen.Outline)
            .Rect(-0.7f, 0.35f, 1.4f, 0.7f, Hues.Steel, Pen.Outline)
    );

    /// <summary>
    /// The outline returns to its start at the top of the spine, and the last stroke then runs down
    /// to -0.55 as the fold.
    /// </summary>
    public static readonly Emblem Book = new(pen =>
        pen.Disc(0, 0, 1.05f, Hues.Purple)
            .Shape("M0 .35Q-.35 .6 -.75 .45V-.45Q-.35 -.3 0 -.55Q.35 -.3 .75 -.45V.45Q.35 .6 0 .35V-.55", Hues.Cream)
    );

    public static readonly Emblem Skull = new(pen =>
        pen.Shape("M-.4 -.8V-.4C-1.3 0 -.7 .9 0 .9C.7 .9 1.3 0 .4 -.4V-.8Z", Hues.Cream)
            .Disc(-0.33f, 0.12f, 0.22f, Hues.Ink, 0)
            .Disc(0.33f, 0.12f, 0.22f, Hues.Ink, 0)
    );

    public static readonly Emblem Clock = new(pen =>
        pen.Disc(0, 0, 1, Hues.Gold).Disc(0, 0, 0.78f, Hues.Cream, 0).Lines("M0 .6V0L.4 -.2", Hues.Ink, 0.04f)
    );

    /// <summary>
    /// Even points are tips at radius 1, odd ones notches at 0.76 pushed on by 0.7 of a step. From
    /// the tip at 0 degrees the edge slopes to a notch at 25.5 and jumps to the next tip at 30,
    /// which makes 12 slanted teeth.
    /// </summary>
    public static readonly Emblem Saw = new(pen =>
        pen.Polygon(
                Hues.Steel,
                Pen.Fine,
                [
                    .. Enumerable
                        .Range(0, 24)
                        .Select(i => Shapes.Polar((i + i % 2 * 0.7f) * MathF.Tau / 24, i % 2 == 0 ? 1 : 0.76f)),
                ]
            )
            .Disc(0, 0, 0.2f, Hues.Iron)
    );

    /// <summary>
    /// Spokes reach about 0.8, past the 0.72 hollow, so they join the rim, and the hub covers their
    /// crossing.
    /// </summary>
    public static readonly Emblem Wheel = new(pen =>
        pen.Disc(0, 0, 1, Hues.Beam, Pen.Outline)
            .Disc(0, 0, 0.72f, Hues.Gloom, 0)
            .Lines("M-.8 0H.8M0 -.8V.8M-.56 -.56L.56 .56M-.56 .56L.56 -.56", Hues.Wood, 0.05f)
            .Disc(0, 0, 0.2f, Hues.Steel)
    );
}
