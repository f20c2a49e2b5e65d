namespace Zund.LocalServer.Chat;

/// <summary>The last lines of a channel, the oldest first. Part of the world's state, under the channel's key.</summary>
public sealed class ChatLog
{
    public const int MostLines = 40;

    /// <param name="Details">The speaker as he was then, in the client's words.</param>
    public sealed record Line(
        long Id,
        DateTimeOffset At,
        int PlayerId,
        string PlayerName,
        JsonNode Details,
        Phrase Words,
        bool IsAnnouncement
    )
    {
        // Always wrapped, so that no typed text can pass for an announcement.
        public object Describe(Channel channel) =>
            new
            {
                Id,
                timestamp = At,
                PlayerId,
                PlayerName,
                playerDetails = Details,
                body = Wire.ToJson(
                        new { type = IsAnnouncement ? "Announcement" : "Text", text = Words.In(channel.Language()) }
                    )
                    .ToJsonString(),
            };
    }

    public List<Line> Lines { get; init; } = [];
}
