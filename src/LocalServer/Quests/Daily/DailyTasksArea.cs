/*
 * Runs a player's daily agenda, which is kept in his state. Populate sets the first one and starts
 * the repeating timer. Feats then advance the matching tasks through Count, and the client's
 * requests collect finished tasks for points and rewards and open the chests that the points
 * reach. When the timer fires, whatever was earned but not collected is given out, a new agenda
 * replaces the old one and the client is told.
 */
namespace Zund.LocalServer.Quests;

/// <summary>The day's tasks, the points that they earn and the chests that those open.</summary>
public sealed class DailyTasksArea : Area
{
    private const string MidnightTimer = "dailyTasks";

    // The tasks go by the castle's level.
    public override int Order => 100;

    private static DailyTaskTable Table => DailyTaskTable.Instance;

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.collectDailyTask", CollectTask);
        on.Route("city.cityHandler.collectThresholdChest", OpenChest);

        // The day turns by the server's clock alone, so asking only fetches what stands.
        on.Route("city.cityHandler.resetDailyTasks", request => Announce(request.Player));
        on.Timer(
            MidnightTimer,
            (player, _) =>
            {
                // The order matters: CollectRest reads the old agenda, Set replaces it, and
                // Announce sends the new one. With the first two swapped, uncollected rewards
                // would be lost.
                CollectRest(player);
                player.Set(Table.AgendaFor(player));
                Announce(player);
            }
        );
        on.Event<Feat>(Count);
    }

    public override void Populate(Player player, Seed seed)
    {
        player.Set(Table.AgendaFor(player));
        player.Timers.RepeatByTheClock(MidnightTimer, TimeSpan.FromDays(1));
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        var agenda = player.Get<DailyAgenda>();
        state.Merge(
            new
            {
                dailyTasks = DescribeTasks(agenda),
                agenda.Points,
                thresholds = DescribeChests(agenda),
            }
        );
    }

    private static void Announce(Player player)
    {
        var agenda = player.Get<DailyAgenda>();
        player.Push("onRefreshDailyTasks", DescribeTasks(agenda));
        player.Push("onRefreshPoints", new { agenda.Points });
        player.Push("onRefreshThreshold", DescribeChests(agenda));
    }

    /// <summary>
    /// True sorts after false, so descending order puts finished tasks first. The sort is stable,
    /// so within each group the tasks keep the agenda's order.
    /// </summary>
    private static object DescribeTasks(DailyAgenda agenda) =>
        agenda.Tasks.OrderByDescending(task => task.IsCompleted).Select(task => task.Describe());

    /// <summary>
    /// "closed" covers both a chest still out of reach and one that the points already allow but
    /// that has not been opened.
    /// </summary>
    private static object DescribeChests(DailyAgenda agenda) =>
        Table.Chests.Keys.ToDictionary(
            points => points,
            points => new
            {
                status = agenda.OpenedChests.Contains(points) ? "collected" : "closed",
                rewards = Table.ChestAt(points)!.DescribeItems(),
            }
        );

    // The client shows a toast for every update at the goal, so a finished task gets no more.
    private static void Count(Player player, Feat feat)
    {
        // A player without an agenda has nothing to count. One feat can advance several tasks.
        foreach (
            var task in player.Find<DailyAgenda>()?.Tasks.Where(task => !task.IsCompleted && task.Goal.Counts(feat))
                ?? []
        )
        {
            // A task at 8 of 10 that gets a feat of 5 stands at 10, not 13.
            task.Progress = Math.Min(task.Progress + feat.Amount, task.Goal.HowMany);
            Update(player, task, new { task.Progress });
        }
    }

    private static void Update(Player player, DailyTask task, object change) =>
        player.Push("onUpdatedDailyTask", new Dictionary<int, object> { [task.Id] = change });

    private static void CollectTask(Request request)
    {
        var (player, id) = (request.Player, request.Int("taskId"));
        var agenda = player.Get<DailyAgenda>();
        var task = agenda.Tasks.Find(task => task.Id == id) ?? throw Refuse("ServerQuestGone");
        Require(task.IsCompleted, "ServerQuestNotCompleted");
        // Removing the task is what prevents a second collection: another request with this id
        // finds nothing and is refused with "ServerQuestGone".
        agenda.Tasks.Remove(task);
        agenda.Points += task.Points;
        task.Reward.GiveTo(player);
        Update(player, task, new { status = "collected" });
        player.Push("onRefreshPoints", new { agenda.Points });
    }

    /// <summary>The player had earned it, and the new day would take it from him.</summary>
    private static void CollectRest(Player player)
    {
        var agenda = player.Get<DailyAgenda>();
        var finished = agenda.Tasks.FindAll(task => task.IsCompleted);
        // Points of finished but uncollected tasks count towards the chests too: with 40 points
        // and two such tasks of 10 each, the unopened chests up to 60 are given. The agenda is
        // left as it is, since the timer replaces it next.
        var points = agenda.Points + finished.Sum(task => task.Points);
        var chests = Table.Chests.Keys.Where(threshold => threshold <= points).Except(agenda.OpenedChests);
        var rest = finished.Select(task => task.Reward).Concat(chests.Select(Table.ChestAt).OfType<Reward>()).ToList();
        if (rest.Count > 0)
            Reward.GiveRest(player, "DailyTasksRewards", rest);
    }

    private static void OpenChest(Request request)
    {
        var (player, threshold) = (request.Player, request.Int("threshold"));
        var (agenda, chest) = (player.Get<DailyAgenda>(), Table.ChestAt(threshold) ?? throw Refuse(InvalidRequest));
        // Points are compared, not spent, so 60 points open the chests at 20, 40 and 60 alike if
        // the table has them. This check comes before Add, so a request made too early does not
        // mark the chest as opened.
        Require(agenda.Points >= threshold, "ServerTooFewTaskPoints");
        // Add returns false for a threshold already in the set, which refuses a second opening
        // before anything is given.
        Require(agenda.OpenedChests.Add(threshold), "DailyTasksChestCollected");
        chest.GiveTo(player);
        player.Push("onCollectThresholdChest", new { threshold });
    }
}
