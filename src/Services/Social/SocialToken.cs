namespace Zund.Services;

// Not a record, whose text form would give the token away in a log.
public sealed class SocialToken(string userId, string text, DateTime expiresAt)
{
    public string UserId => userId;
    public string Text => text;

    /// <summary>In UTC.</summary>
    public DateTime ExpiresAt => expiresAt;
}
