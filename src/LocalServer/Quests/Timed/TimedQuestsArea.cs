/*
 * Runs the timed quests from drawing to reward. Register wires two requests and a timer for each
 * kind: Start marks an available quest as started and sets the timer, the timer's end leads to
 * Finish, and Collect then removes the quest and pays it out. Beside that, Renew swaps the quests
 * not yet begun for fresh ones, by the clock or by an item. A player's list and the timer of the
 * same kind must agree, since the timer does not say which quest it belongs to.
 */
using Zund.LocalServer.City;
using static Zund.LocalServer.Quests.TimedQuest;

namespace Zund.LocalServer.Quests;

/// <summary>Daily, alliance and VIP quests: one of each kind runs at a time, and the lists are renewed by the clock.</summary>
public sealed class TimedQuestsArea : Area
{
    private const string RefreshTimer = "timedQuests";

    // The rewards go by the castle's level.
    public override int Order => 100;

    private static TimedQuestTable Table => TimedQuestTable.Instance;

    public override void Register(Registry on)
    {
        foreach (var kind in TimedQuestKind.All)
        {
            on.Route($"city.cityHandler.start{kind.Name}Quest", request => Start(request, kind));
            on.Route($"city.cityHandler.collect{kind.Name}Quest", request => Collect(request, kind));
            on.Timer(kind.Timer, (player, _) => Finish(player, kind), (player, timer) => Announce(player, kind, timer));

            // The client follows a quest from its start to its collection by itself.
            on.Mirror(
                $"onRefresh{kind.Name}Quests",
                player => Describe(player, kind),
                atLogIn: false,
                watch: player => kind.IsOpenTo(player) ? player.Peek<TimedQuestList>(kind.Word)?.LastId ?? 0 : 0
            );
        }
        on.Timer(RefreshTimer, (player, _) => RenewAll(player));
        on.ItemEffect(
            "refreshMissions",
            use =>
            {
                var kind = TimedQuestKind.All.Single(kind => kind.Word == use.Item.Type);
                Require(kind.IsOpenTo(use.Player), kind.ClosedReason);
                // The order matters: Renew would throw away quests whose rewards can be had
                // without doing them, so those refuse the item before anything is removed. Renew
                // itself returns false when running and finished quests already fill the list.
                Require(!HasFreeRewards(use.Player, kind) && Renew(use.Player, kind), "ServerQuestListFull");
            }
        );
    }

    public override void Populate(Player player, Seed seed)
    {
        RenewAll(player);
        player.Timers.RepeatByTheClock(RefreshTimer, Table.Period);
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        foreach (var kind in TimedQuestKind.All)
        {
            state[$"{kind.Timer}s"] = Wire.ToJson(Describe(player, kind));
            if (player.Timers.Find(kind.Timer) is { } timer)
                state[$"{kind.Timer}sTimer"] = timer.Describe(player);
        }
        if (player.Timers.Find(RefreshTimer) is { } refresh)
            state["repetitiveQuestsTimer"] = Wire.ToJson(new { refreshAt = refresh.EndsAt.ToUnixTimeSeconds() });
    }

    private static IEnumerable<object> Describe(Player player, TimedQuestKind kind) =>
        kind.ListOf(player).Quests.Where(quest => IsOffered(player, kind, quest)).Select(quest => quest.Describe());

    /// <summary>What he has begun stays his when the list closes to him.</summary>
    private static bool IsOffered(Player player, TimedQuestKind kind, TimedQuest quest) =>
        quest.Status != Stage.Available || kind.IsOpenTo(player);

    private static bool HasFreeRewards(Player player, TimedQuestKind kind) =>
        kind.IsAutoCompletedFor(player) && kind.ListOf(player).Quests.Exists(quest => quest.Status == Stage.Available);

    /// <summary>
    /// Goes through closed kinds too, and replaces even free rewards not yet collected: the check
    /// for those guards the item alone.
    /// </summary>
    private static void RenewAll(Player player)
    {
        foreach (var kind in TimedQuestKind.All)
            Renew(player, kind);
    }

    /// <summary>Keeps the running and the finished quests, and says whether there was room for a new one.</summary>
    private static bool Renew(Player player, TimedQuestKind kind)
    {
        var (list, row) = (kind.ListOf(player), Table.Kinds[kind.Word]);
        list.Quests.RemoveAll(quest => quest.Status == Stage.Available);
        var kept = list.Quests.Count;
        // With room for 5 and 2 quests kept, 3 are drawn; if LastId was 9, they get 10, 11 and 12.
        // The mirror in Register watches LastId, so drawing changes the watched value, while
        // starting or collecting does not.
        while (list.Quests.Count < row.Quests)
            list.Quests.Add(Table.Draw(++list.LastId, row, player.Get<Town>().CastleLevel, player.World.Random));
        return list.Quests.Count > kept;
    }

    private static TimedQuest QuestOf(Request request, TimedQuestKind kind)
    {
        var (player, id) = (request.Player, request.Int("questId"));
        var quest = kind.ListOf(player).Quests.Find(quest => quest.Id == id);
        // On a closed list an unknown id is refused with the kind's reason, since a null quest
        // fails the pattern too. On an open list it gets as far as the refusal below.
        Require(kind.IsOpenTo(player) || quest is { Status: not Stage.Available }, kind.ClosedReason);
        return quest ?? throw Refuse("ServerQuestGone");
    }

    private static void Start(Request request, TimedQuestKind kind)
    {
        var (player, quest) = (request.Player, QuestOf(request, kind));
        Require(quest.Status == Stage.Available, "ServerAlreadyInProgress");
        quest.Status = Stage.Started;
        Announce(player, kind, player.Timers.Start(kind.Timer, TimeSpan.FromSeconds(quest.Seconds)));
    }

    private static void Announce(Player player, TimedQuestKind kind, GameTimer timer) =>
        player.Push($"onRefresh{kind.Name}QuestsTimer", timer.Describe(player));

    private static void Finish(Player player, TimedQuestKind kind)
    {
        // Single throws unless exactly one quest is started, so nothing else may change that
        // status while the timer runs.
        kind.ListOf(player).Quests.Single(quest => quest.Status == Stage.Started).Status = Stage.Completed;
        player.Push($"on{kind.Name}QuestCompleted");
    }

    private static void Collect(Request request, TimedQuestKind kind)
    {
        var (player, quest) = (request.Player, QuestOf(request, kind));
        // The && binds tighter than the ||: a completed quest passes whatever its kind, an
        // available one only where the kind completes by itself for this player, and a started one
        // is refused.
        Require(
            quest.Status == Stage.Completed || quest.Status == Stage.Available && kind.IsAutoCompletedFor(player),
            "ServerQuestNotCompleted"
        );
        // The quest leaves the list before the reward is given, and its id is not used again, so
        // QuestOf refuses a repeated request.
        kind.ListOf(player).Quests.Remove(quest);
        quest.Reward.GiveTo(player);
        player.Raise(new Feat(kind.Timer));
    }
}
