namespace tovo.Construction;

/// <summary>The free openings of one tavern chest.</summary>
public sealed class TavernChestState(JsonNode? crate)
{
    /// <summary>When the next free opening is due.</summary>
    public DateTime AvailableDate { get; } =
        crate.Has("availableAt") ? Utils.FromUnixTime(crate.Long("availableAt")) : default;

    /// <summary>Free openings used today.</summary>
    public int OpenedCount { get; } = crate.Int("claimed");
    public int DailyCount { get; } = crate.Int("dailyCount");

    public bool IsAvailableFree => Utils.GetTimeLeft(AvailableDate) == 0 && OpenedCount < DailyCount;
}
