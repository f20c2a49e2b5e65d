/*
 * Shows a conversation's messages, sends replies, and lets the player answer an alliance
 * invitation. ShowConversation swaps the reply draft, stores the conversation and shows the
 * window, whereupon OnEnabled subscribes to updates; SetUp then fills the rows. When the inbox is
 * fetched again, CatchUp rebuilds the view if a newer answer has come. SetSendArea depends on
 * otherUserId, which ListMembers sets as a by-product of naming the participants, so the
 * participants must be listed first.
 */
namespace tovo.Chat;

/// <summary>One conversation as it was when the inbox was fetched, with the replies sent since.</summary>
public sealed partial class UIConversation : MailPage
{
    private const float timeToMarkAsRead = 0.5f;
    private const float timeToShowMessages = 0.1f;

    private Conversation conversation = null!;
    /// <summary>
    /// Worked out anew by each SetUp; it decides whether the timer for marking as read is started.
    /// </summary>
    private bool areUnreadMessages;

    /// <summary>The invitation that the letter carries has not been withdrawn.</summary>
    private bool _isStanding;

    /// <summary>Numbers the replies sent since the view was shown.</summary>
    private int index;

    /// <summary>Half-written replies, by the player and the conversation.</summary>
    private readonly Dictionary<(string Player, int Conversation), string> _drafts = [];
    private (string Player, int Conversation) _draftOf = ("", 0);

    public int otherUserId { get; private set; }
    public string otherUserAcronym { get; private set; } = "";
    public string otherUserName { get; private set; } = "";

    /// <summary>
    /// The pattern is false while conversation is null; IsInvitation below needs a conversation to
    /// be set.
    /// </summary>
    private bool IsToAlliance => conversation is { IsAllianceConversation: true, IsTypeInvitation: false };
    private bool IsInvitation => conversation.MessageType == Conversation.MessageTypes.Invite;

    /// <summary>
    /// The old text must be filed under the old _draftOf before that key changes. The conversation
    /// is stored before the window is shown, because the handlers that OnEnabled attaches read it.
    /// </summary>
    public void ShowConversation(Conversation shown)
    {
        grid.DestroyChildren();
        _drafts[_draftOf] = replyInput.Text;
        _draftOf = (PomeloManager.Instance.UserId, shown.Id);
        replyInput.Text = _drafts.GetValueOrDefault(_draftOf, "");
        (conversation, Mail.activeMessageId, index, _isStanding) = (shown, shown.Id, 0, true);
        UIWindow.Show(Node);
        SetUp();
    }

    public void SendReply()
    {
        if (Markup.StripBracketCodes(replyInput.Text) is not { Length: > 0 } text)
            return;
        replyInput.Blur();
        // On the game manager: a text that the server has taken must not come back even if the view is gone.
        var (typed, answered) = (replyInput.Text, _draftOf);
        // Emptied before the server answers, so a second press finds nothing to send. A refusal
        // brings the text back through GiveBack.
        replyInput.Text = "";
        Server.Ask(
            Manager,
            response => RequestManager.Instance.ReplyToConversation(answered.Conversation, text, response),
            accepted: _ =>
            {
                AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.replyConversation);
                if (IsActiveAndEnabled)
                    AddReply(text);
            },
            refused: refusal => Server.UnlessDone(refusal, () => GiveBack(refusal))
        );

        // Puts the refused text before whatever was typed meanwhile: "Hello" refused after "
        // again" was typed gives "Hello again". If another conversation is shown by now, the text
        // goes into the draft of the one it was meant for.
        void GiveBack(Response refusal)
        {
            if (_draftOf == answered)
                replyInput.Text = typed + replyInput.Text;
            else
                _drafts[answered] = typed + _drafts.GetValueOrDefault(answered);
            GameManager.ShowMessageNotSent(refusal);
        }
    }

    public void LeaveConversation() =>
        UIGeneralModalWithConfirmation.AskTerms(
            "LeaveConversation",
            "LeaveConversationConfirmation",
            () => Mail.mailView.inbox.LeaveConversation(conversation.Id, goBack: true)
        );

    public void BlockUser() => Manager.BlockUser(otherUserAcronym, otherUserName, otherUserId);

    public void UnblockUser() => Manager.UnblockUser(otherUserId);

    public void AcceptAllianceInvite() => Manager.PlayerAllianceActions("accept", conversation.InviterAllianceId);

    public void RejectAllianceInvite() => Manager.PlayerAllianceActions("reject", conversation.InviterAllianceId);

    // On the game manager: once the server has marked it, the counter must fall even if the view is gone.
    public void MarkConversationAsRead()
    {
        // Held in a local, so that the request names the conversation checked here even if another
        // is shown later.
        var read = conversation;
        // All is also true for an empty list, so a conversation without messages asks the server
        // nothing.
        if (read.Messages.Elements().All(message => message.Bool("read", true)))
            return;
        Server.Ask(
            Manager,
            response => RequestManager.Instance.ReadConversation(read.Id, response),
            accepted: _ =>
            {
                // Lowered by one for the whole conversation, however many messages were unread,
                // and kept from falling below zero. It must change before the delegates are told
                // of it.
                Game.Instance.UnreadConversations = Math.Max(0, Game.Instance.UnreadConversations - 1);
                GameManager.UpdateUnreadMessagesDelegates();
                AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.readConversation);
            },
            refused: Server.Silently
        );
    }

    public void ShowLastMessage(Node row) => scrollView.Reveal(row, animate: true);

    /// <summary>
    /// An alliance conversation has no single partner, so there is neither a block button nor a
    /// reply field to restore.
    /// </summary>
    public void OnUnblockUser(int userId)
    {
        if (conversation.IsAllianceConversation)
            return;
        dropDown.SetActive(false);
        dropDown.ShowBlockButton(true);
        var name = Markup.Escape(DisplayName.Join(otherUserAcronym, otherUserName));
        UINotification.Instance.Show(
            Localization.Get("UnblockedUserTitle"),
            Localization.Get("UnblockedUserText", ("PLAYER_NAME", name)),
            "advisor_circle"
        );
        SetSendArea();
    }

    protected override void OnEnabled()
    {
        Mail.CloseQuickAction();
        dropDown.SetActive(false);
        WhileEnabled(GameManager.UnblockUserEvent.Subscribe(OnUnblockUser));
        KeepUpToDate(ShowAnswers);
        KeepUpToDate(ShowParticipants);
        WhileEnabled(GameManager.UpdateMessages.Subscribe(CatchUp));
        // Invisible at first, since ShowConversation adds the rows only after this has run;
        // ShowMessages fades them in and scrolls to the end.
        grid.Opacity(0);
        StartRoutine(Timer.Start(timeToShowMessages, ShowMessages));
    }

    /// <summary>An answer has come, or the alliance has withdrawn its invitation. Only the count of letters tells of either.</summary>
    private void CatchUp(JsonObject all)
    {
        // The reply is keyed by conversation id as text, so conversation 42 still stands if there
        // is a key "42". If it is gone, the old messages stay on view and only the answers change.
        _isStanding = all.ContainsKey($"{conversation.Id}");
        ShowAnswers();
        if (!_isStanding)
            return;
        var latest = new Conversation(all[$"{conversation.Id}"]);
        // The player's own replies show already.
        if (latest.NewestAnswer.Text("timestamp") == conversation.NewestAnswer.Text("timestamp"))
            return;
        (conversation, index) = (latest, 0);
        // The new version holds all rows, so the old ones go first. The reply counter restarts
        // with them, as the names it gave out are gone too.
        grid.DestroyChildren();
        SetUp();
        scrollView.ScrollToEnd();
    }

    /// <summary>
    /// The buttons need a standing invitation and a player without an alliance. Otherwise the void
    /// note shows, except to a member of the inviting alliance: invited by 7, a member of 5 sees
    /// the note and a member of 7 sees neither.
    /// </summary>
    private void ShowAnswers()
    {
        var own = Game.Instance.User;
        var canAnswer = _isStanding && !own.IsInAlliance;
        invitationButtonsArea.SetActive(IsInvitation);
        _answers.SetActive(canAnswer);
        _void.SetActive(!canAnswer && own.AllianceId != conversation.InviterAllianceId);
    }

    /// <summary>
    /// Fills everything that depends on the conversation. The other user is reset first, because
    /// ListMembers writes those fields only when it finds another member, and the previous partner
    /// would otherwise remain.
    /// </summary>
    private void SetUp()
    {
        var isNotice = conversation.IsTypeInvitation;
        _noticePicture.SetActive(isNotice);
        replyArea.SetActive(!isNotice);
        conversationSubject.Text = isNotice ? conversation.NoticeSubject : conversation.Subject;
        (otherUserId, otherUserAcronym, otherUserName) = (0, "", "");
        // Must come before SetSendArea, which checks the user found here. For a mail to the
        // alliance no members are listed and the id stays 0.
        ShowParticipants();
        dropDown.ShowLeaveConversationButton(IsToAlliance);
        dropDown.ShowBlockButton(!IsToAlliance);

        areUnreadMessages = false;
        // A notice shows its first message only, and only that one counts towards the unread
        // state.
        foreach (var json in conversation.Messages.Elements().Take(isNotice ? 1 : int.MaxValue))
        {
            var message = new Message(json, conversation.MessageType, conversation.NoticeAlliance);
            areUnreadMessages |= !message.IsRead;
            AddMessage(message);
        }
        // The short delay runs on this view, and MarkConversationAsRead looks at the conversation
        // shown when it ends.
        if (areUnreadMessages)
            StartRoutine(Timer.Start(timeToMarkAsRead, MarkConversationAsRead));
        SetSendArea();
    }

    private void ShowParticipants() =>
        conversationParticipants.Text = IsToAlliance ? Localization.Get("Alliance") : ListMembers();

    /// <summary>Also takes note of the other member: the last who is not the player.</summary>
    private string ListMembers()
    {
        // With members 3, 8 and 9 and the player being 3, all three are named and 9 becomes the
        // other user. A member without an id is named but cannot become the other user.
        List<string> names = [];
        foreach (var member in conversation.Members.Elements())
        {
            var (id, own) = (member.Int("id"), Game.Instance.User);
            // The player's own acronym comes from the live game state, so it follows a change of
            // alliance while the view is open.
            var acronym = id == own.Id ? own.AllianceAcronym : member.Text("allianceAcronym");
            var name = id == MailAdviser.UserId ? GameManager.AdviserName : member.Text("name");
            if (member.Has("id") && id != own.Id)
                (otherUserId, otherUserAcronym, otherUserName) = (id, acronym, name);
            names.Add(DisplayName.Join(acronym, name));
        }
        return Localization.Fact("Members", string.Join(", ", names));
    }

    private void SetSendArea()
    {
        // A block takes precedence over the adviser, to whom one cannot reply. The placeholder
        // gives the reason, and null leaves field and button usable.
        var obstacle =
            Manager.CheckIfUserIsBlocked(otherUserId) ? "BlockedUserFeedbackInMail"
            : otherUserId == MailAdviser.UserId ? "AdminMessageFeedbackInMail"
            : null;
        replyInput.Placeholder.Term = obstacle ?? "SendReply";
        replyInput.Interactable = sendMessageButton.Interactable = obstacle == null;
    }

    private UIConversationMessage AddMessage(Message message)
    {
        // The timestamp in the name is what the grid sorts by.
        var row = new Node($"message_{message.Timestamp}", grid).Add(
            new UIConversationMessage(isOwn: message.SenderId == Game.Instance.User.Id)
        );
        row.Set(message, conversation.IsAllianceConversation);
        return row;
    }

    private void ShowMessages()
    {
        grid.GetInChildren<UIConversationMessage>()?.StandOut();
        grid.Fade(1, 0.2f);
        scrollView.ScrollToEnd();
    }

    private void AddReply(string text)
    {
        // No date: the row sorts behind all that have one, and shows the present time.
        var user = Game.Instance.User;
        // Six digits keep the replies in order as text: "zzzzz000002" sorts before "zzzzz000010",
        // which would fail without the zeros.
        ShowLastMessage(
            AddMessage(
                new Message(user.Name, text, $"zzzzz{index++:D6}", (int)user.AvatarID, user.Id, user.PlayerSide)
            ).Node
        );
    }
}
