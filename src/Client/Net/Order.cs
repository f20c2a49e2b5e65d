namespace tovo.Net;

/// <summary>A request that changes something, with the numbers by which the server knows it again on another link.</summary>
/// <param name="Body">Null for one that must not be carried out later.</param>
internal sealed record Order(string UserId, long Link, ulong Number, string Route, JsonObject? Body)
{
    public DateTime SentAt { get; } = Clock.UtcNow;

    /// <summary>The player need not hear what became of it.</summary>
    public bool IsMinor { get; set; }

    /// <summary>What the player is told of it.</summary>
    public (string TitleTerm, string TextTerm) End { get; set; }

    /// <summary>Called after the next log-in, if it was not carried out.</summary>
    public Action? GiveBack { get; set; }

    public bool Repeats(Order other) =>
        (UserId, Route) == (other.UserId, other.Route) && JsonNode.DeepEquals(Body, other.Body);
}
