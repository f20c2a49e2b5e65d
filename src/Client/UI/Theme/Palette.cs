/*
 * Holds the colours that text styles and widgets share, as red, green and blue in hex. TextStyles
 * copies several of them when it is initialised, so a change here reaches every style built on
 * that colour.
 */
namespace tovo.UI;

public static class Palette
{
    public static readonly Color Parchment = Color.Hex(0xF3E6C8);
    public static readonly Color Ink = Color.Hex(0x3A2A1A);
    public static readonly Color Oak = Color.Hex(0x6B4423);
    public static readonly Color Slate = Color.Hex(0x26323F);
    public static readonly Color Gold = Color.Hex(0xE8B23A);
    public static readonly Color Green = Color.Hex(0x4E9A3C);
    public static readonly Color Danger = Color.Hex(0xB8382E);
    public static readonly Color Blue = Color.Hex(0x2F5E9E);

    // Text on light panels, besides Ink, Oak and Danger.
    public static readonly Color Faded = Color.Hex(0x775F41);
    /// <summary>
    /// Darker than Green, so that it stands out as text on a light panel.
    /// </summary>
    public static readonly Color Good = Color.Hex(0x2F7422);

    // Text on dark panels.
    public static readonly Color Cream = Color.Hex(0xFFF8E4);
    /// <summary>
    /// Duller than Cream, for text on the same dark ground that should draw less notice.
    /// </summary>
    public static readonly Color Mist = Color.Hex(0xB4C0CC);
    public static readonly Color BrightGold = Color.Hex(0xFFD866);
    public static readonly Color BrightGood = Color.Hex(0xA4E463);
    /// <summary>
    /// Outlined text takes this as its Red, since Danger is itself too dark for a dark ground.
    /// </summary>
    public static readonly Color BrightDanger = Color.Hex(0xFF8672);

    /// <summary>Around light text and art.</summary>
    public static readonly Color Outline = Color.Hex(0x2E1A0C);

    /// <summary>Over whatever lies behind a dialog.</summary>
    public static readonly Color Scrim = Color.Hex(0x0E0A08, 0.68f);
}
