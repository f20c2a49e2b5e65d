using System.Runtime.CompilerServices;

namespace Zund.Engine;

/// <summary>Unseen itself, it cuts the shape of its whole picture out of every <see cref="Fog"/>.</summary>
public sealed class FogMask : Quad
{
    private const int ShapeSide = 192;

    private static readonly ConditionalWeakTable<Sprite, AlphaMap> Shapes = [];

    private (AlphaMap Fine, AlphaMap Coarse)? _coarse;

    /// <summary>The side of the squares of the texture's pixels that count as one, which rounds off their corners.</summary>
    public int Grain { get; set; } = 1;

    internal override bool IsSeen => false;

    private AlphaMap? Shape =>
        Texture != null ? Coarse(Texture.Alphas)
        : Sprite != null ? Shapes.GetValue(Sprite, static sprite => AlphaMap.Of(sprite, ShapeSide))
        : IsSolid ? AlphaMap.Solid
        : null;

    internal void DrawHole(WorldPainter painter)
    {
        if (Shape is { } shape)
            painter.CutHole(Patch, shape);
    }

    private AlphaMap Coarse(AlphaMap fine)
    {
        if (Grain == 1)
            return fine;
        if (_coarse?.Fine != fine)
            _coarse = (fine, fine.Coarser(Grain));
        return _coarse.Value.Coarse;
    }
}
