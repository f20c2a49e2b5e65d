namespace Zund.LocalServer.Chat;

/// <summary>He has written to others for the first time in this conversation.</summary>
public sealed record MailSent(Conversation Conversation, string Text);
