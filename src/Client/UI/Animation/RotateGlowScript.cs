namespace tovo.UI;

/// <summary>The slow turn of the rays behind a prize.</summary>
public sealed class RotateGlowScript : Spin
{
    public RotateGlowScript() => DegreesPerSecond = -10;
}
