using tovo.Map.Art;

namespace tovo.Map.Animations;

/// <summary>
/// The figures' sheets and their layout: from the left a block of frames for each kind, and from the bottom a block of
/// directions for each animation.
/// </summary>
public static class AnimationsManager
{
    /// <summary>The side of a frame.</summary>
    public const float ImageSize = 85;
    public const int MaxFrames = 6;
    public const int Directions = 8;
    public const int DefaultSortingLayer = MapLayers.Figures;

    /// <summary>Scouts fly over everything on the ground.</summary>
    public const int PlaneSortingLayer = MapLayers.OverFog;

    /// <summary>The rows of an animation's block.</summary>
    public static readonly Direction[] DirectionRows =
    [
        Direction.E,
        Direction.N,
        Direction.NE,
        Direction.NW,
        Direction.S,
        Direction.SE,
        Direction.SW,
        Direction.W,
    ];

    public static Sprite? FlagCarrierMaterial => Sprites.Get(TroopSheets.FlagCarrier);
    public static Sprite? ScoutMaterial => Sprites.Get(TroopSheets.Scout);
    public static Sprite? TraderMaterial => Sprites.Get(TroopSheets.Trader);

    /// <summary>The arena's fifth tier looks like the fourth.</summary>
    public static Sprite? TierMaterial(TroopTier tier) =>
        Sprites.Get(TroopSheets.OfTier((TroopTier)Math.Clamp((int)tier, 0, (int)TroopTier.T4)));
}
