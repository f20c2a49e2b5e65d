namespace tovo.City;

/// <summary>The extra builders that the player holds.</summary>
public sealed partial class BuilderSlots(JsonNode? json = null)
{
    /// <summary>Expiry on the server's clock by slot number; no date means permanent.</summary>
    public Dictionary<int, DateTime?> Builders { get; set; } = Read(json);

    public static string BoosterKey(int slot) => $"builderSlot{slot}";

    public bool HasActiveSlot(int slot) =>
        Builders.TryGetValue(slot, out var until) && (until == null || until > Utils.ServerNow);

    public void ActivateBuilder(int slot, DateTime? expireDate)
    {
        Builders[slot] = expireDate;
        Game.Instance.AddActiveBoost(Booster.Until(expireDate, BoosterKey(slot)));
    }

    // A null member is a permanent slot here, so the readers that skip nulls will not do.
    private static Dictionary<int, DateTime?> Read(JsonNode? json) =>
        (json as JsonObject ?? []).ToDictionary(
            slot => ConvertJson.ToInt32(slot.Key),
            slot => Utils.GetDateValue(slot.Value)
        );
}
