using Zund.LocalServer.City;

namespace Zund.LocalServer.Quests;

/// <summary>City quests. Each is completed as soon as its goal is met, whether it is on offer, skipped or still to come.</summary>
public sealed class CityQuestsArea : Area
{
    // The client handles one push a frame, and drops what exceeds its queue.
    private const int MostAnnouncedAtOnce = 5;

    // A seed's quests follow from all that the other areas have given it.
    public override int Order => 100;

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.collectQuest", Collect);
        on.Route("city.cityHandler.skipQuest", Skip);
        on.Route(
            "city.googleQuestsHandler.getCompletedQuests",
            request => new { quests = request.Player.Get<QuestLog>().Completed.Select(id => new { id }) }
        );
        // The desktop's games service has no quests of its own.
        on.Route("city.googleQuestsHandler.start", _ => throw Refuse(InvalidRequest));
        on.Route("city.googleQuestsHandler.collect", _ => throw Refuse("ServerQuestNotCompleted"));
        on.Event<Feat>(Count);
        on.Mirror("onRefreshQuests", Describe, watch: Watch);
    }

    /// <summary>What he has already earns nothing, and he is spared the lessons of the castle levels behind him.</summary>
    public override void Populate(Player player, Seed seed)
    {
        var (log, castleLevel) = (player.Get<QuestLog>(), player.Get<Town>().CastleLevel);
        log.Completed.UnionWith(NewlyMet(player).Select(quest => quest.Id));
        log.Skipped.UnionWith(
            from quest in CityQuests.Line
            where quest.Ladder is FeatLadder && quest.CastleLevel < castleLevel && log.IsOpen(quest)
            select quest.Id
        );
    }

    private static void Count(Player player, Feat feat)
    {
        if (player.IsLord)
            return;
        foreach (var ladder in CityQuests.Ladders.OfType<FeatLadder>())
            ladder.Count(feat, player.Get<QuestLog>());
        Settle(player);
    }

    private static void Settle(Player player)
    {
        var (log, met) = (player.Get<QuestLog>(), NewlyMet(player));
        foreach (var quest in met)
        {
            log.Completed.Add(quest.Id);
            log.Uncollected.Add(quest.Id);
        }
        foreach (var quest in met.Take(MostAnnouncedAtOnce))
        {
            player.Push(
                "onQuestCompleted",
                new JsonObject { ["quest_id"] = quest.Id }.Merge(CityQuests.Describe(quest))
            );
        }
    }

    private static List<CityQuest> NewlyMet(Player player)
    {
        var log = player.Get<QuestLog>();
        return
        [
            .. from ladder in CityQuests.Ladders
            let progress = ladder.ProgressOf(player)
            from quest in ladder.Rungs
            where quest.Target <= progress && !log.Completed.Contains(quest.Id)
            select quest,
        ];
    }

    private static void Collect(Request request)
    {
        var (player, id) = (request.Player, request.Int("questId"));
        Require(player.Get<QuestLog>().Uncollected.Remove(id), "ServerQuestNotCompleted");
        CityQuests.RewardOf(CityQuests.ById[id]).GiveTo(player);
    }

    private static void Skip(Request request)
    {
        var log = request.Player.Get<QuestLog>();
        var quest = CityQuests.ById.GetValueOrDefault(request.Int("questId"));
        Require(quest is { Ladder.IsSkippable: true } && log.IsOpen(quest), "ServerQuestNotSkippable");
        log.Skipped.Add(quest.Id);
    }

    private static object Describe(Player player)
    {
        var log = player.Get<QuestLog>();
        var questsLists = log.SideQuests(player)
            .GroupBy(quest => quest.Ladder.Category)
            .ToDictionary(category => category.Key, category => category.Select(CityQuests.Describe));
        questsLists["completed"] = log.Uncollected.Select(id => CityQuests.Describe(CityQuests.ById[id]));
        var recommendedQuest = log.Recommended(player) is { } quest ? CityQuests.Describe(quest) : null;
        return new { quests = new { recommendedQuest, questsLists } };
    }

    /// <summary>All that the lists follow from: whatever opens a quest completes another.</summary>
    private static object Watch(Player player)
    {
        var log = player.Get<QuestLog>();
        return new
        {
            recommended = log.Recommended(player)?.Id,
            log.Uncollected,
            completed = log.Completed.Count,
            skipped = log.Skipped.Count,
        };
    }
}
