/*
 * Connects the mail screens with the server: it opens the windows, sends the requests and spreads
 * the results. GetInbox hands its reply to AnnounceInbox, which fires one signal for conversations
 * and one for system messages. Pushes arrive in CountNewMessage, which adds to the unread count,
 * and in RefreshUnreadMessages, which replaces the counts with the server's. The counts themselves
 * live in Game.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Carries the number of unread conversations, reports and system messages together.</summary>
    public static Signal<int> UpdateUnreadMessages { get; } = new();
    public static Signal<JsonObject> UpdateMessages { get; } = new();
    public static Signal<JsonObject> UpdateSystemMessages { get; } = new();

    public static ReactiveProperty<bool> IsMailWindowOpen { get; } = new();

    public static string AdviserName =>
        Localization.Get(AdviserPortrait.Side == PlayerSide.South ? "SouthSideAdviserName" : "NorthSideAdviserName");

    public static void UpdateUnreadMessagesDelegates() => UpdateUnreadMessages.Fire(Game.Instance.UnreadTotal);

    /// <param name="refusal">Null if the server was not asked.</param>
    public static void ShowMessageNotSent(Response? refusal) =>
        UINotification.Instance.ShowFailure(
            (refusal ?? new()).ReasonOr("MessageNotSentNotificationMessage"),
            "MessageNotSentNotificationTitle"
        );

    public void OpenMail()
    {
        if (IsMailWindowOpen.Value)
            return;
        var (game, mail) = (Game.Instance, uiScripts.uiMail);
        // Reports come first only if no conversation is unread: 0 conversations and 3 reports open
        // the reports, 1 and 3 the inbox. Unread system messages play no part. The view is chosen
        // before the window is shown.
        mail.selectedView =
            game.UnreadConversations == 0 && game.UnreadReports >= 1 ? UIMail.View.Reports : UIMail.View.Inbox;
        UIWindow.ShowClean(null);
        UIWindow.ShowClean(mail.thisPanel);
        // Read back from the panel rather than set to true, so that a window which did not open
        // does not block the next attempt.
        IsMailWindowOpen.Value = mail.thisPanel.Active;
    }

    public void ComposeMessage(DestinationUser destinationUser)
    {
        var mail = uiScripts.uiMail;
        (mail.selectedView, UICompose.destinationUser) = (UIMail.View.Compose, destinationUser);
        // If the mail window is already open, just the compose page is shown; otherwise the window
        // is, with Compose as its selected view.
        UIWindow.Show(mail.thisPanel.Active ? mail.composePanel : mail.thisPanel);
    }

    public void GetInbox(bool loader = true) =>
        Server.Ask(this, m_RequestManager.GetInbox, accepted: AnnounceInbox, loader: loader);

    /// <param name="onSent">Runs only if the server has taken the mail.</param>
    /// <param name="onNotSent">Runs once it is certain that it has not.</param>
    public void StartConversation(
        int recipientId,
        string recipientName,
        string subject,
        string body,
        Action? onSent = null,
        Action? onNotSent = null
    ) =>
        Server.Ask(
            this,
            response => m_RequestManager.StartConversation(recipientId, subject, body, response),
            accepted: _ =>
            {
                AppsFlyerManager.TrackEvent(AppsFlyerEvent.EventName.startConversation);
                // The name is escaped because the notification's text is markup, and a player's
                // name could contain tags.
                var text = Localization.Get("MessageSentText", ("PLAYER_NAME", Markup.Escape(recipientName)));
                UINotification.Instance.Show(Localization.Get("MessageSentTitle"), text, "mail_icon");
                onSent?.Invoke();
            },
            refused: refusal =>
                Server.UnlessDone(
                    refusal,
                    () =>
                    {
                        ShowMessageNotSent(refusal);
                        onNotSent?.Invoke();
                    }
                ),
            loader: true
        );

    public void LeaveConversation(int conversationId, bool goBack)
    {
        // Remembered before the request, because another window may be current by the time the
        // reply arrives.
        var asker = UIWindow.current;
        Server.Ask(
            this,
            response => m_RequestManager.LeaveConversation(conversationId, response),
            accepted: _ =>
            {
                if (goBack)
                    GoBackFrom(asker);
            }
        );
    }

    private static void AnnounceInbox(JsonNode? inbox)
    {
        // There are three cases. An object is announced; an entry of any other shape ends the
        // method, so the system messages are not announced either; and a reply without the entry
        // still goes on to the system messages.
        if (inbox.GetValue("conversations") is JsonObject conversations)
            UpdateMessages.Fire(conversations);
        else if (inbox.Has("conversations"))
            return;
        if (inbox.GetValue("systemMessages") is JsonObject systemMessages)
            UpdateSystemMessages.Fire(systemMessages);
    }

    private static void CountNewMessage(JsonNode? body)
    {
        var game = Game.Instance;
        // The player's own id is the default, so neither a mail of their own nor a push that names
        // no sender raises the count. The sound and the signal follow in either case.
        if (body.GetValue("sender").Int("id", game.User.Id) != game.User.Id)
            game.UnreadConversations++;
        SoundManager.Instance.PlayMailSound();
        UpdateUnreadMessagesDelegates();
    }

    private static void RefreshUnreadMessages(JsonNode? body)
    {
        var game = Game.Instance;
        // These are totals, not increments, and so replace whatever CountNewMessage has added.
        game.UnreadConversations = body.Int("unreadConversations");
        game.UnreadSystemMessages = body.Int("systemMessages");
        var reports = body.Int("unreadReports");
        // The unread reports without those of the match: 5 reports, 2 of them from the match,
        // leave 3.
        UnreadMessagesBeforeArena = reports - body.Int("unreadReportsOfMatch");
        SetUnreadReports(reports);
    }
}
