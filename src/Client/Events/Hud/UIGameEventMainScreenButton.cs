/*
 * Keeps the HUD's events button up to date. CheckEvents is the entry: it loads the stored list of
 * met events and starts UpdateTimer, which picks the event to show each second, writes its
 * countdown and stops itself when none is left. The list in events remembers which events were
 * opened; MeetRunningEvents adds to it, MarkSeen marks an entry when the event window reports it,
 * and both then recount the badge. Disabling the button stops the timer, and enabling it while
 * logged in starts over from CheckEvents.
 */
namespace tovo.Events;

/// <summary>The HUD's events button: the countdown of one event, and how many the player has not opened yet.</summary>
public sealed partial class UIGameEventMainScreenButton : View
{
    private Node eventStatus = null!;
    private Label statusLabel = null!;
    private Label timerLabel = null!;
    private Node normalEventIcon = null!;
    private Node halloweenEventIcon = null!;
    private Node thanksgivingEventIcon = null!;
    private CounterBadge _notificationCounter = null!;
    /// <summary>
    /// Null before the first tick and whenever no event is running or to come.
    /// </summary>
    private BasicEvent? eventToShow;
    /// <summary>
    /// Null until CheckActiveEvents loads it, and again once there are no events, so its users
    /// check for null.
    /// </summary>
    private ActiveEventsData? events;

    public int UnseenCount => _notificationCounter.Count;

    private static Game State => Game.Instance;

    public void CheckEvents()
    {
        // A repeated call must not leave two timers running.
        CancelInvoke(UpdateTimer);
        // Forgotten first, so that the next tick does not reset the points of an event from before
        // this check.
        eventToShow = null;
        if (State.GameEvents.Count + State.ShopEvents.Count == 0)
        {
            Preferences.Delete(ActiveEventsData.PreferenceKey);
            events = null;
            SetNotificationCounter();
            eventStatus.SetActive(false);
            return;
        }
        CheckActiveEvents();
        Repeat(UpdateTimer, 0.001, 1);
    }

    public void CheckActiveEvents()
    {
        events = ActiveEventsData.Load();
        MeetRunningEvents();
    }

    public void ShowEventsWindow() => StartRoutine(OpenListing());

    protected override void OnEnabled()
    {
        GameManager.Instance.uiScripts.eventsButton = this;
        WhileEnabled(UIGameEventWindow.OnOpenEventWindowEvent.Subscribe(MarkSeen));
        WhileEnabled(AccountManager.OnStartNewAccountEvent.Subscribe(ForgetSeen));
        // A log-in checks the events as it ends.
        if (GameManager.Instance.IsLoggedIn)
            CheckEvents();
    }

    protected override void OnDisabled() => CancelInvoke(UpdateTimer);

    private static IEnumerator OpenListing()
    {
        // Waits a frame before the window opens.
        yield return null;
        UIWindow.Show(GameManager.Instance.uiWindows.evelsSelectWindow);
    }

    /// <summary>The first event that runs, or else the first that is to come.</summary>
    private static BasicEvent? Choose(DateTime now)
    {
        // A running event wins over a coming one, and within each the game events come before the
        // shop's: a shop event running now is chosen over a game event that starts in an hour.
        return Find(running: true) ?? Find(running: false);

        BasicEvent? Find(bool running) => FirstOf(State.GameEvents, running) ?? FirstOf(State.ShopEvents, running);
        BasicEvent? FirstOf<T>(List<T> events, bool running)
            where T : BasicEvent
        {
            // The lists are taken in their own order, not by date. An event that finishes exactly
            // now is over; one that starts exactly now still counts as to come.
            foreach (var found in events)
                if (found.FinishDate > now && (found.StartDate < now || !running))
                    return found;
            return null;
        }
    }

    // Also once a second, as an event may begin long after the client has heard of it, or just then.
    private void MeetRunningEvents()
    {
        // An event is added once, when it is first found running, and saved at once so that its
        // seen mark can outlast the session.
        foreach (var found in State.GameEvents)
            if (events != null && found.IsRunningAt(State.CurrentUtcTime) && events.Find(found) == null)
            {
                events.data.Add(new EventsData(found.Key, found.StartDate, found.FinishDate));
                events.Save();
            }
        SetNotificationCounter();
    }

    private void MarkSeen(EventsData opened)
    {
        // An event that is not in the list changes nothing.
        events?.data.Find(opened.IsSameEventAs)?.Seen = true;
        events?.Save();
        SetNotificationCounter();
    }

    private void ForgetSeen()
    {
        // The new account starts with an empty list; while the timer runs, its next tick adds the
        // running events again as not seen.
        events = new();
        SetNotificationCounter();
    }

    // An alliance's event goes with the alliance, and the list keeps it.
    private void SetNotificationCounter()
    {
        var unseen = 0;
        // Counts running game events whose entry is not seen. One without an entry does not count,
        // and neither do shop events.
        foreach (var found in State.GameEvents)
            if (found.IsRunningAt(State.CurrentUtcTime) && events?.Find(found) is { Seen: false })
                unseen++;
        _notificationCounter.Count = unseen;
    }

    private void UpdateTimer()
    {
        var currentTime = State.CurrentUtcTime;
        // Must come before Choose, which skips finished events: this is the last tick that still
        // holds the one that just ended. With no event the comparison is false.
        if (eventToShow?.FinishDate <= currentTime)
            eventToShow.ResetPoints();
        eventToShow = Choose(currentTime);
        MeetRunningEvents();
        eventStatus.SetActive(eventToShow != null);
        ShowIcon(eventToShow?.SpecialEventType);
        if (eventToShow == null)
        {
            // Nothing is left to count down, so the timer rests until CheckEvents starts it again.
            CancelInvoke(UpdateTimer);
            return;
        }
        var (term, timerTime) = eventToShow.CountdownAt(currentTime);
        (statusLabel.Text, timerLabel.Text) = (
            Localization.Caption(Localization.Get(term)),
            EventTexts.Time(timerTime)
        );
    }

    private void ShowIcon(SpecialEventType? season)
    {
        halloweenEventIcon.SetActive(season == SpecialEventType.Halloween);
        thanksgivingEventIcon.SetActive(season == SpecialEventType.ThanksGiving);
        // The normal icon stands for no season and for those without an icon of their own, so
        // exactly one of the three shows.
        normalEventIcon.SetActive(season is not (SpecialEventType.Halloween or SpecialEventType.ThanksGiving));
    }
}
