namespace Zund.LocalServer.Alliances;

/// <summary>One member's copy of a gift. What it holds is drawn as it is opened, unless it is an event's gold.</summary>
public sealed record AllianceGift(int Id, int Type, DateTimeOffset ExpireAt)
{
    public const int EventGold = 100;

    public sealed record Content(int? ItemId = null, int? LoyaltyPoints = null, int? Gold = null);

    /// <summary>Bought or won by its owner: it waits longer, and whatever else waits.</summary>
    public bool IsOwn { get; init; }

    /// <summary>Who bought the pack that brought it.</summary>
    public string? PlayerName { get; init; }
    public int? PackId { get; init; }
    public Content? Reward { get; set; }
    public bool IsOpened { get; set; }

    public bool Waits(DateTimeOffset now) => !IsOpened && now <= ExpireAt;

    public object Describe(DateTimeOffset now) =>
        new
        {
            Id,
            giftType = Type,
            status = IsOpened ? "collected"
            : Waits(now) ? "available"
            : "expired",
            PlayerName,
            PackId,
            Reward,
            ExpireAt,
        };
}
