/*
 * Queues the joins of chat channels and routes the player's messages to the active one. A
 * channel's Connect sets its status to Connecting and calls ScheduleForJoin; OnUpdate then starts
 * the join of the head of the queue and drops it once that status has changed. The status kept by
 * the channel is therefore what moves the queue on. A lost connection must go through
 * OnDisconnectedFromGameServer, which resets queue and channels together.
 */
namespace tovo.Chat;

/// <summary>Holds the channels, knows which the player is looking at, and joins them one at a time.</summary>
public sealed class ChatManager : Singleton<ChatManager>
{
    /// <summary>
    /// GetChatChannel needs an entry for each type. The language channel has no base id because it
    /// takes its id from Game when it connects.
    /// </summary>
    private readonly List<ChatChannel> registeredChannels =
    [
        new AllianceChat { baseChannelId = "alliance" },
        new KingdomChat { baseChannelId = "kingdom" },
        new LanguageChat { leaveChannelOnInactive = true },
    ];

    /// <summary>
    /// In order of preference: TryJoinPriorityChannel stops at the first whose Connect returns
    /// true.
    /// </summary>
    private readonly ChatChannel.Type[] joinChannelsOnConnectToServer =
    [
        ChatChannel.Type.Alliance,
        ChatChannel.Type.Kingdom,
    ];
    private readonly List<ChatChannel> joinChannelQueue = [];
    private ChatChannel? currentActiveChannel;
    private ChatChannel? currentJoiningChannel;

    /// <summary>
    /// Applied as a pushed message is added: with 40 held, the next one drops the oldest.
    /// </summary>
    public int maxMessagesInHistory => 40;

    public ChatChannel.Type CurrentActiveChatChannel
    {
        get => currentActiveChannel?.type ?? ChatChannel.Type.Language;
        set
        {
            // Compares with the field, not the getter, whose fallback is Language; so choosing
            // Language while nothing is active still connects it.
            if (value == currentActiveChannel?.type)
                return;
            currentActiveChannel = GetChatChannel(value);
            registeredChannels.ForEach(channel => channel.SetAsActive(channel.type == value));
        }
    }

    public ChatChannel GetChatChannel(ChatChannel.Type channel) => registeredChannels.First(it => it.type == channel);

    public void TryJoinPriorityChannel()
    {
        ClearJoinQueue();
        // Connect has effects, so the lazy search matters: once the alliance channel accepts, the
        // kingdom channel is not queued. SetAsActive calls Connect again, which returns at once
        // because the channel is already Connecting.
        if (
            joinChannelsOnConnectToServer.Select(GetChatChannel).FirstOrDefault(channel => channel.Connect()) is
            { } first
        )
            (currentActiveChannel = first).SetAsActive(true);
    }

    public bool Connect(ChatChannel.Type channel, bool forceReconnect)
    {
        // Without this, Connect would return true for a channel that is Connecting or Connected
        // and start no new join.
        if (forceReconnect)
            Disconnect(channel, callGameServer: true);
        return GetChatChannel(channel).Connect();
    }

    public void Disconnect(ChatChannel.Type channel, bool callGameServer) =>
        GetChatChannel(channel).Disconnect(callGameServer);

    public void OnDisconnectedFromGameServer()
    {
        ClearJoinQueue();
        registeredChannels.ForEach(channel => channel.Disconnect(leaveChannel: false));
    }

    /// <summary>False when the active channel is not joined.</summary>
    public bool SendChatMessage(string chatText, Action<Response>? onRefused = null) =>
        currentActiveChannel?.SetChatMessage(chatText, onRefused) == true;

    public bool MessageHasAtAllEnabled(ChatMessage msg) =>
        msg.Channel == GetChatChannel(ChatChannel.Type.Alliance).GetChannelId();

    public void ScheduleForJoin(ChatChannel ch)
    {
        // It has been connected anew, and needs a join of its own.
        if (ch == currentJoiningChannel)
            currentJoiningChannel = null;
        if (!joinChannelQueue.Contains(ch))
            joinChannelQueue.Add(ch);
    }

    public void ClearJoinQueue()
    {
        // Or they would wait for ever for a join that is never sent.
        foreach (
            var waiting in joinChannelQueue.Where(channel => channel.ChannelStatus == ChatChannel.Status.Connecting)
        )
            waiting.Disconnect(leaveChannel: false);
        joinChannelQueue.Clear();
        currentJoiningChannel = null;
    }

    protected override void OnUpdate()
    {
        if (joinChannelQueue is not [var first, ..])
            return;
        // The head stays queued while its join runs. When it is joined, refused or disconnected,
        // one update removes it and a later one starts the next join.
        if (first.ChannelStatus != ChatChannel.Status.Connecting)
        {
            currentJoiningChannel = null;
            joinChannelQueue.RemoveAt(0);
        }
        else if (currentJoiningChannel == null)
            (currentJoiningChannel = first).JoinGameChannel();
    }
}
