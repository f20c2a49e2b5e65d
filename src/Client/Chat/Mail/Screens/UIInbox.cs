/*
 * Lists system messages and conversations as rows, newest first within the conversations, and
 * opens or leaves a conversation. OnEnabled subscribes and then asks the manager for the inbox;
 * the two parts of the answer arrive as separate events. System messages are only stored, while
 * the conversation event waits for the end of the frame and then rebuilds all rows from both
 * lists. The rows and ticks themselves are kept in the mail window, which this page clears when it
 * closes.
 */
namespace tovo.Chat;

/// <summary>The list of system messages and conversations, fetched whole at every showing.</summary>
public sealed class UIInbox : MailPage
{
    private List<Conversation> conversations = [];
    private List<SystemMessage> systemMessages = [];
    private ScrollView conversationScrollView = null!;
    private Node noMailContainer = null!;

    private Node conversationGrid => conversationScrollView.Content;

    /// <summary>
    /// Compares b with a, which turns the order round; ordinal comparison keeps it independent of
    /// the player's language.
    /// </summary>
    public static int SortByNameReversed(Node a, Node b) => string.CompareOrdinal(b.Name, a.Name);

    /// <summary>Puts the greatest name first. Rows of one name keep their order.</summary>
    public static void SortRows(Node grid)
    {
        // The sorted copy is complete before the first row moves, since moving changes the
        // children being walked.
        foreach (var row in grid.Children.Order(Comparer<Node>.Create(SortByNameReversed)).ToList())
            row.MoveToFront();
    }

    /// <summary>Opens it, if it is still there.</summary>
    public void GetConversation(int convId)
    {
        if (conversations.Find(conversation => conversation.Id == convId) is { } found)
            Mail.mailView.conversation.ShowConversation(found);
    }

    /// <summary>
    /// Runs on the manager, so that the request is still sent if this page closes before the frame
    /// ends.
    /// </summary>
    public void LeaveConversation(int conversationId, bool goBack) =>
        Manager.StartRoutine(ILeaveConversation(conversationId, goBack));

    public void OnMessagesUpdate(JsonObject all) => StartRoutine(IUpdateConversations(all));

    /// <summary>
    /// Draws nothing itself; the rows appear with the rebuild that the conversation event starts.
    /// </summary>
    public void OnSystemMessagesUpdate(JsonObject all) =>
        systemMessages = [.. all.Children().Select(json => new SystemMessage(json))];

    protected override void OnEnabled()
    {
        WhileEnabled(GameManager.UpdateMessages.Subscribe(OnMessagesUpdate));
        WhileEnabled(GameManager.UpdateSystemMessages.Subscribe(OnSystemMessagesUpdate));
        // The letters name their senders with their alliance.
        WhileEnabled(GameManager.AllianceChanged.Subscribe(() => Manager.GetInbox(loader: false)));
        // Makes the window's Rows, ListedIds and FetchList work on conversations instead of
        // reports.
        Mail.activeType = UIMail.ConversationType;
        // Hidden until the answer is in, so that an inbox still loading does not claim to be
        // empty.
        noMailContainer.SetActive(false);
        conversationScrollView.ScrollToStart();
        UIWindow.current = Node;
        // Last, since a quick server can answer before this call returns.
        Manager.GetInbox();
    }

    protected override void OnDisabled()
    {
        ClearRows();
        base.OnDisabled();
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            Theme.Banner("mail_rookery", height: 260),
            Ui.Stack(
                    conversationScrollView = Theme.List(),
                    noMailContainer = Theme.Empty("NoMail", "mail_icon").Align(Align.Top)
                )
                .Grow()
        );

    // The system messages of the same reply follow in this frame.
    private IEnumerator IUpdateConversations(JsonObject all)
    {
        yield return Wait.EndOfFrame;
        // A conversation without a newest message is dropped, because AddRow builds its preview
        // from that message.
        conversations = [.. all.Children().Select(json => new Conversation(json)).Where(it => it.Newest != null)];
        RebuildView();
    }

    private IEnumerator ILeaveConversation(int conversationId, bool goBack)
    {
        yield return Wait.EndOfFrame;
        // Taken out locally first, so the row disappears without waiting for the server. The view
        // is rebuilt only if it is still showing.
        conversations.RemoveAll(conversation => conversation.Id == conversationId);
        if (IsActiveAndEnabled)
            RebuildView();
        Manager.LeaveConversation(conversationId, goBack);
    }

    private void ClearRows()
    {
        if (GameManager.isShuttingDown)
            return;
        conversationGrid.DestroyChildren();
        // Also drops the selection, so ticks do not outlast the page. RebuildView clears only the
        // row list, and ticks survive a refresh.
        Mail.ResetLists();
    }

    private void RebuildView()
    {
        conversationGrid.DestroyChildren();
        Mail.inboxMessages.Clear();
        foreach (var message in systemMessages)
        {
            // The name is greater than any "conversation_…", as z follows c, so SortRows puts
            // system messages on top. They share one name and therefore keep the order of the
            // list.
            Node.With<UISystemMessage>("zzzzz_system_message")
                .In(conversationGrid)
                .SetMessageData(GameManager.AdviserName, message.Subject, message.Body, message.Timestamp, message);
        }
        noMailContainer.SetActive(systemMessages.Count + conversations.Count == 0);
        conversations.ForEach(AddRow);
        SortRows(conversationGrid);
        Mail.KeepTicks();
    }

    private void AddRow(Conversation conversation)
    {
        var preview = new Message(conversation.Newest);
        // SortRows reads the timestamp from this name, which brings the latest conversation up.
        var row = Node.With<UIInboxMessage>($"conversation_{preview.Timestamp}").In(conversationGrid);
        // A conversation whose latest message is the player's own counts as read, whatever its
        // flag says.
        if (preview.IsRead || preview.SenderId == Game.Instance.User.Id)
            row.SetReadState();
        else
            row.SetUnreadState();
        Mail.inboxMessages.Add(row);
        // The old toggle was destroyed with its row, so the tick is restored from the selected
        // ids.
        row.toggle.SetSilently(Mail.selectedMessages.Contains(conversation.Id));

        // Only the text is masked, and only in alliance conversations; a private one with a
        // blocked player still shows its preview.
        var isMasked = conversation.IsAllianceConversation && Manager.CheckIfUserIsBlocked(preview.SenderId);
        var isAdviser = preview.SenderId == MailAdviser.UserId;
        row.SetMessageData(
            conversation.Subject,
            isAdviser ? GameManager.AdviserName : preview.SenderAcronym + preview.SenderName,
            isMasked ? Localization.Get("BlockedUserMessage") : preview.Body,
            preview.Timestamp,
            conversation
        );
        MailAdviser.ShowSender(row.picture, preview.SenderId, preview.SenderAvatarId);
        row.OnClick(() => GetConversation(conversation.Id));
    }
}
