namespace tovo.Core;

public partial class GameManager
{
    public static Signal<ChatMessage> UpdateChatMessage { get; } = new();

    /// <param name="onCompletion">Hears whether the channel was joined, and its history.</param>
    public void JoinChannel(string channelId, Action<bool, List<ChatMessage>> onCompletion) =>
        StartRoutine(IJoinChannel(channelId, onCompletion));

    public void LeaveChannel(string channelId) => StartRoutine(ILeaveChannel(channelId));

    public void SendChatMessage(string channelId, string body, Action? onRefused = null) =>
        StartRoutine(IChatSendMessage(channelId, body, onRefused));

    private IEnumerator IJoinChannel(string channelId, Action<bool, List<ChatMessage>> onCompletion)
    {
        var response = new Response();
        yield return m_RequestManager.ChatJoinChannel(channelId, response);
        var history = response.Message.GetValue("channelHistory").Elements();
        onCompletion(response.Succeeded, [.. history.Select(entry => new ChatMessage(entry))]);
    }

    private IEnumerator ILeaveChannel(string channelId) => m_RequestManager.ChatLeaveChannel(channelId, new Response());

    private IEnumerator IChatSendMessage(string channelId, string body, Action? onRefused)
    {
        BlockUI();
        var response = new Response();
        yield return m_RequestManager.ChatSendMessage(channelId, body, response);
        if (response.Succeeded)
            AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.sendChatMessage);
        else
            onRefused?.Invoke();
        UnBlockUI();
    }

    private void BindChatPushes()
    {
        OnPush("onNewMessage", CountNewMessage);
        OnPush("onNewReport", CountNewReport);
        OnPush("onRefreshUnreadMessages", RefreshUnreadMessages);
        OnPush("onChatMessage", RelayChatMessage);
    }

    private static void RelayChatMessage(JsonNode? body)
    {
        var response = new Response();
        response.SetMessage(body);
        UpdateChatMessage.Fire(new ChatMessage(response.Message));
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
