namespace Zund.LocalServer.City;

/// <summary>The builders a player has beside the first.</summary>
public sealed class Builders
{
    /// <summary>When each slot's hire ends; null for never.</summary>
    public Dictionary<int, DateTimeOffset?> Hired { get; init; } = [];

    public bool Has(int slot, DateTimeOffset now) =>
        slot == 1 || Hired.TryGetValue(slot, out var until) && (until is null || until > now);

    /// <summary>Hires a builder, or lengthens a hire that still runs.</summary>
    public static void Hire(Player player, int slot, TimeSpan duration)
    {
        var builders = player.Get<Builders>();
        var from = builders.Has(slot, player.Now) ? builders.Hired.GetValueOrDefault(slot) : player.Now;
        var expireAt = (from ?? throw Refuse("ServerBuilderAlreadyHired")) + duration;
        builders.Hired[slot] = expireAt;
        player.Push("onRefreshBuilder", new { slot, expireAt });
    }
}
