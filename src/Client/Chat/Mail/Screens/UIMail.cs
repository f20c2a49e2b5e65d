namespace tovo.Chat;

/// <summary>The frame round the mail and the reports: its tabs, and the ticking and deleting of rows.</summary>
public sealed partial class UIMail : UI.View, IReportWindow
{
    public const string ConversationType = "conversation";
    public const string ReportType = "report";

    private const float QuickActionTime = 0.1f;

    private bool allMessagesSelected;
    private bool _isDeleting;

    public enum View
    {
        Inbox,
        Compose,
        Reports,
    }

    /// <summary>What the window opens on next.</summary>
    public View selectedView { get; set; }
    public MailView mailView { get; private set; } = null!;
    public List<UIInboxMessage> inboxMessages { get; private set; } = [];
    public List<UIInboxMessage> reportMessages { get; private set; } = [];
    public List<int> selectedMessages { get; private set; } = [];

    /// <summary>The conversation or report that is open.</summary>
    public int? activeMessageId { get; set; }
    public string activeType { get; set; } = ConversationType;

    public Node thisPanel => Node;
    public Node inboxPanel => mailView.inbox;
    public Node composePanel => mailView.compose;
    public Node reportsPanel => mailView.reports;

    private static GameManager Manager => GameManager.Instance;

    public void CloseWindow()
    {
        UIWindow.ShowClean(null);
        UIModal.Instance.HideAll();
        SetActive(false);
    }

    public void UpdateUnreadMessagesLabels()
    {
        var game = Game.Instance;
        Caption(mailTab, "MailMenu", game.UnreadConversations + game.UnreadSystemMessages);
        Caption(reportsTab, "ReportsTab", game.UnreadReports);
    }

    public void OnUnreadMessagesUpdate(int count)
    {
        if (
            count > 0
            && UIWindow.current is { } current
            && (current.Get<UIInbox>() != null || current.Get<UIReports>() != null)
        )
            FetchList();
        UpdateUnreadMessagesLabels();
    }

    public void ResetLists()
    {
        (inboxMessages, reportMessages, selectedMessages) = ([], [], []);
        CloseQuickAction();
    }

    public void Select(int messageId, bool isSelected)
    {
        selectedMessages.Remove(messageId);
        if (isSelected)
            selectedMessages.Add(messageId);
        ToggleQuickAction();
    }

    public void ToggleQuickAction()
    {
        if (selectedMessages.Count == 0)
            CloseQuickAction();
        else
            OpenQuickAction();
        deleteMessagesButtonLabel.Text = $"{Localization.Get("Delete")} ({selectedMessages.Count})";
    }

    public void OpenQuickAction() => SlideQuickAction(isOpen: true);

    public void CloseQuickAction()
    {
        SlideQuickAction(isOpen: false);
        quickActionToggle.SetSilently(allMessagesSelected = false);
    }

    public void ToggleAllMessages()
    {
        if (selectedMessages.Count == 0)
            return;
        var rows = activeType == ConversationType ? inboxMessages : reportMessages;
        quickActionToggle.SetSilently(allMessagesSelected = !allMessagesSelected);
        rows.ForEach(row => row.toggle.SetSilently(allMessagesSelected));
        selectedMessages = allMessagesSelected ? [.. rows.Select(row => row.messageId).Distinct()] : [];
        ToggleQuickAction();
    }

    public void DeleteMessages() => Delete([.. selectedMessages], isSingle: false);

    public void DeleteCurrentMessage()
    {
        if (activeMessageId is { } id)
            Delete([id], isSingle: true);
    }

    protected override void OnEnabled()
    {
        activeMessageId = null;
        ShowView(selectedView);
        UpdateUnreadMessagesLabels();
        GameManager.UpdateUnreadMessages += OnUnreadMessagesUpdate;
    }

    protected override void OnDisabled()
    {
        GameManager.UpdateUnreadMessages -= OnUnreadMessagesUpdate;
        GameManager.IsMailWindowOpen.Value = false;
        mailView.HideAllBut(null);
    }

    private static void Caption(Toggle tab, string term, int unread)
    {
        foreach (var label in tab.Node.GetAllInChildren<Label>(includeInactive: true))
            label.Text = Localization.Get(term) + (unread >= 1 ? $" ({unread})" : "");
    }

    private void OnTab(View view)
    {
        // The views take turns right above the window, so that going back from any of them leaves it.
        while (UIWindow.History.Contains(thisPanel))
            UIWindow.GoBackClean();
        ShowView(selectedView = view);
    }

    private void ShowView(View view)
    {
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

    private void FetchList()
    {
        if (activeType == ConversationType)
            Manager.GetInbox();
        else
            Manager.GetReports();
    }

    private void Delete(List<int> ids, bool isSingle)
    {
        if (ids.Count > 0 && !_isDeleting)
            Manager.StartRoutine(IDeleteMessages(ids, isSingle));
    }

    // On the game manager, so that closing the window cannot leave the loader up.
    private IEnumerator IDeleteMessages(List<int> ids, bool isSingle)
    {
        var (response, asker) = (new Response(), UIWindow.current);
        _isDeleting = true;
        Manager.BlockUI();
        yield return RequestManager.Instance.DeleteMessages([.. ids.Select(id => (JsonNode)id)], activeType, response);
        Manager.UnBlockUI();
        _isDeleting = false;
        if (!response.Succeeded)
            UINotification.Instance.ShowRefusal(response);
        else if (UIWindow.current == asker)
            OnDeleted(ids, isSingle);
    }

    private void OnDeleted(List<int> ids, bool isSingle)
    {
        selectedMessages.RemoveAll(ids.Contains);
        if (isSingle)
        {
            UIWindow.GoBack();
            return;
        }
        FetchList();
        ToggleQuickAction();
    }

    private void SlideQuickAction(bool isOpen)
    {
        var bar = quickActionHeightModifier.Widget;
        quickActionHeightModifier.KillTweens();
        quickActionPanel.KillTweens();
        quickActionPanel.SetActive(isOpen || quickActionPanel.Active);
        quickActionPanel.Fade(isOpen ? 1 : 0, QuickActionTime).OnComplete(() => quickActionPanel.SetActive(isOpen));
        Tween
            .To(
                () => bar.FixedHeight ?? 0,
                height => bar.FixedHeight = height,
                isOpen ? QuickActionHeight : 0,
                QuickActionTime
            )
            .SetEase(isOpen ? Ease.InQuad : Ease.OutQuad)
            .SetTarget(quickActionHeightModifier);
    }
}
