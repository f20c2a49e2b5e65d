/*
 * Fills a channel's list with views borrowed from the parent window's pool. Enabling it starts
 * Load, which blocks the UI, waits out the connection and calls LoadScreen; later messages come in
 * through OnNewChatMessage. Disabling it gives the views back and lifts the block. activeMessages
 * holds the views in the order they were added, and Retire is the way out of it.
 */
namespace tovo.UI;

/// <summary>One channel's list of messages, filled whenever it is shown.</summary>
public sealed class ChatFullScreen(ChatChannel.Type type, ChatFullWindow parentWindow, Node? heading)
    : ChatChannelListener(type)
{
    private const float animDuration = 0.1f;

    private readonly List<UIBaseChatMessage> activeMessages = [];
    private readonly ScrollView scrollRect = Theme.List();
    private readonly Node _silence = Theme.Empty("ChatDefaultMessage", "icon_chat").Align(Align.Center).Hidden();
    private bool _isLoading;

    public enum ScrollDirection
    {
        Top,
        Bottom,
    }

    public bool Show
    {
        set => SetActive(value);
    }

    private Node messagesContent => scrollRect.Content;

    public void LoadScreen()
    {
        ClearActiveMessages();
        var history = Channel.GetHistory(addTemplate: false);
        // Only the last message asks for the scroll, so a long history starts one routine and not
        // one per line.
        foreach (var (index, message) in history.Index())
            AddChatMessage(message, scrollToBottom: index == history.Count - 1);
        // An empty list is called silent only once connected; without a connection it proves
        // nothing.
        _silence.SetActive(history.Count == 0 && Channel.ChannelStatus == ChatChannel.Status.Connected);
    }

    public void AddChatMessage(ChatMessage chatMessage, bool scrollToBottom)
    {
        // A message that no template can show gets no view and is passed over.
        if (parentWindow.GetObjectFromPool<UIBaseChatMessage>(chatMessage) is { } view)
        {
            view.In(messagesContent).Named($"{chatMessage.Id}").SetData(chatMessage);
            activeMessages.Add(view);
            _silence.SetActive(false);
            // With a limit of 100, the 101st view sends the first one back to the pool.
            if (activeMessages.Count > ChatManager.Instance.maxMessagesInHistory)
                Retire(activeMessages[0]);
        }
        if (scrollToBottom)
            StartRoutine(ScrollView(scrollRect, ScrollDirection.Bottom));
    }

    public void ClearActiveMessages()
    {
        // Walks a copy, because Retire takes each view out of activeMessages.
        activeMessages.ToList().ForEach(Retire);
        _silence.SetActive(false);
    }

    public void CheckDeletedMessages()
    {
        var kept = Channel.GetHistory(addTemplate: true).Select(message => message.Id).ToHashSet();
        activeMessages.FindAll(view => !kept.Contains(view.GetChatMessageId())).ForEach(Retire);
    }

    public void OnBlockUnblockUser(int userId)
    {
        var his = activeMessages.FindAll(view => view.IsMessageOwner(userId));
        his.ForEach(view => view.OnOwnerBanStatusChanged());
        // The changed text can alter the height of the lines, so the list is brought to its end
        // again.
        if (his.Count > 0)
            StartRoutine(ScrollView(scrollRect, ScrollDirection.Bottom));
    }

    public static IEnumerator ScrollView(ScrollView scroll, ScrollDirection direction)
    {
        // The scroll waits for the end of the frame, as views added in this frame have yet to be
        // laid out.
        yield return Wait.EndOfFrame;
        scroll.Progress = direction == ScrollDirection.Bottom ? 1 : 0;
    }

    /// <summary>
    /// Messages that arrive while the list is disabled are dropped here; LoadScreen reads them from
    /// the history at the next showing.
    /// </summary>
    protected override void OnNewChatMessage(ChatMessage msg)
    {
        if (!IsActiveAndEnabled)
            return;
        CheckDeletedMessages();
        AddChatMessage(msg, scrollToBottom: true);
    }

    protected override void OnAttached() =>
        Node.AddChild(Ui.Column(Theme.SmallGap, heading, Ui.Stack(scrollRect, _silence).Grow()));

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.BlockUserEvent.Subscribe(OnBlockUnblockUser));
        WhileEnabled(GameManager.UnblockUserEvent.Subscribe(OnBlockUnblockUser));
        StartRoutine(Load());
    }

    protected override void OnDisabled()
    {
        if (GameManager.isShuttingDown)
            return;
        // The list can be closed while Load still waits, and the UI would then stay blocked.
        LiftLoader();
        ClearActiveMessages();
    }

    private IEnumerator Load()
    {
        _isLoading = true;
        GameManager.Instance.BlockUI();
        yield return Wait.Seconds(animDuration);
        yield return Wait.While(() => Channel.ChannelStatus == ChatChannel.Status.Connecting);
        LoadScreen();
        LiftLoader();
    }

    /// <summary>
    /// The flag pairs each UnBlockUI with the BlockUI in Load, whether loading ends or the list is
    /// disabled first.
    /// </summary>
    private void LiftLoader()
    {
        if (_isLoading)
            GameManager.Instance.UnBlockUI();
        _isLoading = false;
    }

    private void Retire(UIBaseChatMessage view)
    {
        activeMessages.Remove(view);
        parentWindow.AddObjectToPool(view);
    }
}
