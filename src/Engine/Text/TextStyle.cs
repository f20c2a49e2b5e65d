namespace Zund.Engine;

/// <summary>How a text looks before its markup has a say. Derive one from another with <c>with</c>.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Default = new();

    public Typeface Typeface { get; init; }
    public float Size { get; init; } = 32;
    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public Color Color { get; init; } = Color.White;
    public TextAlign Align { get; init; }

    /// <summary>How far the outline reaches beyond the letters; 0 for none.</summary>
    public float Outline { get; init; }
    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>The shadow's offset, y down; zero for none.</summary>
    public Vector2 Shadow { get; init; }
    public Color ShadowColor { get; init; } = Color.Black.WithAlpha(0.5f);

    /// <summary>Takes the place of any red, which reads on no dark or coloured ground.</summary>
    public Color? Red { get; init; }

    /// <summary>A factor on the font's own line height.</summary>
    public float LineHeight { get; init; } = 0.92f;

    /// <summary>False prints tags as they stand: for anything a player wrote.</summary>
    public bool Markup { get; init; } = true;
}
