using tovo.Map.Animations;
using tovo.Map.Art;

namespace tovo.Map;

/// <summary>How large each kind of figure is, how it is animated and where it stands in a formation.</summary>
public sealed class MapObjectsData
{
    private const int HighestTier = 5;

    /// <summary>From the front of a formation to its back.</summary>
    private static readonly Type[] drawingOrder =
    [
        Type.FlagCarrier,
        Type.Hero,
        Type.Infantry,
        Type.Siege,
        Type.Ranged,
        Type.Cavalry,
        Type.Scout,
        Type.Rebel,
        Type.SecondaryHero,
        Type.Any,
        Type.Trader,
    ];

    private readonly List<ObjectGraphicData> graphicsData =
    [
        .. from type in (Type[])[Type.Infantry, Type.Ranged, Type.Cavalry, Type.Siege, Type.Rebel]
        from tier in Enumerable.Range(1, HighestTier)
        select new ObjectGraphicData(type, tier, type == Type.Ranged || (type == Type.Siege && tier > 1)),
        new(Type.Scout),
        new(Type.FlagCarrier),
        new(Type.Trader),
    ];

    private readonly List<ObjectSizeData> sizeData =
    [
        new(Type.Infantry, Vector2.One) { _attackAnimationTargetFps = 9 },
        new(Type.Ranged, new(1.2f, 1)) { _attackAnimationTargetFps = 5 },
        new(Type.Cavalry, new(1.6f), TroopSheets.Bulk),
        new(Type.Siege, new(1.7f), TroopSheets.Bulk) { _attackAnimationTargetFps = 4 },
        new(Type.Rebel, new(0.8f, 0.72f)) { hasIncreasedScaleByTier = true, addScaleFactorForTier = 0.02f },
        new(Type.Scout, Vector2.One, 1.8f) { _attackAnimationTargetFps = 10 },
        new(Type.FlagCarrier, Vector2.One),
        new(Type.Trader, new(1.8f), 1.2f * TroopSheets.Bulk),
    ];

    /// <summary>The first four are the server's kinds of troop.</summary>
    public enum Type
    {
        Hero,
        Infantry,
        Ranged,
        Cavalry,
        Siege,
        Scout,
        Rebel = 10,
        SecondaryHero,
        FlagCarrier = 50,
        Any = 99,
        Trader,
    }

    /// <summary>The footprint of one figure at scale 1.</summary>
    public Vector2 baseTroopSize { get; } = new(0.44f, 0.46f);

    public static int DrawingOrderOf(Type type) => Array.IndexOf(drawingOrder, type);

    /// <summary>What has no picture of its own looks like the nearest tier of its kind, or else like infantry.</summary>
    public ObjectGraphicData GraphicsOf(Type type, int tier) =>
        graphicsData.Where(entry => entry.type == type).MinBy(entry => Math.Abs(entry.tier - tier)) ?? graphicsData[0];

    public ObjectSizeData SizeOf(Type type) => sizeData.Find(entry => entry.type == type) ?? sizeData[0];

    public sealed record ObjectGraphicData(Type type, int tier = 1, bool hasProjectiles = false);

    /// <param name="scale">Its footprint, in <see cref="baseTroopSize"/>s.</param>
    public sealed record ObjectSizeData(Type type, Vector2 scale, float extraGraphicScale = 1)
    {
        public bool hasIncreasedScaleByTier { get; init; }
        public float addScaleFactorForTier { get; init; } = 0.15f;
        public int _attackAnimationFramesCount { get; init; } = AnimationsManager.MaxFrames;
        public int _attackAnimationTargetFps { get; init; } = 7;

        // These two loops last a second, so their rate is their number of frames as well.
        public int _idleAnimationTargetFps { get; init; } = AnimationsManager.MaxFrames;
        public int _walkAnimationTargetFps { get; init; } = AnimationsManager.MaxFrames;

        public Vector2 FootprintAt(int tier) => scale * Growth(tier);

        public float GraphicScaleAt(int tier) => extraGraphicScale * Growth(tier - 1);

        private float Growth(int steps) => hasIncreasedScaleByTier ? 1 + addScaleFactorForTier * steps : 1;
    }
}
