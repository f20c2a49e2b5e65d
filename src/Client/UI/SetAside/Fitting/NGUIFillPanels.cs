namespace tovo.UI;

/// <summary>On a screen taller than 9:16: the band of that shape, in its middle, that the older windows keep to.</summary>
public sealed class NGUIFillPanels : Singleton<NGUIFillPanels>
{
    private const float Tallest = 1.7777778f;

    private readonly Vector2? _givenSize;

    public Vector2 ScreenSize
    {
        get => _givenSize ?? Screen.Size;
        init => _givenSize = value;
    }
    public bool ResizeOnAndroid => ScreenSize.Y / ScreenSize.X > Tallest;

    /// <summary>In pixels; empty when the screen needs no band.</summary>
    public Rect AndroidSafeZone =>
        ResizeOnAndroid
            ? new Rect(0, (ScreenSize.Y - ScreenSize.X * Tallest) / 2, ScreenSize.X, ScreenSize.X * Tallest)
            : default;
}
