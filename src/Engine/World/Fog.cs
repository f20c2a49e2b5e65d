namespace Zund.Engine;

/// <summary>
/// A quad with a hole wherever a <see cref="FogMask"/> lies over it on the screen. Where a mask fades out, the lightest
/// parts of the picture last longest, so that the edge of a bank of clouds follows its billows.
/// </summary>
public sealed class Fog : Quad
{
    internal override void Draw(WorldPainter painter)
    {
        if (painter.BeginHoles())
            foreach (var graphic in Active)
                (graphic as FogMask)?.DrawHole(painter);
        base.Draw(painter);
    }
}
