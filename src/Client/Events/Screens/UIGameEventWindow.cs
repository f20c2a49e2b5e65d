/*
 * Holds two tabs for one kind of event, the current event and the history, of which one is active
 * at a time. PickEventType finds the unfinished event, hands it to the tabs and opens the history
 * if there is none. While the window is open, FollowEvents compares the game's events with
 * _current and swaps in changes. Closing turns both tabs off but keeps the kind, so that the
 * window can pick it again on reopening.
 */
namespace tovo.Events;

/// <summary>One kind of event: the current one, and those that are over.</summary>
public sealed class UIGameEventWindow : View
{
    private const int CurrentTab = 0;
    private const int HistoryTab = 1;

    private Label windowTitle = null!;
    private Toggle currentEventToggle = null!;
    private Toggle eventHistoryToggle = null!;
    private UICurrentEvent currentEvent = null!;
    private UIEventHistory eventHistory = null!;
    private GameEvent.EventType? selectedEvent;
    /// <summary>
    /// The event last handed to the current tab; FollowEvents tells by it whether anything has
    /// changed.
    /// </summary>
    private GameEvent? _current;

    /// <summary>An event has been opened.</summary>
    public static Signal<EventsData> OnOpenEventWindowEvent { get; } = new();

    public void PickEventType(GameEvent.EventType kind)
    {
        Log.Debug("PickEventType --->> {Kind}", kind);
        selectedEvent = kind;
        var found = Game.Instance.FindUnfinishedEvent(kind);
        if (found != null)
            OnOpenEventWindowEvent.Fire(new(found.Key, found.StartDate, found.FinishDate));
        eventHistory.SetHistory(kind);
        // The event is set before the tab is turned on, since the tab draws it on being enabled.
        currentEvent.SetEvent(_current = found);
        SetValueToggle(found == null ? HistoryTab : CurrentTab);
        currentEventToggle.Interactable = found != null;
        if (EventTexts.TitleTermOf(kind) is { } term)
            windowTitle.Term = term;
    }

    public void SetValueToggle(int index)
    {
        (index == CurrentTab ? currentEventToggle : eventHistoryToggle).IsOn = true;
        currentEvent.SetActive(index == CurrentTab);
        eventHistory.SetActive(index == HistoryTab);
    }

    protected override Node Build()
    {
        var tabs = new ToggleGroup();
        return Theme.Window(
            windowTitle = Theme.Title(),
            Theme.TabBar(
                currentEventToggle = Theme.Tab("EventTabCurrent", tabs, () => SetValueToggle(CurrentTab)),
                eventHistoryToggle = Theme.Tab("EventTabHistory", tabs, () => SetValueToggle(HistoryTab))
            ),
            currentEvent = Node.With<UICurrentEvent>().Grow().Hidden(),
            eventHistory = Node.With<UIEventHistory>().Grow().Hidden()
        );
    }

    protected override void OnEnabled()
    {
        // With both tabs off, the window was reopened without a fresh pick. If a button has just
        // picked a kind, a tab is already on and the event isn't announced twice.
        if (selectedEvent is { } kind && !currentEvent.Node.Active && !eventHistory.Node.Active)
            PickEventType(kind);
        KeepUpToDate(FollowEvents);
    }

    /// <summary>
    /// An event that ends while its tab shows closes the window by itself, but the alliance's goes when the player leaves.
    /// </summary>
    private void FollowEvents()
    {
        if (selectedEvent is not { } kind)
            return;
        var found = Game.Instance.FindUnfinishedEvent(kind);
        // An event that is merely over is still in the list; one that is gone has left it, as when
        // the player leaves the alliance. The pick then leads to the history.
        var isGone = found == null && _current != null && !Game.Instance.GameEvents.Contains(_current);
        if (currentEvent.Node.Active && isGone)
            PickEventType(kind);
        // The server may also have described the same event anew.
        if (found == _current || (currentEvent.Node.Active && found?.FinishDate != _current?.FinishDate))
            return;
        // Reached on the history tab when the event changes, or on the current tab when the finish
        // date is the same, so a new description replaces the old without ending the page's
        // countdown.
        currentEvent.SetEvent(_current = found);
        currentEventToggle.Interactable = found != null;
        eventHistory.Reload();
    }

    protected override void OnDisabled()
    {
        currentEvent.SetActive(false);
        eventHistory.SetActive(false);
    }
}
