/*
 * Holds the player's marches, gatherings, armies and incoming marches, and keeps them in step with
 * the timers in Game and their rows in the queue. LoadMarches fills the lists from the player's
 * data, and later pushes go through the same Add and Remove methods. Records are matched by id, so
 * a repeated message replaces or updates what is held instead of doubling it. Signals fire after
 * the change to tell the menu and the views. ResetMarches empties the lists, while timers and
 * rallies are cleared by the method of the same name in Game.
 */
namespace tovo.Core;

public partial class GameManager
{
    public static Signal UpdateMarchMenu { get; } = new();
    public static Signal UpdateActiveMarchesViews { get; } = new();

    /// <summary>What comes toward the player has changed, or how much his watchtower tells of it.</summary>
    public static Signal UpdateIncomingMarches { get; } = new();

    public ReactiveCollection<PlayerMarchCacheResource> PlayerMarchesInfo { get; } = [];
    public ReactiveCollection<PlayerGatheringCacheResource> PlayerGatheringsInfo { get; } = [];
    public ReactiveCollection<PlayerArmyCacheResource> PlayerArmiesInfo { get; } = [];
    public ReactiveCollection<IncomingMarch> PlayerIncomingMarches { get; } = [];

    /// <summary>
    /// Adds a march or, when its id is known, updates the held record in place. The timer is set
    /// from the same JSON before the signals fire, so listeners find both up to date.
    /// </summary>
    public void AddPlayerMarchInfo(JsonNode? obj)
    {
        var march = new PlayerMarchCacheResource(obj);
        if (PlayerMarchesInfo.FirstOrDefault(other => other.MarchID == march.MarchID) is { } held)
            held.Update(march);
        else
            PlayerMarchesInfo.Add(march);
        SetMarchTimer(new MarchTimer(obj), march.MarchID);
        UpdateMarchMenu.Fire();
        UpdateActiveMarchesViews.Fire();
    }

    /// <summary>
    /// Leaves the timer alone: a caller that ends a march must drop it from
    /// Game.Instance.MarchTimers as well. UpdateActiveMarchesViews is not fired either.
    /// </summary>
    public void RemovePlayerMarchInfo(ulong id)
    {
        PlayerMarchesInfo.RemoveAll(march => march.MarchID == id);
        UpdateMarchMenu.Fire();
    }

    public void AddPlayerGatheringInfo(JsonNode? obj)
    {
        var gathering = new PlayerGatheringCacheResource(obj);
        SetGatheringTimer(new GatheringTimer(obj), gathering.gatheringId);
        // Unlike a march, a known gathering is replaced by the new object, so a reference to the
        // old record goes stale.
        Keep(PlayerGatheringsInfo, gathering, other => other.gatheringId == gathering.gatheringId);
        UpdateMarchMenu.Fire();
        UpdateActiveMarchesViews.Fire();
    }

    /// <summary>
    /// Removes both the record and its timer. An unknown id changes nothing, though the menu is
    /// still told.
    /// </summary>
    public void RemovePlayerGatheringInfo(ulong id)
    {
        PlayerGatheringsInfo.RemoveAll(gathering => gathering.gatheringId == id);
        DropTimer(Game.Instance.GatheringTimers, timer => timer.GahteringId == id);
        UpdateMarchMenu.Fire();
    }

    public void AddPlayerArmyInfo(PlayerArmyCacheResource rss)
    {
        Keep(PlayerArmiesInfo, rss, army => army.ID == rss.ID);
        UpdateMarchMenu.Fire();
        UpdateActiveMarchesViews.Fire();
    }

    public void RemovePlayerArmyInfo(ulong id)
    {
        PlayerArmiesInfo.RemoveAll(army => army.ID == id);
        UpdateMarchMenu.Fire();
    }

    /// <summary>
    /// Must run the drop before KeepTimer, which copies nothing but times into a held timer and
    /// would leave the old description on its row. A refresh from 120 to 60 seconds with the same
    /// description keeps the row; a changed description ends it and adds a new one.
    /// </summary>
    public void SetMarchTimer(MarchTimer marchTimer, ulong marchID)
    {
        var timers = Game.Instance.MarchTimers;
        // The row of a march that has turned would name its old goal, and that of one that stood has gone.
        DropTimer(
            timers,
            timer => timer.MarchID == marchID && (timer.Description != marchTimer.Description || timer.TimeLeft <= 0)
        );
        KeepTimer(timers, marchTimer, timer => timer.MarchID == marchID);
    }

    public void SetGatheringTimer(GatheringTimer gatheringTimer, ulong gatheringId) =>
        KeepTimer(Game.Instance.GatheringTimers, gatheringTimer, timer => timer.GahteringId == gatheringId);

    /// <summary>A new peace shield turns back the attacks and scouts bound for the castle, and shields nobody in the field.</summary>
    public void AddPieceShield()
    {
        // A march without target coordinates counts as bound for the castle, so it is removed too.
        // Marches of other types stay in the list.
        PlayerIncomingMarches.RemoveAll(march =>
            march is { IsTowardsCastle: true, MarchType: March.Type.Attack or March.Type.Scout }
        );
        // The list has already changed by the time this task runs, so those who listen to
        // UpdateIncomingMarches read it without the removed marches.
        ScheduleTask(() =>
        {
            UINotification.Instance.ShowTerms(
                "ShieldActivatedNotificationTitle",
                "ShieldActivatedNotificationText",
                "peaceShield"
            );
            UpdateIncomingMarches.Fire();
        });
    }

    /// <summary>Keeps one timer for each action, so that its row in the queue goes on showing it.</summary>
    private void KeepTimer<T>(List<T> timers, T received, Predicate<T> isSameAction)
        where T : QueueTimer
    {
        // The held object stays in the list because its row shows that very object; the received
        // one is discarded after its times are copied.
        if (timers.Find(isSameAction) is { } held)
        {
            held.CopyTimesFrom(received);
            return;
        }
        timers.Add(received);
        // The "or" joins the two type patterns, so the battle royale check applies to both. Other
        // timers go to the usual queue even in the arena.
        var isArenaTimer = gameType == GameType.BattleRoyale && received is MarchTimer or GatheringTimer;
        TimerQueue queue = isArenaTimer ? uiScripts.uiBattleRoyaleQueue : uiScripts.uiQueue;
        queue.DisplayTimer(received);
    }

    /// <summary>In place of the record that it succeeds: while that is gone, the HUD's strip would close.</summary>
    private static void Keep<T>(ReactiveCollection<T> records, T received, Func<T, bool> isSameAction)
    {
        // Assigning by index keeps the record's position and the count, so there is no moment when
        // the list is shorter.
        if (records.FirstOrDefault(isSameAction) is { } held)
            records[records.IndexOf(held)] = received;
        else
            records.Add(received);
    }

    private static void DropTimer<T>(List<T> timers, Predicate<T> isSameAction)
        where T : QueueTimer
    {
        // The timer has to be expired while it can still be found in the list. When none matches,
        // both steps do nothing.
        timers.Find(isSameAction)?.ExpireTimer();
        timers.RemoveAll(isSameAction);
    }

    private static void LoadMarchConfig(JsonNode config)
    {
        MarchManager.EnableRedirectMarches = config.Bool("redirectMarchesFeature");
        // A config without the speed keeps the current value, since that is passed as the default.
        Game.Instance.TradeMarchBaseSpeed = config.Float("tradeMarchBaseSpeed", Game.Instance.TradeMarchBaseSpeed);
    }

    /// <summary>
    /// Expects an empty PlayerIncomingMarches, as after ResetMarches: incoming marches are added
    /// below without a look at their ids, so a second load would double them. The other lists are
    /// matched by id.
    /// </summary>
    private void LoadMarches(JsonNode player)
    {
        foreach (var march in player.GetValue("activeMarches").Elements())
            AddPlayerMarchInfo(march);
        foreach (var army in player.GetValue("armies").Elements())
            AddPlayerArmyInfo(new(army));
        foreach (var gathering in player.GetValue("gatherings").Elements())
            AddPlayerGatheringInfo(gathering);
        foreach (var march in player.GetValue("incomingMarches").Elements())
            PlayerIncomingMarches.Add(new(march));
        LoadRallies(player.GetValue("rallies"), Game.Instance.Rallies);
        LoadRallies(player.GetValue("defensiveRallies"), Game.Instance.DefensiveRallies);

        // The Add methods have fired this already for what they added; firing again covers a
        // player with none of these. Incoming marches were added without a signal and depend on
        // the next line.
        UpdateMarchMenu.Fire();
        UpdateIncomingMarches.Fire();
    }

    private void ResetMarches()
    {
        PlayerMarchesInfo.Clear();
        PlayerGatheringsInfo.Clear();
        PlayerArmiesInfo.Clear();
        PlayerIncomingMarches.Clear();
        // Asks first whether the manager exists, so a reset before any map was opened does not
        // reach for it.
        if (MarchManager.HasInstance)
            MarchManager.Instance.ClearMarches();
    }
}
