namespace tovo.Core;

public partial class GameManager
{
    public static Signal<ChatMessage> UpdateChatMessage { get; } = new();

    /// <param name="onCompletion">Hears whether the channel was joined, and its history.</param>
    public void JoinChannel(string channelId, Action<bool, List<ChatMessage>> onCompletion) =>
        Server.Ask(
            this,
            response => m_RequestManager.ChatJoinChannel(channelId, response),
            accepted: reply =>
                onCompletion(
                    true,
                    [.. reply.GetValue("channelHistory").Elements().Select(entry => new ChatMessage(entry))]
                ),
            refused: _ => onCompletion(false, [])
        );

    public void LeaveChannel(string channelId) =>
        StartRoutine(m_RequestManager.ChatLeaveChannel(channelId, new Response()));

    public void SendChatMessage(string channelId, string body, Action<Response>? onRefused = null) =>
        Server.Ask(
            this,
            response => m_RequestManager.ChatSendMessage(channelId, body, response),
            accepted: _ => AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.sendChatMessage),
            refused: refusal => Server.UnlessDone(refusal, () => onRefused?.Invoke(refusal))
        );

    private void BindChatPushes()
    {
        OnPush("onNewMessage", CountNewMessage);
        OnPush("onRefreshUnreadMessages", RefreshUnreadMessages);
        OnPush("onChatMessage", RelayChatMessage);
    }

    private static void RelayChatMessage(JsonNode? body)
    {
        var response = new Response();
        response.SetMessage(body);
        var message = new ChatMessage(response.Message);
        UpdateChatMessage.Fire(message);
        // The alliance's chat is all that tells of the other members.
        if (message is { MessageType: ChatMessage.ChatMessageType.Announcement, AnnouncementPhrase: not null })
            AllianceChanged.Fire();
    }

    private void ResetChat()
    {
        // The strip first: one that shows would follow the closing window to its channel, and join that.
        UIManager.Instance.HideChatPreview();
        WindowGameOverlay.Instance.HideChatFullWindow();
        blockedUsers.Clear();
        // A log-in can be repeated before the main scene has woken.
        if (ChatManager.HasInstance)
            ChatManager.Instance.OnDisconnectedFromGameServer();
    }

    private static void SwitchAllianceChat()
    {
        ChatManager.Instance.Disconnect(ChatChannel.Type.Alliance, callGameServer: true);
        ChatManager.Instance.TryJoinPriorityChannel();
        UIManager.Instance.ShowChatPreview();
        WindowGameOverlay.Instance.RebuildChatFullWindow();
    }
}
