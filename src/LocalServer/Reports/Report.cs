namespace Zund.LocalServer.Reports;

/// <summary>One report in the shape that the client reads. Part of a player's state, under its id.</summary>
/// <param name="Type">The client's word for the kind, such as "gather".</param>
public sealed record Report(int Id, string Type, DateTimeOffset Timestamp, JsonNode Details)
{
    public bool Read { get; set; }

    /// <summary>Of an arena's match, with which it ends.</summary>
    public bool IsOfMatch { get; init; }
}
