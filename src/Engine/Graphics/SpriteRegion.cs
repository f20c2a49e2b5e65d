using SkiaSharp;

namespace Zund.Engine;

/// <summary>Where a rasterised sprite lies: an image and pixels in it, y down. Good for the current frame only.</summary>
public readonly record struct SpriteRegion(SKImage Image, SKRect Source);
