namespace Zund.LocalServer.Chat;

/// <summary>A letter from the game. Part of a player's state, under its id.</summary>
/// <param name="Items">Amounts by item id, for him to claim.</param>
/// <param name="ExpiresAt">When it is withdrawn, read or not.</param>
public sealed record SystemMessage(
    int Id,
    DateTimeOffset At,
    Phrase Subject,
    Phrase Body,
    string? Link,
    Dictionary<int, int>? Items,
    DateTimeOffset? ExpiresAt
)
{
    public bool Read { get; set; }
    public bool Claimed { get; set; }

    /// <summary>Nothing is lost if it goes.</summary>
    internal bool IsSettled => Read && (Items is null || Claimed);
}
