namespace tovo.Chat;

/// <summary>One channel of the chat: whether it is joined, its recent history and what of that is unread.</summary>
public abstract class ChatChannel(ChatChannel.Type type)
{
    private List<ChatMessage> chatHistory = [];

    /// <summary>Tells the reply to the present join from one that a disconnection has overtaken.</summary>
    private int _joinTag;

    private IDisposable? _listening;

    public enum Type
    {
        Alliance,
        Kingdom,
        Language,
    }

    public enum Status
    {
        NotJoined,
        Connecting,
        Connected,
        ConnectError,
    }

    public event Action<ChatMessage>? OnNewChatMessageEv;

    public Type type { get; } = type;
    public string baseChannelId { get; set; } = "";
    public bool leaveChannelOnInactive { get; set; }
    public Status ChannelStatus { get; protected set; }
    public ReactiveProperty<int> UnreadMessagesCount { get; } = new();
    public bool IsActiveScreen { get; set; }

    /// <summary>The id that the server knows, as of the last connection.</summary>
    protected string gameChannelId { get; set; } = "";

    private bool IsWanted => ChannelStatus is Status.Connecting or Status.Connected;

    public string GetChannelId() => gameChannelId;

    public virtual string GetChannelLocalizedName() => "";

    /// <summary>False when the player cannot be in this channel.</summary>
    public virtual bool Connect()
    {
        if (IsWanted)
            return true;
        chatHistory = [];
        ChannelStatus = Status.Connecting;
        SetGameChannelId();
        ChatManager.Instance.ScheduleForJoin(this);
        return true;
    }

    public void SetAsActive(bool active)
    {
        IsActiveScreen = active;
        if (active)
        {
            Connect();
            UnreadMessagesCount.Value = 0;
        }
        else if (leaveChannelOnInactive)
            Disconnect(leaveChannel: true);
    }

    public void Disconnect(bool leaveChannel)
    {
        _listening?.Dispose();
        if (leaveChannel && ChannelStatus == Status.Connected)
            LeaveGameChannel();
        _joinTag++;
        (chatHistory, ChannelStatus, UnreadMessagesCount.Value) = ([], Status.NotJoined, 0);
    }

    public void JoinGameChannel()
    {
        var (tag, id) = (++_joinTag, gameChannelId);
        GameManager.Instance.JoinChannel(id, Answered);

        void Answered(bool success, List<ChatMessage> history)
        {
            if (tag == _joinTag)
                OnChannelJoinResponse(success, history);
            else if (success && !(IsWanted && id == gameChannelId))
                GameManager.Instance.LeaveChannel(id);
        }
    }

    public void LeaveGameChannel() => GameManager.Instance.LeaveChannel(gameChannelId);

    public void OnChannelJoinResponse(bool success, List<ChatMessage> history)
    {
        ChannelStatus = success ? Status.Connected : Status.ConnectError;
        if (!success)
            return;
        chatHistory = history;
        history.ForEach(message => message.Channel = gameChannelId);
        _listening?.Dispose();
        _listening = GameManager.UpdateChatMessage.Subscribe(OnChatMessage);
    }

    public virtual void OnChatMessage(ChatMessage msg)
    {
        // Pushes queue up, so one from before a second join can arrive behind the history that holds it.
        if (msg.Channel != gameChannelId || (msg.Id != 0 && chatHistory.Exists(known => known.Id == msg.Id)))
            return;
        if (!IsActiveScreen && msg.PlayerId != Game.Instance.User.Id)
            UnreadMessagesCount.Value++;
        chatHistory.Add(msg);
        OnNewChatMessageEv?.Invoke(msg);
        if (chatHistory.Count > ChatManager.Instance.maxMessagesInHistory)
            chatHistory.RemoveAt(0);
    }

    /// <summary>Sends the text; false when the channel is not joined.</summary>
    public bool SetChatMessage(string chatText, Action<Response>? onRefused = null)
    {
        if (ChannelStatus != Status.Connected)
            return false;
        GameManager.Instance.SendChatMessage(gameChannelId, chatText, onRefused);
        MetricsManager.LogEvent("CHAT_SEND_MESSAGE", new() { ["gameChannelId"] = gameChannelId, ["body"] = chatText });
        return true;
    }

    /// <param name="addTemplate">Where nothing has been said, gives a line of the adviser's instead.</param>
    public virtual IReadOnlyList<ChatMessage> GetHistory(bool addTemplate) =>
        addTemplate && ChannelStatus == Status.Connected && chatHistory.Count == 0
            ? Placeholder("ChatDefaultMessage")
            : chatHistory;

    protected static List<ChatMessage> Placeholder(string term) =>
        [new(GameManager.AdviserName, Localization.Get(term), "0")];

    protected virtual void SetGameChannelId() => gameChannelId = baseChannelId;
}
