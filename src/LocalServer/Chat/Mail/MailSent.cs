namespace Zund.LocalServer.Chat;

/// <summary>He has started a conversation.</summary>
public sealed record MailSent(Conversation Conversation, string Text);
