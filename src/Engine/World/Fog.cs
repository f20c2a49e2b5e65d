namespace Zund.Engine;

/// <summary>
/// A quad with a hole wherever a <see cref="FogMask"/> lies over it on the screen. Where a mask fades out, the lightest
/// parts of the picture last longest, so that the edge of a bank of clouds follows its billows.
/// </summary>
public sealed class Fog : Quad
{
    /// <summary>Whether the holes leave none of it in sight, where that is found out more quickly than by cutting them.</summary>
    public Func<bool>? IsLifted { get; init; }

    public override bool Covers(Ray ray)
    {
        var depth = 1f;
        foreach (var graphic in Active)
            depth *= (graphic as FogMask)?.FogLeftAt(ray) ?? 1;
        return depth > 0.5f;
    }

    internal override void Draw(WorldPainter painter)
    {
        if (IsLifted?.Invoke() == true)
            return;
        if (painter.BeginHoles())
            foreach (var graphic in Active)
                (graphic as FogMask)?.DrawHole(painter);
        base.Draw(painter);
    }
}
