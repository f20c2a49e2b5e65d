using System.Runtime.CompilerServices;

namespace Zund.Engine;

/// <summary>A coarse map of where a sprite is solid, for picking by its outline. Made at the first question.</summary>
internal static class Silhouette
{
    private const int Side = 64;

    /// <summary>Shadows and smoke are thinner than this.</summary>
    private const byte SolidAlpha = 150;

    private static readonly ConditionalWeakTable<Sprite, AlphaMap> Masks = [];

    /// <param name="uv">From 0 to 1, v up.</param>
    public static bool IsSolidAt(this Sprite sprite, Vector2 uv)
    {
        var mask = Masks.GetValue(sprite, static sprite => AlphaMap.Of(sprite, Side));
        return mask.At(uv) >= SolidAlpha;
    }
}
