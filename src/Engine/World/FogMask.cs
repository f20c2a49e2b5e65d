namespace Zund.Engine;

/// <summary>Unseen itself, it cuts its shape out of every <see cref="Fog"/>.</summary>
public sealed class FogMask : Quad
{
    internal override bool IsSeen => false;

    internal void DrawHole(WorldPainter painter) => Draw(painter);
}
