using SkiaSharp;

namespace Zund.Engine;

/// <summary>A quad with a hole wherever a <see cref="FogMask"/> lies over it on the screen.</summary>
public sealed class Fog : Quad
{
    internal override void Draw(WorldPainter painter)
    {
        using var layer = painter.BeginLayer();
        base.Draw(painter);
        foreach (var graphic in Active)
            (graphic as FogMask)?.Draw(painter, SKBlendMode.DstOut);
    }
}
