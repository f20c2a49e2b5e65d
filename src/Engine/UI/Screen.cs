namespace Zund.Engine;

/// <summary>The portrait picture in logical pixels, origin bottom left. The window scales it to fit.</summary>
public static class Screen
{
    public const int Width = 1080;
    public const int Height = 1920;

    public static Vector2 Size => new(Width, Height);
    public static Rect Rect => new(0, 0, Width, Height);

    /// <summary>What no notch or rounded corner covers: in a window, all of it.</summary>
    public static Rect SafeArea { get; set; } = Rect;

    /// <summary>For right-to-left languages: flips the screen canvases and their hit tests. Text stays readable.</summary>
    public static bool Mirrored { get; set; }
}
