/*
 * Shows one event with its points, prizes, allies and countdown, and keeps them up to date while
 * the tab is enabled. SetEvent stores the event, and ShowEvent rebuilds the page, either at once
 * or when the tab is next enabled. From then on a timer redraws the countdown each second, another
 * asks for the allies' scores, and two signals refresh the points. The alliance's total is not
 * pushed: LoadMembers sums it from the members' reply and redraws. When the finish date is
 * reached, UpdateTimer resets the points and closes the window.
 */
using static tovo.Events.GameEvent;

namespace tovo.Events;

/// <summary>The tab of the running or coming event: a stack of blocks, built afresh whenever it is shown.</summary>
public sealed partial class UICurrentEvent : View
{
    private const int MembersListed = 3;

    /// <summary>The blocks that show one scope.</summary>
    private sealed record BlockSet(
        GameEventComponent Scope,
        UIGameEventPoints Points,
        UIGameEventPrizes Prizes,
        UIGameEventEventLeaders Leaders
    );

    private ScrollView scrollView = null!;
    private UIGameEventDescription eventTitleComponent = null!;
    private UIGameEventTimer eventTimerComponent = null!;
    /// <summary>
    /// These blocks and sets exist only for some kinds of event. SetupVisuals clears them before
    /// each build, so null means that the page has no such block.
    /// </summary>
    private UIGameEventBattleRoyaleEnter? enterBattleRoyaleComponent;
    private UIGameEventScorePoints? scorePointsComponent;
    private UIGameEventEventLeaders? membersParticipationComponent;
    private BlockSet? _playerSet;
    private BlockSet? _allianceSet;
    private GameEvent? activeEvent;
    /// <summary>
    /// Taken once per redraw, so that IsUpcoming, the caption and the countdown agree with each
    /// other.
    /// </summary>
    private DateTime currentTime;

    private static GameManager Manager => GameManager.Instance;
    /// <summary>
    /// Only valid while an event is set; OnEnabled and SetEvent check for null before anything
    /// reads it.
    /// </summary>
    private GameEvent Shown => activeEvent!;
    private bool IsUpcoming => Shown.StartDate > currentTime;

    public void SetEvent(GameEvent? gameEvent)
    {
        // While the tab is disabled the event is only stored, and OnEnabled shows it later. A null
        // event draws nothing, so the caller has to turn the tab off, as PickEventType does by
        // switching to the history.
        activeEvent = gameEvent;
        if (IsActiveAndEnabled && gameEvent != null)
            ShowEvent();
    }

    public void UpdateEventDisplay()
    {
        // Draws the points already known, then asks for the allies' new ones. The reply calls
        // ShowPoints and not this method, which would ask again without end.
        ShowPoints();
        UpdateMembers();
    }

    protected override Node Build() => scrollView = Theme.List();

    protected override void OnEnabled()
    {
        if (activeEvent == null)
            return;
        scrollView.ScrollToStart();
        ShowEvent();
        Repeat(UpdateTimer, 0.001, 1);
        // ShowEvent has just asked for the members, so the first repeat waits the full interval.
        Repeat(UpdateMembers, MemberList.AskAgainAfter, MemberList.AskAgainAfter);
        WhileEnabled(GameManager.UpdateEventPoints.Subscribe(UpdateEventDisplay));
        WhileEnabled(GameManager.AllianceChanged.Subscribe(UpdateEventDisplay));
    }

    protected override void OnDisabled() => CancelInvoke();

    private void ShowPoints()
    {
        scorePointsComponent?.Show(Shown);
        // With two scopes the timer's block has the player's points, and the alliance's stand by their own bar.
        if ((Shown is TwoScopeGameEvent ? _playerSet : _playerSet ?? _allianceSet) is { } counted)
            eventTimerComponent.eventPoints.Text = Utils.FormatNumber(counted.Scope.Points);
        // The player's first-place prizes are shown as items, the alliance's as gifts.
        if (_playerSet != null)
            Display(_playerSet, GameEventPrize.EventPrizeType.Item);
        if (_allianceSet == null)
            return;
        Display(_allianceSet, GameEventPrize.EventPrizeType.Gift);
        _allianceSet.Points.SetAlliancePoints(_allianceSet.Scope);
    }

    private void ShowEvent()
    {
        // The time comes first because IsUpcoming depends on it, and the blocks must be built
        // before they are filled.
        currentTime = Game.Instance.CurrentUtcTime;
        SetupVisuals();
        UpdateEventDisplay();
        ShowCountdown();
    }

    private static void Display(BlockSet set, GameEventPrize.EventPrizeType prizeType)
    {
        set.Points.Show(set.Scope);
        set.Prizes.Show(set.Scope);
        // Key "1" is the first place. Without prizes for it the reward grid is left as it is;
        // otherwise it is emptied before each fill, since this runs on every refresh and would
        // pile up rows.
        if (!set.Scope.TopPrizes.TryGetValue("1", out var prizes))
            return;
        var display = set.Leaders.rewardDisplay;
        display.grid.DestroyChildren();
        display.Set(EventTexts.PlaceRewards("1"), prizes, UIGameEventLeaderboardsPrizeDisplay.Template, prizeType);
    }

    // No push tells what the allies score.
    private void UpdateMembers()
    {
        if (membersParticipationComponent != null && _allianceSet != null)
            LoadMembers(membersParticipationComponent, _allianceSet.Scope);
    }

    private void LoadMembers(UIGameEventEventLeaders block, GameEventComponent alliance)
    {
        var (requests, grid) = (RequestManager.Instance, block.rewardDisplay.grid);
        // The kind of event only changes the route; all the replies are read the same way.
        Server.Ask(
            this,
            Shown.GameEventType switch
            {
                EventType.BattleRoyaleEvent => requests.GetAllianceArenaEventMembers,
                EventType.KVKEvent => requests.GetAllianceKVKEventMembers,
                _ => requests.GetAllianceEventMembers,
            },
            accepted: reply =>
            {
                // Kept in Game as well, because the window of all members lists its rows from
                // there.
                var members = Game.Instance.AllianceEventMembers = reply.GetValue("members") as JsonArray;
                // The total counts every member, though only the first three are listed below:
                // scores of 500, 300, 200 and 100 give 1,100 points.
                alliance.Points = members.Elements().Sum(member => member.Long("points"));
                ShowPoints();
                grid.DestroyChildren();
                UIGameEventAllianceMemberDisplay.AddRows(grid, members.Elements().Take(MembersListed));
            },
            refused: refusal =>
            {
                // Removes the rows of an earlier reply, so that they don't stand beside the
                // refusal.
                grid.DestroyChildren();
                Server.Explain(refusal);
            }
        );
    }

    private void UpdateTimer()
    {
        currentTime = Game.Instance.CurrentUtcTime;
        // Drawn before the end is checked, so the last tick still shows "00:00:00". A finish date
        // equal to the current time counts as over.
        ShowCountdown();
        if (Shown.FinishDate > currentTime)
            return;
        // Stopped first, so that the reset and the closing happen once.
        CancelInvoke(UpdateTimer);
        Shown.ResetPoints();
        UIWindow.ShowClean(null);
    }

    private void ShowCountdown()
    {
        var (term, left) = Shown.CountdownAt(currentTime);
        eventTitleComponent.SetupVisuals(
            IsUpcoming ? Localization.Get("EventUpcoming", ("EVENT", Shown.Title)) : Shown.Title
        );
        enterBattleRoyaleComponent?.Caption = IsUpcoming ? "PrepareForArenaButton" : "EnterArenaButtonRoyale";
        // Before the start no level is asked for, because the button then leads to the
        // preparation, which is open at any castle level.
        enterBattleRoyaleComponent?.ShowLevelNeeded(IsUpcoming ? 0 : ArenaLevelToReach);
        eventTimerComponent.eventTimerTitle.Term = term;
        eventTimerComponent.eventTimer.Text = left > TimeSpan.Zero ? EventTexts.Time(left) : "00:00:00";
    }
}
