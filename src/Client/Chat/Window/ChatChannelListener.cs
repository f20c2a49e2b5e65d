/*
 * Ties OnNewChatMessage to the channel's event from creation to destruction, so a disabled
 * subclass still hears messages. An override of OnCreated or OnDestroyed must call the base.
 */
namespace tovo.UI;

/// <summary>A part of the chat that belongs to one channel.</summary>
public abstract class ChatChannelListener(ChatChannel.Type type) : Component
{
    public ChatChannel.Type type { get; } = type;

    protected ChatChannel Channel => field ??= ChatManager.Instance.GetChatChannel(type);

    protected virtual void OnNewChatMessage(ChatMessage msg) { }

    protected override void OnCreated() => Channel.OnNewChatMessageEv += OnNewChatMessage;

    protected override void OnDestroyed() => Channel.OnNewChatMessageEv -= OnNewChatMessage;
}
