/*
 * Asks the server for the finished events of one kind and lists them with their winners.
 * SetHistory only stores the kind; OnEnabled or Reload starts the request, so a tab that is
 * already open needs Reload after a change of kind. The reply goes to ListEvents, which has
 * DisplayEventsHistory add a header and a grid of rows for each event. OnDisabled clears the list
 * and puts the spinner back for the next showing.
 */
using static tovo.Events.GameEvent;

namespace tovo.Events;

/// <summary>The tab of a kind's finished events and their winners, the latest first. Each showing asks afresh.</summary>
public sealed class UIEventHistory : View
{
    private ScrollView scrollView = null!;
    private Node preloader = null!;
    private Node _nothingYet = null!;

    public EventType activeEventType { get; private set; }

    private Node holderTable => scrollView.Content;

    public void SetHistory(EventType activeEvent) => activeEventType = activeEvent;

    /// <summary>
    /// A hidden tab can skip this, because OnEnabled loads the history when it is shown.
    /// </summary>
    public void Reload()
    {
        if (!IsActiveAndEnabled)
            return;
        holderTable.DestroyChildren();
        LoadHistory();
    }

    public void DisplayEventsHistory(GameEventHistory eventHistory)
    {
        Header(eventHistory).Named($"{eventHistory.Id} __Header {eventHistory.Title}").In(holderTable);
        var grid = Ui.Column(6)
            .Margin(bottom: 28)
            .Named($"{eventHistory.Id} _Grid {eventHistory.Title}")
            .In(holderTable);
        // Wars and royale events rank players and alliances apart, so their first list holds
        // players whichever tab is open, and both lists get a title. Other events have one
        // untitled list, whose type follows the tab.
        var hasTwoLists = eventHistory.isKvKEvent || eventHistory.isBattleRoyaleEvent;
        AddRows(
            eventHistory.Winners,
            grid,
            userType: hasTwoLists || activeEventType == EventType.UserEvent,
            hasTwoLists
        );
        AddRows(eventHistory.AdditionalAllianceWinners, grid, userType: false, useHeader: true);
    }

    protected override Node Build() =>
        Ui.Stack(
            scrollView = Theme.List(),
            _nothingYet = Theme.Empty("EventHistoryEmpty", "icon_trophy").Hidden(),
            preloader = Theme.Spinner()
        );

    protected override void OnEnabled()
    {
        scrollView.ScrollToStart();
        // None means that SetHistory has not chosen a kind yet, so there is nothing to ask for.
        if (activeEventType != EventType.None)
            LoadHistory();
    }

    protected override void OnDisabled()
    {
        preloader.SetActive(true);
        _nothingYet.SetActive(false);
        holderTable.DestroyChildren();
    }

    private static UIGameEventHistoryHeader Header(GameEventHistory past)
    {
        // isKvKEvent holds for whatever event has a separate alliance list, so a royale event with
        // such a list has to be ruled out by its own flag.
        if (past is not { isKvKEvent: true, isBattleRoyaleEvent: false })
            return Node.With<UIGameEventHistoryHeader>()
                .Do(plain => plain.Set(past.Title, past.StartDate, past.FinishDate));
        // Kingdoms lists the winner first, which is why firstIsWinner is always true here; without
        // kingdoms both ids fall back to 0.
        var combatants = EventTexts.Combatants(past.Kingdoms?[0].k ?? 0, past.Kingdoms?[1].k ?? 0);
        return Node.With<UIGameEventHistoryHeaderKvK>()
            .Do(header => header.Set(past.Title, past.StartDate, past.FinishDate, combatants, firstIsWinner: true));
    }

    private void LoadHistory()
    {
        var requests = RequestManager.Instance;
        Server.Ask(
            this,
            activeEventType switch
            {
                EventType.UserEvent => requests.GetUserEventHistory,
                EventType.AllianceEvent => requests.GetAllianceEventHistory,
                EventType.KVKEvent => requests.GetKvKEventHistory,
                _ => requests.GetBattleRoyaleEventHistory,
            },
            accepted: reply =>
                StartRoutine(
                    ListEvents(reply.GetValue(activeEventType == EventType.AllianceEvent ? "allianceEvents" : "events"))
                )
        );
    }

    private IEnumerator ListEvents(JsonNode? events)
    {
        foreach (
            var past in events.Elements().Select(json => new GameEventHistory(json)).OrderByDescending(past => past.Id)
        )
        {
            DisplayEventsHistory(past);
            preloader.SetActive(false);
            // An event a frame, so that the tab opens without a stutter.
            yield return null;
        }
        // Hides the spinner for an empty reply too, where the loop body never runs.
        preloader.SetActive(false);
        _nothingYet.SetActive(events.Elements().Count == 0);
    }

    /// <summary>
    /// The userType flag decides the title, the field that holds the prizes ("items" for players,
    /// "gifts" for alliances) and what the prize panel is prepared for. An empty list gets no
    /// title, even with useHeader.
    /// </summary>
    private void AddRows(JsonArray? winners, Node grid, bool userType, bool useHeader)
    {
        if (useHeader && winners is { Count: > 0 })
            Theme.Section(userType ? "KvkTop100PlayersTitle" : "KvkTop10AlliancesTitle").Named("Header").In(grid);
        foreach (var (index, winner) in winners.Elements().Index())
        {
            Node.With<UIGameEventHistoryEntry>($"{index}")
                .In(grid)
                .Set(
                    winner.Text("rank"),
                    winner.Text("allianceAcronym"),
                    winner.Text("name"),
                    winner.Text("kingdomName"),
                    winner.GetValue(userType ? "items" : "gifts") as JsonArray,
                    () => PickPrizesViewEvent(userType)
                );
        }
    }

    private void PickPrizesViewEvent(bool isUserKind) =>
        GameManager.Instance.uiScripts.uiGameEventLeaderboardPrizes.PickEvent(activeEventType, null, isUserKind);
}
