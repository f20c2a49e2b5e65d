using System.Runtime.CompilerServices;

namespace Zund.Engine;

/// <summary>Unseen itself, it cuts the shape of its whole picture out of every <see cref="Fog"/>.</summary>
public sealed class FogMask : Quad
{
    private const int ShapeSide = 192;

    private static readonly ConditionalWeakTable<Sprite, AlphaMap> Shapes = [];

    internal override bool IsSeen => false;

    private AlphaMap? Shape =>
        Sprite != null ? Shapes.GetValue(Sprite, static sprite => AlphaMap.Of(sprite, ShapeSide))
        : IsSolid ? AlphaMap.Solid
        : null;

    /// <summary>How much of the fog is left where the ray meets it, from 0 to 1.</summary>
    internal float FogLeftAt(Ray ray) =>
        Shape is { } shape && PlaceOn(ray) is { } place ? 1 - shape.At(place) / 255f : 1;

    internal void DrawHole(WorldPainter painter)
    {
        if (Shape is { } shape)
            painter.CutHole(Patch, shape);
    }
}
