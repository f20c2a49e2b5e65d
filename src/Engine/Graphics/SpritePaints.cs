/*
 * Looks up a Skia paint by rounded tint and grey flag, building its colour filter on a miss; each
 * thread has its own cache, and opacity is set anew on every call.
 */
using SkiaSharp;

namespace Zund.Engine;

/// <summary>Tinting and greying without allocating on every draw. A tint above 1 brightens.</summary>
internal static class SpritePaints
{
    private const int MostPaints = 256;

    private static readonly Vector3 Luma = new(0.3f, 0.59f, 0.11f);

    [ThreadStatic]
    private static Dictionary<Key, SKPaint>? _paints;

    public static SKPaint For(Color? tint, bool grey)
    {
        var color = tint ?? Color.White;
        var key = new Key(Level(color.R), Level(color.G), Level(color.B), grey);
        _paints ??= [];
        if (!_paints.TryGetValue(key, out var paint))
        {
            if (_paints.Count == MostPaints)
                _paints.Clear();
            _paints[key] = paint = new SKPaint { ColorFilter = Filter(key) };
        }
        // Alpha is not in the key, so calls that differ only in opacity share one paint: draw with
        // it before this thread asks again, and don't dispose it.
        paint.Color = Color.White.WithAlpha(color.A);
        return paint;
    }

    /// <summary>
    /// Has no upper limit, so brightening survives: 1.5 becomes 383, which Filter divides back to
    /// about 1.5.
    /// </summary>
    private static int Level(float channel) => Math.Max(0, (int)(channel * 255 + 0.5f));

    private static SKColorFilter? Filter(Key key)
    {
        var (r, g, b) = (key.Red / 255f, key.Green / 255f, key.Blue / 255f);
        if (key.Grey)
            return Mixing(Luma * r, Luma * g, Luma * b);
        if (r > 1 || g > 1 || b > 1)
            return Mixing(Vector3.UnitX * r, Vector3.UnitY * g, Vector3.UnitZ * b);
        return r + g + b == 3 ? null : SKColorFilter.CreateBlendMode(new Color(r, g, b), SKBlendMode.Modulate);
    }

    /// <summary>
    /// The last row passes alpha through unchanged.
    /// </summary>
    private static SKColorFilter Mixing(Vector3 red, Vector3 green, Vector3 blue) =>
        SKColorFilter.CreateColorMatrix([.. Row(red), .. Row(green), .. Row(blue), 0, 0, 0, 1, 0]);

    private static float[] Row(Vector3 shares) => [shares.X, shares.Y, shares.Z, 0, 0];

    private readonly record struct Key(int Red, int Green, int Blue, bool Grey);
}
