namespace Zund.LocalServer.Royale;

/// <summary>Held by a human who is out of a match and still watches it. His castle is home again.</summary>
/// <param name="Seat">Where his castle stood last, which is where his client is told that it stands.</param>
/// <param name="Result">How he did, for one whose link was down as he was eliminated.</param>
public sealed record Spectator(long MatchId, Tile Seat, JsonNode? Result = null);
