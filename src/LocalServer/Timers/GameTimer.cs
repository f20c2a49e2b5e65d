namespace Zund.LocalServer;

/// <summary>Something that ends at a set time, whether or not the game is running then.</summary>
public sealed class GameTimer
{
    public required string Kind { get; init; }

    /// <summary>Tells apart timers of one kind, such as marches; 0 where there is only one.</summary>
    public long Id { get; init; }
    public DateTimeOffset EndsAt { get; set; }

    /// <summary>The full duration, which speed-ups leave as it was.</summary>
    public int Seconds { get; init; }

    /// <summary>Null unless it repeats.</summary>
    public TimeSpan? Period { get; set; }
    public int HelpsRequested { get; set; }
    public int HelpsReceived { get; set; }
    public JsonNode Details { get; set; } = new JsonObject();

    public int SecondsLeft(DateTimeOffset now) => (int)Math.Max(0, Math.Ceiling((EndsAt - now).TotalSeconds));

    /// <summary>The timer as the client reads it: its details, times and help counts.</summary>
    public JsonObject Describe(Player player) =>
        new JsonObject
        {
            ["time_left"] = SecondsLeft(player.World.Present),
            ["real_time"] = Seconds,
            ["helps_requested"] = HelpsRequested,
            ["helps_received"] = HelpsReceived,
        }.Merge(Details);

    /// <summary>For a repeating timer that is overdue, its latest turn up to that moment.</summary>
    internal DateTimeOffset LastTurnBy(DateTimeOffset now) =>
        Period is { } period && now > EndsAt ? now.AddTicks(-((now - EndsAt).Ticks % period.Ticks)) : EndsAt;
}
