namespace Zund.Engine;

/// <summary>
/// The window in logical units, origin bottom left. Whatever its shape, a page of 1080 x 1920 just fits into its middle;
/// in a 9:16 window the two are the same.
/// </summary>
public static class Screen
{
    public const int PageWidth = 1080;
    public const int PageHeight = 1920;

    /// <summary>From here on there is room for a page's width on either side of a button-wide middle.</summary>
    private const float WideShape = 1.2f;

    private static Rect? _safeArea;

    /// <summary>Raised between frames. What hangs on a canvas needs no notice: it is laid out anew by itself.</summary>
    public static Signal Resized { get; } = new();

    public static Vector2 Size { get; private set; } = PageSize;
    public static float Width => Size.X;
    public static float Height => Size.Y;
    public static Rect Rect => new(0, 0, Width, Height);

    public static Vector2 PageSize => new(PageWidth, PageHeight);

    /// <summary>Where the pages lie: the largest 9:16 area in the middle.</summary>
    public static Rect Page => Rect.FromCorners((Size - PageSize) / 2, (Size + PageSize) / 2);

    /// <summary>Whether the HUD spreads out along the window's edges, or stands upright as on a phone.</summary>
    public static bool IsWide => Width > Height * WideShape;

    /// <summary>What no notch or rounded corner covers: in a window, all of it.</summary>
    public static Rect SafeArea
    {
        get => _safeArea ?? Rect;
        set => _safeArea = value;
    }

    /// <summary>For right-to-left languages: flips the screen canvases and their hit tests. Text stays readable.</summary>
    public static bool Mirrored { get; set; }

    /// <summary>Takes on the shape of a window, whose size may be in any unit.</summary>
    public static void Resize(float width, float height)
    {
        var shape = new Vector2(Math.Max(1, width), Math.Max(1, height));
        var unit = Math.Min(shape.X / PageWidth, shape.Y / PageHeight);
        // An even number, so that the page lies on whole units.
        var size = new Vector2(MathF.Round(shape.X / unit / 2), MathF.Round(shape.Y / unit / 2)) * 2;
        if (size == Size)
            return;
        (Size, _safeArea) = (size, null);
        Canvas.FollowScreen();
        Resized.Fire();
    }
}
