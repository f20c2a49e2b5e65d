using SkiaSharp;

namespace tovo.Boosts;

/// <summary>Makes an icon out of other icons: a subject, and the marks that say what is done to it.</summary>
internal static class Collage
{
    private const float Side = 128;

    private static readonly SKRect Whole = SKRect.Create(Side, Side);
    private static readonly SKRect Subject = SKRect.Create(0, 0, 114, 114);
    private static readonly SKRect Corner = SKRect.Create(64, 62, 64, 64);
    private static readonly SKRect OnSubject = SKRect.Create(25, 24, 62, 62);
    private static readonly SKRect InWreath = SKRect.Create(18, 10, 92, 92);

    /// <summary>A subject that gives way to a badge in the lower right corner.</summary>
    public static void Badged(string name, string subject, string badge) =>
        Layer(name, (subject, Subject), (badge, Corner));

    /// <summary>A badged subject that bears a crest.</summary>
    public static void Crested(string name, string subject, string crest, string badge) =>
        Layer(name, (subject, Subject), (crest, OnSubject), (badge, Corner));

    /// <summary>The higher grade of a subject, in a laurel wreath.</summary>
    public static void Wreathed(string name, string subject) =>
        Layer(name, ("badge_laurel", Whole), (subject, InWreath));

    private static void Layer(string name, params (string Sprite, SKRect Place)[] layers) =>
        Sprites.Paint(
            name,
            Side,
            canvas =>
            {
                foreach (var (sprite, place) in layers)
                    Sprites.Get(sprite)?.Paint(canvas, place);
            }
        );
}
