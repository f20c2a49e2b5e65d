namespace tovo.Core;

public partial class Game
{
    private const uint maxGiftLevelForSearch = 50;
    private const uint FreeSpeedUpWithoutVip = 300;

    public static Dictionary<uint, VipLevel> VIPLevels { get; set; } = [];

    public ReactiveProperty<VIPState?> VipState { get; } = new();

    /// <summary>The benefits in force; none while VIP is not active.</summary>
    public VipLevel? ActiveVipLevel =>
        VipState.Value is { IsActive: true } vip ? VIPLevels.GetValueOrDefault(vip.Level) : null;

    public bool CanVipRise => MissingVipPoints > 0;

    /// <summary>To the highest level. What is gained beyond it does nothing.</summary>
    public long MissingVipPoints =>
        Math.Max(
            0,
            VIPLevels.Where(level => level.Key > (VipState.Value?.Level ?? 0)).Sum(level => level.Value.PointsNedeed)
                - (VipState.Value?.Points ?? 0)
        );

    /// <summary>A timed action with at most this many seconds left can be finished free.</summary>
    public uint FreeSpeedUpSeconds => ActiveVipLevel?.FreeSpeedUp * 60 ?? FreeSpeedUpWithoutVip;

    public uint FindFirstVIPLevelForCollectAllGifts()
    {
        for (uint level = 1; level < maxGiftLevelForSearch; level++)
            if (VIPLevels.GetValueOrDefault(level) is { CollectAllGifts: true })
                return level;
        return maxGiftLevelForSearch;
    }

    public bool AnyVIPLevelHasCollectAllEnabled() => VIPLevels.Values.Any(level => level.CollectAllGifts);

    public string GetCollectGiftsMessageDescription() =>
        Localization.Get("CollectAllQuestsButtonDescription", ("LEVEL", FindFirstVIPLevelForCollectAllGifts()));
}
