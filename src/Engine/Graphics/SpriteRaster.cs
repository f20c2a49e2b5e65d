namespace Zund.Engine;

/// <summary>One sprite's pixels at one scale: an image of its own at first, then a place on a shared sheet.</summary>
internal sealed class SpriteRaster(float scale, SpriteRegion region)
{
    public float Scale { get; } = scale;
    public SpriteRegion Region { get; set; } = region;
}
