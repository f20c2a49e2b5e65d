namespace tovo.Store;

/// <summary>The player's VIP standing. Only the server ends VIP: a state stays active past its expiry date.</summary>
public class VIPState(JsonNode? json = null)
{
    public uint Level { get; } = json.UInt("level");

    /// <summary>Collected towards the next level.</summary>
    public uint Points { get; } = json.UInt("points");
    public uint DaysInARow { get; } = json.UInt("daysInARow");
    public bool NineDaysBonus { get; } = json.Bool("nineDaysBonus");
    public bool IsActive { get; } = json.Has("expireAt");
    public DateTime ExpireDate { get; } = json.Date("expireAt") ?? default;
}
