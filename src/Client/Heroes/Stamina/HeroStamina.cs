namespace tovo.Heroes;

/// <summary>A snapshot of the stamina; the amount now is worked out from it and the server's clock.</summary>
public sealed class HeroStamina(JsonNode? message = null)
{
    private readonly int _amount = message.Int("amount");

    /// <summary>Stamina regained per hour.</summary>
    public int Production { get; } = message.Int("production");
    public int Capacity { get; } = message.Int("capacity");
    public DateTime UpdatedAt { get; } = message.Date("updatedAt") ?? default;

    public int Amount => AmountAt(Game.Instance.CurrentUtcTime);

    /// <summary>How full it is, from 0 to 1.</summary>
    public float Share => Capacity > 0 ? Math.Min(1, (float)Amount / Capacity) : 0;

    public int AmountAt(DateTime serverTime)
    {
        if (_amount >= Capacity)
            return _amount;
        // The clock may run a little behind the server's.
        var regained = Math.Max(0, (serverTime - UpdatedAt).TotalSeconds) * Production / 3600;
        return (int)Math.Min(Capacity, _amount + regained);
    }
}
