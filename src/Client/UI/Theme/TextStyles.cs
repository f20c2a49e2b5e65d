/*
 * Builds each style from an earlier one, so a change to Body reaches all that don't override it.
 * Static fields are initialised from top to bottom, so a style must stand below the one it derives
 * from.
 */
namespace tovo.UI;

public static class TextStyles
{
    public static readonly TextStyle Body = new() { Size = 34, Color = Palette.Ink };
    public static readonly TextStyle Strong = Body with { Bold = true };
    public static readonly TextStyle Caption = Body with { Size = 28, Color = Palette.Faded };
    public static readonly TextStyle Heading = Strong with
    {
        Typeface = Typeface.Serif,
        Size = 40,
        Color = Palette.Oak,
    };

    /// <summary>Light with a dark edge, so that it reads on anything.</summary>
    public static readonly TextStyle Outlined = Strong with
    {
        Size = 32,
        Color = Palette.Cream,
        Outline = 3,
        OutlineColor = Palette.Outline,
        Red = Palette.BrightDanger,
    };

    /// <summary>
    /// Keeps the bold cream text and dark edge of Outlined.
    /// </summary>
    public static readonly TextStyle Button = Outlined with
    {
        Size = 36,
        Align = TextAlign.Center,
        Shadow = new Vector2(0, 2),
    };
    /// <summary>
    /// Takes its centring from Button; the edge and shadow grow along with the larger letters.
    /// </summary>
    public static readonly TextStyle Title = Button with
    {
        Typeface = Typeface.Serif,
        Size = 52,
        Outline = 4,
        Shadow = new Vector2(0, 3),
    };
}
