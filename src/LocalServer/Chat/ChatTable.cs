namespace Zund.LocalServer.Chat;

/// <param name="Languages">The code of the terms that lords speak in a language's channel, by its name. No other has one.</param>
public sealed record ChatTable(
    Dictionary<string, string> Languages,
    ChatTable.Letter[] Letters,
    ChatTable.Promoting Promotions
)
{
    /// <summary>What the game writes to each player once, when his castle has that level.</summary>
    /// <param name="Terms">The stem of its two terms. It also records that the letter was sent.</param>
    /// <param name="IsConversation">It comes as a mail from the adviser, not as a system message.</param>
    public sealed record Letter(
        string Terms,
        int CastleLevel,
        Dictionary<int, int>? Items,
        string? Link,
        bool IsConversation = false
    );

    public sealed record Promoting(int FromCastleLevel, int EveryDays);

    public static ChatTable Instance { get; } = Tables.Load<ChatTable>("chat");
}
