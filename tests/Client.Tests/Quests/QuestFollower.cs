/*
 * Carries out the recommended quest in the running game, whatever kind it is.
 * FulfilRecommendedQuest calls WorkOn until the recommendation moves on, and WorkOn picks town
 * work, done through the client's managers, or an outing, done by tapping. Town work keeps one
 * order: save up, buy missing items, check the requirements, start, then sit out the timer. Time
 * passes only in visits that also collect the town's resources, and Expect turns a dead end into a
 * failure that names the quest.
 */
using Server = Zund.LocalServer.City;

namespace Zund.Client.Tests.Quests;

/// <summary>
/// A player who does the recommended quest and nothing else. He lives on his town's production and his quests' rewards,
/// looks in three times a day, and spends gold only on the items that a building uses up.
/// </summary>
internal sealed class QuestFollower(Play game)
{
    /// <summary>
    /// Limits the attempts at one quest; the count starts anew with the next.
    /// </summary>
    private const int MostAttempts = 30;

    private static readonly TimeSpan BetweenVisits = TimeSpan.FromHours(8);

    /// <summary>Having to save up for longer than this counts as a dead end.</summary>
    private static readonly TimeSpan LongestSaving = TimeSpan.FromDays(7);

    private static GameManager Manager => GameManager.Instance;
    private static Game Player => Game.Instance;
    private static CityManager Town => CityManager.instance;
    /// <summary>
    /// Changes as soon as the client recommends something else, which is why FulfilRecommendedQuest
    /// keeps the quest it began with.
    /// </summary>
    private static CityQuest Quest => Manager.recommendedQuest.Value!;

    public void FulfilRecommendedQuest()
    {
        var quest = Quest;
        // One piece of work may not be enough, as when a quest asks for several levels or more
        // troops than one batch, so it is repeated until another quest is recommended.
        for (var attempt = 0; Quest.ID == quest.ID; attempt++)
        {
            Expect(attempt < MostAttempts, "it is never completed");
            WorkOn(quest.Requirements);
        }
        // Other quests may have been completed along the way, and their rewards are part of his
        // income. The list is copied first, so that collecting may change it during the loop.
        foreach (var done in Manager.cityQuests.Where(listed => listed.IsCompleted).ToList())
            Manager.CollectCityQuest(done.ID);
        Settle();
    }

    private static void Expect(bool condition, string otherwise) =>
        Assert.True(condition, $"Dead end at \"{Quest.GetShortDescription()}\": {otherwise}");

    /// <summary>
    /// Multiplies the cost of one piece by the number wanted, so 50 food a head for 100 troops
    /// makes a need of 5000. The product has to fit an int. What he owns is read at the moment of
    /// the call.
    /// </summary>
    private static IEnumerable<Need> Price(Dictionary<LocalServer.ResourceType, long> each, long times) =>
        each.Select(cost => new Need(
            (int)cost.Key,
            (int)(cost.Value * times),
            (long)Player.getResource((int)cost.Key).Amount
        ));

    private void WorkOn(QuestRequirements goal)
    {
        switch (goal.Type)
        {
            case "build":
                Build(goal.BuildingType);
                break;
            case "upgrade":
                Upgrade(goal.BuildingType);
                break;
            case "research":
                Research(goal.ResearchType);
                break;
            case "train":
                TrainOneBatch();
                break;
            // The remaining goals are met outside the town, where marches have to come home before
            // the next attempt.
            default:
                game.ShouldRecover();
                GoOut(goal).AwaitMarches().ShouldRecover();
                break;
        }
    }

    /// <summary>
    /// The first matching line wins, so the specific pairs stand above the one that takes any type
    /// with "alliance". An unknown goal throws with its name, so a new kind of quest doesn't pass
    /// unnoticed.
    /// </summary>
    private Play GoOut(QuestRequirements goal) =>
        (goal.Type, goal.What) switch
        {
            ("destroy", "monster") => game.SearchMap(MapResourceType.Monster)
                .TapAt(Sights.MonsterPlace().Center)
                .Tap("TileAttack")
                .SendMarch(),
            ("gather", _) => game.SearchMap(MapResourceType.Food).TapAt(Screen.Size / 2).Tap("TileOccupy").SendMarch(),
            ("explore", _) => game.OpenTile(game.NearestFog()).Tap("TileExplore").Wait(1),
            (_, "alliance") => game.OpenAlliance().Tap("JoinPromoButton").Tap("AllianceJoinButton").Wait(1),
            _ => throw new NotSupportedException($"He does not know how to {goal.Type} {goal.What}"),
        };

    private void Build(int type)
    {
        var size = Server.BuildingTable.Of((Server.BuildingType)type).Size;
        var place = GroundManager.instance.GetFreePositionForItem(size, size);
        Expect(place != null, "the town has no room");
        // Tile -1 means that the building has no tile yet and is put at the place; Upgrade does
        // the reverse and gives the tile with an empty place.
        Raise(BuildingFactory.make(type, -1), tile: -1, place!.Value);
    }

    private void Upgrade(int type)
    {
        // Goes on with the highest building of the type: of farms at levels 3 and 5 he raises the
        // one at 5, so repeated attempts add up instead of spreading over the town.
        var (tile, best) = GameManager
            .buildingTiles.Where(site => site.Value.Type == type)
            .MaxBy(site => site.Value.Level);
        Raise(best, tile, place: default);
    }

    private void Raise(Building building, int tile, Vector3 place)
    {
        var plan = UpgradePlan.For(building);
        Prepare(plan);
        // Asks the client's own check as well as the plan's, so a disagreement between them shows
        // up here and not as a building that never starts.
        Expect(Player.areConstructionRequirementsMet(plan.Type, plan.Level), "the client does not allow it");
        Manager.CreateBuilding(plan.Type, (int)place.X, (int)place.Z, tile);
        Await(() => Player.IsBuildingType(plan.Type));
    }

    private void Research(ResearchTypes.Type type)
    {
        var plan = UpgradePlan.For(type);
        Prepare(plan);
        Manager.StartResearch(plan.Type, plan.Level);
        // Await hands back the timer that it sat out, and collecting needs that same timer.
        Town.CollectResearch(Await(() => Player.ResearchTimer));
    }

    private void TrainOneBatch()
    {
        var amount = Player.TrainCapacity;
        SaveUp(() => Price(Server.TroopTable.Of(1, Server.TroopType.Infantry).TrainRequirements.Resources, amount));
        Manager.StartTrain(1, TroopTypes.INFANTRY, amount);
        Town.CollectTrainedTroops(Await(() => Player.TrainTimer));
        // Await takes any timer it finds for newly started work, so the old one must be gone
        // before another batch is trained.
        game.WaitUntil(() => Player.TrainTimer == null, what: "the troops to leave the barracks");
    }

    private void Prepare(UpgradePlan plan)
    {
        // Resources come first, because saving up lets days pass. Only afterwards are missing
        // items counted and bought, each by its shortfall.
        SaveUp(() => plan.Resources);
        foreach (var need in plan.Items.Where(need => !need.IsMet).ToList())
            Buy(need.Id, need.Required - need.Owned);
        Expect(plan.AreRequirementsMet, "its requirements are not met");
    }

    private void Buy(int itemId, long amount)
    {
        var price = LocalServer.Items.ItemCatalogue.Get(itemId).Price * amount;
        // Checked before buying, so a lack of gold is reported with item and price rather than as
        // an unmet requirement later.
        Expect(price <= Player.GoldAmount, $"item {itemId} costs {price} gold, and he has {Player.GoldAmount}");
        Manager.BuyItem(Player.Items.GetItem(itemId)!, (uint)amount);
        Settle();
    }

    /// <summary>
    /// Takes a function, not a list, because the amounts owned change with each visit and have to
    /// be read again.
    /// </summary>
    private void SaveUp(Func<IEnumerable<Need>> price)
    {
        // The pattern matches while at least one need is unmet and binds the first of them for the
        // message. With visits 8 hours apart he may come back 21 times; if something is still
        // lacking after those 7 days, the check fails.
        for (var waited = TimeSpan.Zero; price().Where(need => !need.IsMet).ToList() is [var lack, ..]; )
        {
            Expect(waited < LongestSaving, $"after {waited.Days} days he still lacks {lack}");
            waited += BetweenVisits;
            ComeBackAfter(BetweenVisits);
        }
    }

    private QueueTimer Await(Func<QueueTimer?> started)
    {
        game.WaitUntil(() => started() != null, what: $"the work on \"{Quest.GetShortDescription()}\" to start");
        var timer = started()!;
        // Sleeps through the time left, plus a second, in steps of at most 8 hours. Work of 20
        // hours gives 8, 8, and then 4 hours and a second, so resources are also collected during
        // long work.
        for (var left = TimeSpan.FromSeconds(timer.TimeLeft + 1); left > TimeSpan.Zero; left -= BetweenVisits)
            ComeBackAfter(left < BetweenVisits ? left : BetweenVisits);
        return timer;
    }

    private void ComeBackAfter(TimeSpan time)
    {
        game.Jump(time);
        // Steps through the numbers from STONE to SILVER, so the kinds he collects depend on the
        // order of those constants.
        for (var type = ResourcesTypes.STONE; type <= ResourcesTypes.SILVER; type++)
            Town.CollectResource(type);
        Settle();
    }

    /// <summary>
    /// Frames run before the wait so that work just asked for can register; a count still at zero
    /// would end the wait too early. Those after it let the results reach the client's state.
    /// </summary>
    private void Settle() => game.Frames().WaitUntil(() => Manager.WaitingTasks == 0).Frames();
}
