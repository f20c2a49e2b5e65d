namespace Zund.LocalServer.City;

/// <summary>The builders a player has beside the first.</summary>
public sealed class Builders
{
    public const int SecondSlot = 2;

    /// <summary>When each slot's hire ends; null for never.</summary>
    public Dictionary<int, DateTimeOffset?> Hired { get; init; } = [];

    /// <summary>The end of the perk that works as a second builder. The client learns of it with its subscription.</summary>
    public DateTimeOffset? PerkEndsAt { get; set; }

    /// <summary>Whether a hire of the second one would bring nothing.</summary>
    public bool NeedsNoHire(DateTimeOffset now) =>
        PerkEndsAt > now || (Hired.TryGetValue(SecondSlot, out var until) && until is null);

    public bool Has(int slot, DateTimeOffset now) =>
        slot == 1 || IsHired(slot, now) || slot == SecondSlot && PerkEndsAt > now;

    public bool IsHired(int slot, DateTimeOffset now) =>
        Hired.TryGetValue(slot, out var until) && (until is null || until > now);

    /// <summary>Hires a builder, or lengthens a hire that still runs.</summary>
    public static void Hire(Player player, int slot, TimeSpan duration)
    {
        var builders = player.Get<Builders>();
        var from = builders.IsHired(slot, player.Now) ? builders.Hired[slot] : player.Now;
        KeepUntil(player, slot, (from ?? throw Refuse("ServerBuilderAlreadyHired")) + duration);
    }

    /// <summary>Has a hire, if one runs, go on for as long as the builder would have come without it.</summary>
    public static void Lengthen(Player player, int slot, TimeSpan time)
    {
        var builders = player.Get<Builders>();
        if (builders.IsHired(slot, player.Now) && builders.Hired[slot] is { } end)
            KeepUntil(player, slot, end + time);
    }

    /// <summary>Holds a slot at least that long.</summary>
    public static void KeepUntil(Player player, int slot, DateTimeOffset expireAt)
    {
        var builders = player.Get<Builders>();
        if (builders.IsHired(slot, expireAt.AddTicks(-1)))
            return;
        builders.Hired[slot] = expireAt;
        player.Push("onRefreshBuilder", new { slot, expireAt });
    }
}
