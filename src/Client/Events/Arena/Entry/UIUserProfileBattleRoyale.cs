/*
 * Enabling the window clears the old hints, shows what suits the game type, and picks a running
 * battle royale. The start button then either runs StartGame or, near the event's end, only says
 * that it is ending; checkEventTimer looks each second for the moment to switch. Other classes set
 * the button's label as the player enters and leaves the queue.
 */
namespace tovo.Events;

/// <summary>Where the player prepares the arena's lord, and joins the queue.</summary>
public sealed partial class UIUserProfileBattleRoyale : View
{
    private readonly List<Tween> sequences = [];
    private readonly TapGuard _taps = new();
    /// <summary>
    /// Makes StartGame answer with an announcement only. SetMatchmackingButtoNotReady raises it,
    /// and a call of SetMatchmackingButtonLabel clears it, whichever label is asked for.
    /// </summary>
    private bool eventStarting;
    private GameEvent? battleRoyaleEvent;
    /// <summary>
    /// The state last applied to the start button, not just the one at opening; checkEventTimer
    /// compares against it.
    /// </summary>
    private bool initialStatus;

    private static GameManager Manager => GameManager.Instance;
    private static Hero Lord => Game.Instance.HeroHandler.ArenaHero;
    private static DateTime Now => Game.Instance.CurrentUtcTime;

    private static IEnumerable<GameEvent> UnfinishedEvents =>
        Game.Instance.GameEvents.OfType<BattleRoyaleGameEvent>().Where(royale => royale.FinishDate > Now);

    /// <summary>While commanders lead, no lord's skills and gear are loaded: the arena's goes as he is.</summary>
    private static bool CanPrepare => !Game.Instance.MultipleHeroesEnabled;

    /// <summary>
    /// With no running event this is true, and StartGame makes its own check of the events. If the
    /// block were 60 seconds, 61 left would accept and exactly 60 would not.
    /// </summary>
    private bool AcceptsStarts =>
        battleRoyaleEvent == null
        || (battleRoyaleEvent.FinishDate - Now).TotalSeconds > ArenaHelper.Instance.ArenaBlockQueueSeconds;

    public void SetMatchmackingButtonLabel(bool inQueue)
    {
        eventStarting = false;
        matchmakingButtonLabel.Term = inQueue ? "MatchmakingButtonRoyale" : "StartBattleRoyaleButton";
        matchmakingButton.Interactable = !inQueue;
    }

    /// <summary>The event is about to start: until it has, the start button only says so.</summary>
    public void SetMatchmackingButtoNotReady() => eventStarting = true;

    public void UpdateHero() => heroSkillPointsButtonLabel.Text = $"{Lord.AvailableSkillPoints}";

    public void ShowPresetWindow() => Manager.uiScripts.uiBattleRoyaleHeroPresetsWindow.ShowPanel(0);

    public void LeaveGame() => Manager.AskToExitArena();

    public void StartNoPresetsSetNotification(Node target) => sequences.Add(LordWidgets.Beckon(target));

    public void SetDefaultItemsAndSkills()
    {
        // The skills and gear change first, since the point count and the item slots below are
        // redrawn from them.
        Game.Instance.EquipDefaultArenaSkillsAndEquipments();
        StopNotifications();
        UpdateHero();
        var slots = Manager.uiScripts.uiBattleRoyaleHeroItems;
        slots.SetupItemsPlaceHolders(slots.iconsVisualParent, isPreset: false, presetSlot: 0);
    }

    public void EventWillFinishNotification()
    {
        if (_taps.Accepts())
            Inform("ArenaMatchmakingEventEndingNotification");
    }

    protected override void OnEnabled()
    {
        StopNotifications();
        SetInitInfos();
        UpdateHero();
        WhileEnabled(GameManager.UpdateArenaHeroSkillPoints.Subscribe(UpdateHero));
        // Null when no event has begun. The choice holds until the window is next enabled.
        battleRoyaleEvent = UnfinishedEvents.FirstOrDefault(royale => royale.StartDate <= Now);
        setStartButtonFunctionality(AcceptsStarts);
        // Time only brings the end nearer, so a button that opens as refusing needs no timer; it
        // is judged again at the next opening.
        if (initialStatus)
            Repeat(checkEventTimer, 1, 1);
    }

    protected override void OnDisabled() => CancelInvoke();

    private void SetInitInfos()
    {
        startGameContainer.SetActive(GameManager.gameType == GameType.MainGame);
        _leaveButton.SetActive(!startGameContainer.Active);
        _preparation.SetActive(CanPrepare);
        // The hint needs both lists to be empty: one saved preset of either sort, or no preset
        // data at all, leaves it out.
        if (Game.Instance.ArenaHeroPresets is { AvailableEquipmentPresets: [], AvailableSkillsPresets: [] })
            StartNoPresetsSetNotification(presetsButton);
        if (Lord.GetAssignSkillPointsCount() == 0)
            StartNoPresetsSetNotification(skillsButton);
    }

    private void StopNotifications()
    {
        // The tweens are killed before the list is cleared, as nothing could stop them through it
        // afterwards.
        sequences.ForEach(sequence => sequence.Kill());
        sequences.Clear();
    }

    private void checkEventTimer()
    {
        // Acting only on a change keeps the handler from being set, and a cancel from being sent,
        // every second.
        if (AcceptsStarts != initialStatus)
            setStartButtonFunctionality(AcceptsStarts);
    }

    private void setStartButtonFunctionality(bool accepted)
    {
        initialStatus = accepted;
        matchmakingButton.SetTone(accepted ? Tone.Green : Tone.Plain);
        matchmakingButton.Clicked.Set(accepted ? StartGame : EventWillFinishNotification);
        // A player still queued when starts close is taken out of the queue as well.
        if (!accepted && GameManager.isArenaQueue)
            Manager.CancelJoinArena();
    }
}
