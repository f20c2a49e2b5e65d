namespace Zund.LocalServer.Chat;

/// <summary>
/// One human's copy of a conversation: part of his state, under its id. Each party has his own, so that reading and
/// deleting concern nobody else. Lords keep none.
/// </summary>
/// <param name="PartyIds">The one who started it first. Empty when it goes to whoever is in the alliance.</param>
/// <param name="Details">Makes it an alliance's notice, which takes no reply.</param>
public sealed record Conversation(
    int Id,
    Phrase Subject,
    int[] PartyIds,
    int AllianceId = 0,
    Conversation.Notice? Details = null
)
{
    public sealed record Notice(string Type, int AllianceId, string AllianceName, string AllianceAcronym);

    public sealed record Letter(int SenderId, DateTimeOffset At, Phrase Body)
    {
        public bool Read { get; set; }
    }

    /// <summary>The oldest first.</summary>
    public List<Letter> Letters { get; init; } = [];

    internal bool IsUnread => Letters.Exists(letter => !letter.Read);
}
