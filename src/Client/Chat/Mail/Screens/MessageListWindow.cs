/*
 * Manages the ticked rows of a mail or report list, the bar that slides open beneath it and the
 * deletion of messages. Select, KeepTicks and ToggleAllMessages change selectedMessages and then
 * call ToggleQuickAction, which opens or closes the bar and updates its count. Deletion asks the
 * server first and touches the list only after it has accepted. A derived class supplies the rows,
 * the listed ids and the fetching, and must place its list through WithQuickActions, which creates
 * the nodes used here.
 */
namespace tovo.Chat;

/// <summary>A window round lists of mail or reports, whose rows can be ticked and deleted.</summary>
public abstract class MessageListWindow : View, IReportWindow
{
    /// <summary>
    /// Shared by the slide and the fade, so that both end together.
    /// </summary>
    private const float QuickActionTime = 0.1f;
    private const float QuickActionHeight = 108;

    private bool allMessagesSelected;
    private Node quickActionHeightModifier = null!;
    private Node quickActionPanel = null!;
    private Toggle quickActionToggle = null!;
    private Label deleteMessagesButtonLabel = null!;

    /// <summary>
    /// ToggleAllMessages puts a new list in its place, so a reference held elsewhere goes stale.
    /// </summary>
    public List<int> selectedMessages { get; protected set; } = [];

    /// <summary>The conversation or report that is open.</summary>
    public int? activeMessageId { get; set; }

    /// <summary>
    /// Sent along with the ids to be deleted, so it has to match the kind of message they belong
    /// to.
    /// </summary>
    public string activeType { get; set; } = UIMail.ConversationType;

    public Node thisPanel => Node;

    protected static GameManager Manager => GameManager.Instance;

    protected abstract List<UIInboxMessage> Rows { get; }

    /// <summary>Also of the messages that are scrolled out of sight and have no row.</summary>
    protected abstract IEnumerable<int> ListedIds { get; }

    public void Select(int messageId, bool isSelected)
    {
        // Removed first in either case, so that ticking a row twice does not list its id twice.
        selectedMessages.Remove(messageId);
        if (isSelected)
            selectedMessages.Add(messageId);
        ToggleQuickAction();
    }

    /// <summary>The list has been filled again, and may lack some of those that were ticked.</summary>
    public void KeepTicks()
    {
        // ListedIds must already reflect the new list when this runs.
        selectedMessages.RemoveAll(id => !ListedIds.Contains(id));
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
        // The flag and the box are reset together, so that the bar starts unticked when it next
        // opens.
        quickActionToggle.SetSilently(allMessagesSelected = false);
    }

    public void ToggleAllMessages()
    {
        if (selectedMessages.Count == 0)
            return;
        quickActionToggle.SetSilently(allMessagesSelected = !allMessagesSelected);
        // Rows covers what is on screen, while the ids come from the whole list: with 10 rows for
        // 40 messages, all 40 are selected. Distinct matters because Select removes just one
        // occurrence of an id.
        Rows.ForEach(row => row.toggle.SetSilently(allMessagesSelected));
        selectedMessages = allMessagesSelected ? [.. ListedIds.Distinct()] : [];
        ToggleQuickAction();
    }

    /// <summary>
    /// Passes a copy, because the ticks can change while the request is under way.
    /// </summary>
    public void DeleteMessages() => Delete([.. selectedMessages], isSingle: false);

    public void DeleteCurrentMessage()
    {
        if (activeMessageId is { } id)
            Delete([id], isSingle: true);
    }

    /// <param name="loader">Not for mere news, which would swallow the player's clicks.</param>
    protected abstract void FetchList(bool loader = true);

    /// <summary>The list, over the bar that opens while rows are ticked.</summary>
    protected Node WithQuickActions(Node list) =>
        Ui.Column(list, quickActionHeightModifier = Ui.Stack(quickActionPanel = QuickActions()).Height(0)).Grow();

    // On the game manager, so that it is finished when the window has closed.
    private void Delete(List<int> ids, bool isSingle)
    {
        if (ids.Count == 0)
            return;
        var asker = UIWindow.current;
        Server.Ask(
            Manager,
            response =>
                RequestManager.Instance.DeleteMessages([.. ids.Select(id => (JsonNode)id)], activeType, response),
            accepted: _ =>
            {
                // If the player has moved to another window, OnDeleted must not run, as its GoBack
                // would act on that one.
                if (UIWindow.current == asker)
                    OnDeleted(ids, isSingle);
            },
            loader: true,
            once: this
        );
    }

    private void OnDeleted(List<int> ids, bool isSingle)
    {
        // Takes out just the deleted ids, so that ticks made during the request remain.
        selectedMessages.RemoveAll(ids.Contains);
        if (isSingle)
        {
            // The message on show no longer exists, so its page is left.
            UIWindow.GoBack();
            return;
        }
        FetchList();
        ToggleQuickAction();
    }

    private void SlideQuickAction(bool isOpen)
    {
        var bar = quickActionHeightModifier.Widget;
        // A closing fade that was still running would otherwise hide the panel on completion, even
        // though the bar has been opened again.
        quickActionHeightModifier.KillTweens();
        quickActionPanel.KillTweens();
        // Opening activates the panel before it fades in. Closing leaves it as it is, and it is
        // hidden when the fade completes.
        quickActionPanel.SetActive(isOpen || quickActionPanel.Active);
        quickActionPanel.Fade(isOpen ? 1 : 0, QuickActionTime).OnComplete(() => quickActionPanel.SetActive(isOpen));
        // Starts from the present height, so a slide that is reversed halfway does not jump.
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

    /// <summary>
    /// Begins hidden, transparent and inside a holder of height 0, which is the state that a
    /// finished close leaves. The panel is 108 + 32 = 140 high, while its holder opens to 108.
    /// </summary>
    private Node QuickActions() =>
        Theme
            .Footer(
                quickActionToggle = Theme.Checkbox("SelectAll").OnClick(ToggleAllMessages),
                Ui.Spacer(),
                Theme.Button(out deleteMessagesButtonLabel, "Delete", DeleteMessages, Tone.Red).Small()
            )
            .Margin(-36, 0, -36, -36)
            .Height(QuickActionHeight + 32)
            .Anchor(Align.Top, 0, -4)
            .FillWidth()
            .Opacity(0)
            .Hidden();
}
