/*
 * Names the fixed colours the drawing code picks from and, through Lit, derives sunnier and
 * shadier versions, so that one base colour can serve the several sides of an object. Lit mixes
 * towards one of two private end colours, and gives that end the alpha of the colour passed in, so
 * that the mix does not pull a translucent colour towards opaque.
 */
namespace tovo.City.Art;

/// <summary>The city's paint box.</summary>
internal static class Hues
{
    public static readonly Color Ink = Color.Hex(0x33210F);
    public static readonly Color Gloom = Color.Hex(0x241A1C);
    public static readonly Color Beam = Color.Hex(0x6B4423);
    public static readonly Color Wood = Color.Hex(0xB07A40);
    public static readonly Color Sawn = Color.Hex(0xEBC583);
    public static readonly Color Straw = Color.Hex(0xE5B64E);
    public static readonly Color Cream = Color.Hex(0xF8EBCB);
    public static readonly Color Snow = Color.Hex(0xF2F8FF);
    public static readonly Color Granite = Color.Hex(0xB3AC9F);
    public static readonly Color Iron = Color.Hex(0x565C6B);
    public static readonly Color Steel = Color.Hex(0xC9D4DE);
    public static readonly Color Gold = Color.Hex(0xF7C437);
    public static readonly Color Lamp = Color.Hex(0xFFDD70);
    public static readonly Color Flame = Color.Hex(0xFF8A26);
    public static readonly Color Red = Color.Hex(0xC43A2E);
    public static readonly Color Clay = Color.Hex(0xDB6B35);
    public static readonly Color Blue = Color.Hex(0x3570C2);
    public static readonly Color Teal = Color.Hex(0x35A396);
    public static readonly Color Green = Color.Hex(0x4E9A3C);
    public static readonly Color Purple = Color.Hex(0x7D4CB0);
    public static readonly Color Pink = Color.Hex(0xF08CA8);
    public static readonly Color Slate = Color.Hex(0x556279);
    public static readonly Color Grass = Color.Hex(0x7FA84A);
    public static readonly Color Leaf = Color.Hex(0x529436);
    public static readonly Color Fir = Color.Hex(0x2F7A4B);
    public static readonly Color Earth = Color.Hex(0xC5A267);
    public static readonly Color Soil = Color.Hex(0x855A33);
    public static readonly Color Water = Color.Hex(0x49A9D1);

    private static readonly Color Sunlight = Color.Hex(0xFFF6D2);
    private static readonly Color Shade = Color.Hex(0x2E2148);

    /// <summary>Warmer and paler above 0, cooler and darker below.</summary>
    public static Color Lit(this Color color, float light)
    {
        // At 0 the share is nothing and the colour comes back as it was, while -0.33 goes a third
        // of the way to Shade.
        if (light <= 0)
            return Color.Lerp(color, Shade.WithAlpha(color.A), -light);

        // Brightening before mixing keeps sunny colours from going chalky.
        var gain = 1 + light * 0.45f;
        // Red and green gain but blue does not, which warms the colour before the mix. For a light
        // of 0.4 the gain is 1.18 and the share of Sunlight 0.24.
        return Color.Lerp(color * new Color(gain, gain, 1), Sunlight.WithAlpha(color.A), light * 0.6f);
    }
}
