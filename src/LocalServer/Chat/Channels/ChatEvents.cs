namespace Zund.LocalServer.Chat;

/// <summary>A world event, raised before the player is sent the channel's history.</summary>
public sealed record ChannelOpened(Channel Channel, int PlayerId);

/// <summary>He has written a line.</summary>
public sealed record ChatMessageSent(Channel Channel, string Text);
