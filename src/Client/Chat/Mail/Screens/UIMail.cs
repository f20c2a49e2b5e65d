/*
 * Frames the inbox, the compose form and the reports, showing one at a time above itself in the
 * window history. ShowView brings up a panel and hides the others; changing tabs or closing first
 * steps back through the history with LeaveViews. When the unread total rises, the list is fetched
 * again, or the news is remembered until a suitable page is on top. The page on view sets
 * activeType, which decides whether rows, ids and fetches concern conversations or reports.
 */
namespace tovo.Chat;

/// <summary>The frame round the mail and the reports, with its tabs.</summary>
public sealed partial class UIMail : MessageListWindow
{
    public const string ConversationType = "conversation";
    public const string ReportType = "report";

    public enum View
    {
        Inbox,
        Compose,
        Reports,
    }

    private int _unread;
    /// <summary>
    /// Stays true until a fetch starts, so a rise noticed behind an overlay is not lost.
    /// </summary>
    private bool _hasMissedNews;

    /// <summary>What the window opens on next.</summary>
    public View selectedView { get; set; }
    public MailView mailView { get; private set; } = null!;
    public List<UIInboxMessage> inboxMessages { get; private set; } = [];
    public List<UIInboxMessage> reportMessages => mailView.reports.reportGrid.RowsInSight;

    public Node inboxPanel => mailView.inbox;
    public Node composePanel => mailView.compose;
    public Node reportsPanel => mailView.reports;

    protected override List<UIInboxMessage> Rows => activeType == ConversationType ? inboxMessages : reportMessages;
    /// <summary>
    /// For conversations the ids come from the rows; for reports the grid supplies them itself,
    /// while reportMessages gives just the rows in sight.
    /// </summary>
    protected override IEnumerable<int> ListedIds =>
        activeType == ConversationType ? inboxMessages.Select(row => row.messageId) : mailView.reports.reportGrid.Ids;

    public void CloseWindow()
    {
        LeaveViews();
        UIWindow.Hide(thisPanel);
    }

    public void UpdateUnreadMessagesLabels()
    {
        var game = Game.Instance;
        Caption(mailTab, "MailMenu", game.UnreadConversations + game.UnreadSystemMessages);
        Caption(reportsTab, "ReportsTab", game.UnreadReports);
    }

    public void OnUnreadMessagesUpdate(int count)
    {
        // Only a rise is news: from 3 to 5 calls for a fetch, from 5 to 4, as after reading, does
        // not.
        _hasMissedNews |= count > _unread;
        _unread = count;
        FetchIfShown(UIWindow.current);
        UpdateUnreadMessagesLabels();
    }

    /// <summary>
    /// Assigns new lists instead of clearing the old, then closes the quick action, which has no
    /// selection left to act on.
    /// </summary>
    public void ResetLists()
    {
        (inboxMessages, selectedMessages) = ([], []);
        CloseQuickAction();
    }

    protected override void OnEnabled()
    {
        activeMessageId = null;
        ShowView(selectedView);
        UpdateUnreadMessagesLabels();
        (_unread, _hasMissedNews) = (Game.Instance.UnreadTotal, false);
        // Subscribed after _unread has taken the present total, so mail that was already unread is
        // not mistaken for new.
        WhileEnabled(GameManager.UpdateUnreadMessages.Subscribe(OnUnreadMessagesUpdate));
        WhileEnabled(UIWindow.ActiveWindow.Subscribe(CatchUp));
    }

    protected override void OnDisabled()
    {
        GameManager.IsMailWindowOpen.Value = false;
        mailView.HideAllBut(null);
    }

    // A message is read over the list, or written over a letter, which waits until it is closed.
    private void CatchUp(Node? current)
    {
        if (_hasMissedNews)
            FetchIfShown(current);
    }

    private void FetchIfShown(Node? current)
    {
        // Holds for no window, for one that is not a mail page, and for the compose form. The flag
        // is then left alone, and CatchUp tries again when the active window changes.
        if (current?.Get<MailPage>() is null or UICompose)
            return;
        _hasMissedNews = false;
        FetchList(loader: false);
    }

    private static void Caption(Toggle tab, string term, int unread)
    {
        // A total of 3 gives the term followed by " (3)"; zero gives the term alone. Inactive
        // labels are included, so that each state of the tab has the same text.
        foreach (var label in tab.Node.GetAllInChildren<Label>(includeInactive: true))
            label.Text = Localization.Get(term) + (unread >= 1 ? $" ({unread})" : "");
    }

    private void OnTab(View view)
    {
        LeaveViews();
        ShowView(selectedView = view);
    }

    // They take turns right above the window, so that going back from any of them leaves it.
    private void LeaveViews()
    {
        // A clean step would forget the popup on the map from which the mail was opened.
        var pending = Manager.ExecuteAfterHideAll;
        // Several panels can lie above the frame, so it steps back until the frame itself has left
        // the history.
        while (UIWindow.History.Contains(thisPanel))
            UIWindow.GoBackClean();
        Manager.ExecuteAfterHideAll = pending;
    }

    private void ShowView(View view)
    {
        // Anything but Reports and Compose falls to the inbox. Compose leaves both tabs
        // unselected, as it has none of its own.
        var panel = view switch
        {
            View.Reports => reportsPanel,
            View.Compose => composePanel,
            _ => inboxPanel,
        };
        UIWindow.Show(panel, hideLauncherWindow: false);
        mailView.HideAllBut(panel);
        mailTab.SetSilently(view == View.Inbox);
        reportsTab.SetSilently(view == View.Reports);
    }

    protected override void FetchList(bool loader)
    {
        if (activeType == ConversationType)
            Manager.GetInbox(loader);
        else
            Manager.GetReports(loader);
    }
}
