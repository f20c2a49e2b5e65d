/*
 * Writes the recommended quest, completed city quests, timed quests, daily tasks and opened task
 * chests, as the client shows them and as the server's quest log and daily agenda hold them. Only
 * completed quests and opened chests get an entry, so an unfinished quest or a closed chest
 * appears by its absence. Timers adds the client's three quest timers.
 */
using Zund.LocalServer.City;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;
using Server = Zund.LocalServer.Quests;

namespace Zund.Harness;

internal sealed class QuestsLedger : Ledger
{
    /// <summary>
    /// Pairs each kind's name with the client's timer, which may be null when none is running.
    /// </summary>
    public override IEnumerable<(string Kind, QueueTimer? Timer)> Timers =>
        [
            ("dailyQuest", Client.DailyQuestTimer),
            ("allianceQuest", Client.AllianceQuestTimer),
            ("vipQuest", Client.VipQuestTimer),
        ];

    public override Entries OfClient()
    {
        var manager = GameManager.Instance;
        Entries entries = new()
        {
            ["recommended quest"] = $"{manager.recommendedQuest.Value?.ID}",
            ["task points"] = $"{Client.DailyTasksPoints}",
        };
        foreach (var quest in manager.cityQuests.Where(quest => quest.IsCompleted))
            entries[$"quest {quest.ID}"] = "completed";
        // The key starts with the kind's place in the list, so this list and the server's must
        // keep the same order; otherwise quests of one kind are compared with those of another.
        foreach (var (index, kind) in TimedQuestKind.All.Index())
        foreach (var quest in kind.Quests)
            entries[$"timed quest {index}/{quest.Id}"] = $"{quest.QuestStatus}";
        foreach (var task in manager.dailyTasks)
            entries[$"task {task.ID}"] = $"{(task.Progress, task.IsCompleted)}";
        foreach (var chest in manager.dailyTaskThresholds.Where(chest => chest.IsCollected))
            entries[$"task chest {chest.Key}"] = "opened";
        return entries;
    }

    public override Entries OfServer(Player player)
    {
        var (log, agenda) = (player.Get<Server.QuestLog>(), player.Get<Server.DailyAgenda>());
        Entries entries = new()
        {
            ["recommended quest"] = $"{log.Recommended(player)?.Id}",
            ["task points"] = $"{agenda.Points}",
        };
        // Uncollected matches the client's completed quests, so a quest leaves both sides once its
        // reward is taken.
        foreach (var id in log.Uncollected)
            entries[$"quest {id}"] = "completed";
        foreach (var (index, kind) in Server.TimedQuestKind.All.Index())
        foreach (var quest in kind.ListOf(player).Quests.Where(quest => IsOffered(kind, quest)))
            entries[$"timed quest {index}/{quest.Id}"] = $"{quest.Status}";
        foreach (var task in agenda.Tasks)
            entries[$"task {task.Id}"] = $"{(task.Progress, task.IsCompleted)}";
        foreach (var points in agenda.OpenedChests)
            entries[$"task chest {points}"] = "opened";
        return entries;

        // A quest that has merely been available counts only while its kind is open to the player;
        // one in any other stage counts regardless.
        bool IsOffered(Server.TimedQuestKind kind, Server.TimedQuest quest) =>
            quest.Status != Server.TimedQuest.Stage.Available || kind.IsOpenTo(player);
    }
}
