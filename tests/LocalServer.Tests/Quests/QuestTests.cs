/*
 * Plays the quest features of a running server and checks both what it pushes to the client and
 * what it leaves in the player's state. A test that needs a game opens its own TestGame, sends
 * requests with Ask, expects an error from Refused, and reaches past the protocol with With,
 * mostly to set up goods or raise a Feat. City quests are finished through Fulfil, which builds,
 * researches, trains or raises a Feat as the quest's ladder and goal require. Timed quests and
 * daily tasks depend on the clock as well, so their tests move it with Wait. The price check opens
 * no game and values drawn rewards by the shop's catalogue.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Quests;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Tests;

public class QuestTests
{
    /// <summary>
    /// The common start of most routes asked for here; a method name is appended to it.
    /// </summary>
    private const string City = "city.cityHandler.";

    /// <summary>
    /// Shows the board as the last push left it, so a change that the server made without pushing
    /// does not appear here.
    /// </summary>
    private static JsonNode Board(TestGame game) => game.LastPush("onRefreshQuests")["quests"]!;

    private static int IdOf(JsonNode? quest) => (int)quest!["id"]!;

    /// <summary>
    /// A list that is absent from the board counts as empty, so a check that a quest is not listed
    /// also passes when its whole category is missing.
    /// </summary>
    private static IEnumerable<int> Listed(TestGame game, string list) =>
        Board(game)["questsLists"]![list]?.AsArray().Select(IdOf) ?? [];

    /// <summary>
    /// Read from the player's state and not from a push, so it also works before the server has
    /// sent the list.
    /// </summary>
    private static List<TimedQuest> Timed(TestGame game, TimedQuestKind kind) =>
        game.With(player => kind.ListOf(player).Quests);

    private static DailyAgenda Agenda(TestGame game) => game.With(player => player.Get<DailyAgenda>());

    /// <summary>
    /// Each turn of the loop rests on the one before: only after a quest is fulfilled and collected
    /// may the board recommend the next of CityQuests.Line. A gap or a wrong order in the line
    /// therefore fails at the first quest concerned.
    /// </summary>
    [Fact]
    public void TheMainLineLeadsFromTheFirstFarmToTheLastCastleLevel()
    {
        using var game = new TestGame();
        game.With(player =>
        {
            // Paid in advance, so that the walk tests the order of the quests and not whether the
            // player can afford them.
            player.Wallet.AddGold(100_000_000);
            Array.ForEach(Enum.GetValues<ResourceType>(), type => player.Wallet.Add(type, 1_000_000_000));
        });
        // Goal.What is text, so the building type is compared as its number written out.
        Assert.Equal(
            new Goal("build", $"{(int)BuildingType.Farm}", 1),
            Board(game)["recommendedQuest"]!["requirement"]!.To<Goal>()
        );

        foreach (var quest in CityQuests.Line)
        {
            Assert.Equal(quest.Id, IdOf(Board(game)["recommendedQuest"]));
            // The recommended quest has a place of its own on the board and must not be shown a
            // second time under its category.
            Assert.DoesNotContain(quest.Id, Listed(game, quest.Ladder.Category));
            Fulfil(game, quest);
            game.Ask(City + "collectQuest", new { questId = $"{quest.Id}" });
        }

        // The line has to carry the castle all the way up, and the player must still be given a
        // recommendation once the line is used up.
        Assert.Equal(BuildingTable.Instance.MaxLevel, game.With(player => player.Get<Town>().CastleLevel));
        Assert.NotNull(Board(game)["recommendedQuest"]);
    }

    /// <summary>
    /// Ids and goals are paired by position: 31 is the castle's level 3, 411 its level 15 and 1039
    /// its level 24. Renumbering the quests would break this even if the goals themselves stayed
    /// the same.
    /// </summary>
    [Fact]
    public void TheQuestsThatTheClientKnowsByIdAreWhatItTakesThemFor()
    {
        int[] castles = [31, 48, 64, 103, 131, 151, 175, 194, 411, 578, 711, 1023, 1039];
        Assert.Equal(
            [
                .. ((int[])[3, 4, 5, 6, 7, 8, 9, 10, 15, 19, 21, 23, 24]).Select(level => new Goal(
                    "upgrade",
                    "1",
                    level
                )),
            ],
            castles.Select(id => CityQuests.ById[id].Goal)
        );
        // Only What is compared here, again by position: 47 must be about an alliance and 1222
        // about a monster.
        Assert.Equal(
            ["alliance", "", "constructionSpeed", "pikemen", "scouting", "", "email", "monster"],
            ((int[])[47, 55, 120, 147, 509, 645, 910, 1222]).Select(id => CityQuests.ById[id].Goal.What)
        );
    }

    /// <summary>
    /// Follows three quests: 55 is completed and collected, 47 is skipped for good, and 1223 is
    /// skipped but completed later.
    /// </summary>
    [Fact]
    public void ACityQuestIsCollectedOnceAndSkippedOnlyIfItMayBe()
    {
        using var game = new TestGame();
        Assert.Equal("ServerQuestNotCompleted", game.Refused(City + "collectQuest", new { questId = "55" }));
        Assert.Equal("ServerQuestNotSkippable", game.Refused(City + "skipQuest", new { questId = "55" }));
        // Refused without a fixed error name: a quest that may not be skipped now, and an id that
        // is not a number.
        game.Refused(City + "skipQuest", new { questId = "9" });
        game.Refused(City + "collectQuest", new { questId = "x" });

        // 19 siege engines and 1 ranged soldier complete quest 55 between them, so its count runs
        // across kinds of troops and across separate feats.
        game.With(player => player.Raise(new Feat("train", "siege", 19, 1)));
        game.With(player => player.Raise(new Feat("train", "ranged", 1, 1)));
        // Taken after the feats and before collecting, so that the difference is the quest's
        // reward alone.
        var power = game.With(player => player.Power);
        Assert.Equal([55], Listed(game, "completed"));
        Assert.Equal(55, (int)game.LastPush("onQuestCompleted")["quest_id"]!);

        game.Ask(City + "collectQuest", new { questId = "55" });
        Assert.Equal(power + CityQuests.RewardOf(CityQuests.ById[55]).Power, game.With(player => player.Power));
        game.Refused(City + "collectQuest", new { questId = "55" });

        // Skipping does not pay out, and an unfinished quest stays uncollectable after it.
        // Skipping 1223 does not close it either: the later feat completes it, and it can be
        // collected.
        game.Ask(City + "skipQuest", new { questId = "47" });
        game.Refused(City + "collectQuest", new { questId = "47" });
        game.Ask(City + "skipQuest", new { questId = "1223" });
        game.With(player => player.Raise(new Feat("explore")));
        // Quest 55 has left this list because it was collected.
        Assert.Equal([1223], Listed(game, "completed"));
        game.Ask(City + "collectQuest", new { questId = "1223" });
        var completed = game.Ask("city.googleQuestsHandler.getCompletedQuests")["quests"]!
            .AsArray()
            .Select(IdOf)
            .ToList();
        // The handler reports what was collected; a skipped quest must not pass for a completed
        // one.
        Assert.True(completed.Contains(55) && !completed.Contains(47));
    }

    /// <summary>
    /// Training and raising the barracks get in each other's way, so while a recruit drills the
    /// main line has to offer some other building, and come back to the waiting quest afterwards.
    /// </summary>
    [Fact]
    public void WhileRecruitsDrillTheMainLineLeavesTheBarracksAlone()
    {
        using var game = new TestGame();
        // The first quest that trains troops, and the one that raises the barracks to level 2. The
        // second must come later in the line, because the walk below ends with it.
        List<CityQuest> waiting =
        [
            CityQuests.Line.First(quest => quest.Ladder.Category == Ladder.Train),
            CityQuests.Line.First(quest =>
                quest is { Ladder: BuildingLadder { Type: BuildingType.Barracks }, Goal.Level: 2 }
            ),
        ];
        // TakeWhile stops short of the barracks quest, so Append puts it back as the last step.
        foreach (var quest in CityQuests.Line.TakeWhile(quest => quest != waiting[^1]).Append(waiting[^1]))
        {
            if (waiting.Contains(quest))
            {
                // One recruit is enough to occupy the barracks. The quest offered meanwhile must
                // be a building quest and neither of the two that wait.
                Train(game, amount: 1);
                var meanwhile = CityQuests.ById[IdOf(Board(game)["recommendedQuest"])];
                Assert.Equal(Ladder.Build, meanwhile.Ladder.Category);
                Assert.DoesNotContain(meanwhile, waiting);
                // Long enough for the single recruit to finish, after which the quest itself must
                // be recommended again.
                game.Wait(TimeSpan.FromMinutes(1));
            }
            Assert.Equal(quest.Id, IdOf(Board(game)["recommendedQuest"]));
            // Nothing is collected in this walk, so the recommendation has to move on as soon as a
            // quest is fulfilled.
            Fulfil(game, quest);
        }
    }

    /// <summary>
    /// An upgrade that takes time occupies a builder, yet the mission recommended before it must
    /// not give way to another.
    /// </summary>
    [Fact]
    public void ABuildingThatStandsAtOnceStaysTheMainMissionWhileABuilderIsAtWork()
    {
        using var game = new TestGame();
        var mission = IdOf(Board(game)["recommendedQuest"]);
        var tile = game.With(player =>
        {
            var buildings = player.Get<Town>().Buildings;
            var castle = buildings.First(building => building.Value.Type == BuildingType.Castle);
            // Raises the castle directly in the town's state, without a request, a cost or a wait.
            buildings[castle.Key] = castle.Value with { Level = 2 };
            return buildings.First(building => building.Value.Type == BuildingType.Graveyard).Key;
        });

        // An ordinary upgrade, not an instant one, and no Wait follows, so the builder is still at
        // work when the board is read.
        game.Ask(
            City + "startUpgrade",
            new
            {
                slot = 1,
                tile_id = tile,
                type_id = BuildingType.Graveyard,
            }
        );
        Assert.Equal(mission, IdOf(Board(game)["recommendedQuest"]));
    }

    /// <summary>
    /// Follows the first quest of the list from start to collection, while the list around it is
    /// replaced and the second quest is tried at the wrong moments.
    /// </summary>
    [Fact]
    public void OneTimedQuestRunsAtATimeAndOutlastsANewList()
    {
        using var game = new TestGame();
        var quests = Timed(game, TimedQuestKind.Daily);
        var (first, second) = (new { questId = $"{quests[0].Id}" }, new { questId = $"{quests[1].Id}" });
        // Before anything runs: a daily quest cannot be collected unstarted, and the other two
        // kinds are closed to a player without an alliance or VIP.
        game.Refused(City + "collectDailyQuest", first);
        Assert.Equal("ServerNoAlliance", game.Refused(City + "startAllianceQuest", first));
        Assert.Equal("ServerQuestNeedsVip", game.Refused(City + "startVipQuest", first));

        game.Ask(City + "startDailyQuest", first);
        // One quest is running, so a second may not start, and the first cannot be collected
        // before its time is up.
        game.Refused(City + "startDailyQuest", second);
        game.Refused(City + "collectDailyQuest", first);

        // Using item 551 draws a new daily list. Distinct keeps the order of first appearance, so
        // the expected pair also says that the running quest stands at the head of the list.
        game.With(player => player.Get<Inventory>().Give(551));
        game.Ask(City + "useItem", new { id = 551, amount = 1 });
        Assert.Equal(
            ["started", "available"],
            game.LastPush("onRefreshDailyQuests").AsArray().Select(quest => (string?)quest!["status"]).Distinct()
        );
        // The second quest went with the old list, so its id no longer names anything.
        Assert.Equal("ServerQuestGone", game.Refused(City + "startDailyQuest", second));

        // Six hours finish the running quest and bring yet another list: quest 1 is still there,
        // beside the four new ones 10 to 13. It then pays once.
        game.Wait(TimeSpan.FromHours(6));
        Assert.Equal([1, 10, 11, 12, 13], game.LastPush("onRefreshDailyQuests").AsArray().Select(IdOf));
        game.Ask(City + "collectDailyQuest", first);
        game.Refused(City + "collectDailyQuest", first);
    }

    /// <summary>
    /// Collecting without a start takes both conditions: level 4 is too low even when active, and
    /// level 5 is not enough while inactive.
    /// </summary>
    [Theory]
    [InlineData(4, true, false)]
    [InlineData(5, false, false)]
    [InlineData(5, true, true)]
    public void AnActiveVipCollectsWithoutStarting(int level, bool isActive, bool collects)
    {
        using var game = new TestGame();
        game.With(player =>
        {
            // Level and activity are set apart, since the cases need a high level without an
            // active VIP.
            player.Get<Vip>().Level = level;
            if (isActive)
                Vip.Activate(player, TimeSpan.FromHours(1));
        });
        game.With(player => player.Get<Inventory>().Give(551));
        if (!collects)
        {
            game.Refused(City + "collectDailyQuest", new { questId = "1" });
            return;
        }
        // What waits to be collected is not thrown away for new quests.
        var quests = Timed(game, TimedQuestKind.Daily).ConvertAll(quest => quest.Id);
        // The refusal must not use up the item: only one was given, and the same one is used
        // successfully once the list is cleared. ConvertAll made a separate list of ids, so the
        // loop does not walk the list that collecting changes.
        Assert.Equal("ServerQuestListFull", game.Refused(City + "useItem", new { id = 551 }));
        quests.ForEach(id => game.Ask(City + "collectDailyQuest", new { questId = $"{id}" }));
        game.Ask(City + "useItem", new { id = 551 });
        // The new list is as long as the one that was collected.
        Assert.Equal(quests.Count, Timed(game, TimedQuestKind.Daily).Count);
    }

    /// <summary>
    /// Earns points with two tasks, opens a chest, resets the tasks, then lets midnight pay out
    /// what was left uncollected.
    /// </summary>
    [Fact]
    public void TasksEarnPointsForChestsUntilMidnight()
    {
        using var game = new TestGame();
        var tasks = Agenda(game).Tasks.Take(2).ToList();
        game.Refused(City + "collectDailyTask", new { taskId = tasks[0].Id });
        game.Refused(City + "collectThresholdChest", new { threshold = 20 });
        foreach (var task in tasks)
        {
            // Overshoots the goal by 5, which must not earn more: the points are later compared
            // with the plain sum of the two tasks.
            game.With(player => player.Raise(new Feat(task.Goal.Type, task.Goal.What, task.Goal.HowMany + 5)));
            game.Ask(City + "collectDailyTask", new { taskId = task.Id });
            game.Refused(City + "collectDailyTask", new { taskId = task.Id });
        }

        game.Ask(City + "collectThresholdChest", new { threshold = 20 });
        // A reset replaces tasks but not progress: the chest at 20 stays opened and the points
        // stay as they were.
        game.Ask(City + "resetDailyTasks");
        foreach (var threshold in (int[])[20, 25, 40])
            game.Refused(City + "collectThresholdChest", new { threshold });
        Assert.Equal(tasks.Sum(task => task.Points), (int)game.LastPush("onRefreshPoints")["points"]!);

        // What is finished and not collected comes to the player as the day ends, and so do the chests that it opens.
        var left = Agenda(game).Tasks[0];
        // A task from the list after the reset, finished below but deliberately not collected. Its
        // reward must hold at least one resource, or First throws.
        var (type, amount) = left.Reward.Resources.First();
        game.With(player => player.Raise(new Feat(left.Goal.Type, left.Goal.What, left.Goal.HowMany)));
        // Stops one second short of midnight, so that the stock noted next already holds nearly
        // all that the city produced by then. The allowance of 10 covers the last second.
        game.Wait(TimeSpan.FromHours(12) - TimeSpan.FromSeconds(1));
        var (stock, packs) = Goods();
        game.Wait(TimeSpan.FromSeconds(1));
        Assert.InRange(Goods().Stock - stock, amount, amount + 10);
        // The points of the uncollected task open one more chest, seen as a single item 103 here
        // and in the report.
        Assert.Equal(packs + 1, Goods().Packs);
        var report = game.LastPush("onNewReport")["report"]!;
        Assert.Equal("dailyTasks", (string?)report["type"]);
        Assert.Equal(amount, (long)report["details"]!["resources"]![$"{(int)type}"]!);
        Assert.Contains("""{"id":103,"amount":1}""", report["details"]!["items"]!.ToJsonString());
        // The new day starts with no points and no opened chests.
        Assert.Equal(0, (int)game.LastPush("onRefreshPoints")["points"]!);
        Assert.Empty(Agenda(game).OpenedChests);

        (long Stock, int Packs) Goods() =>
            game.With(player => (player.Wallet.Amount(type), player.Get<Inventory>().Count(103)));
    }

    /// <summary>
    /// Runs for a new player and for one with nothing left to raise, since the tasks offered depend
    /// on what the player can still do.
    /// </summary>
    [Theory]
    [InlineData(Seed.New, true)]
    [InlineData(Seed.Maxed, false)]
    public void ALoneLordCanReachTheLastChestAndHasNoTaskBeyondHim(Seed seed, bool canGrow)
    {
        using var game = new TestGame(seed);
        var tasks = Agenda(game).Tasks;
        // Goals left out of the sum, together with those whose What ends in "Booster". The
        // remaining tasks alone must reach the highest chest threshold.
        string[] beyondHim = ["help", "allianceQuest", "collect", "vipQuest", "blackMarket"];
        var alone = tasks.Where(task => !beyondHim.Contains(task.Goal.Type) && !task.Goal.What.EndsWith("Booster"));
        Assert.True(alone.Sum(task => task.Points) >= DailyTaskTable.Instance.Chests.Keys.Max());
        // Two tasks for a player who can still grow, and none for one who could never finish them.
        Assert.Equal(canGrow ? 2 : 0, tasks.Count(task => task.Goal.Type is "upgrade" or "research"));
        // Joins the tasks of two days, so that the lord's experience may turn up on either. For
        // the maxed player it must be on neither.
        game.Wait(TimeSpan.FromDays(1));
        Assert.Equal(canGrow, tasks.Concat(Agenda(game).Tasks).Any(task => task.Goal.What == "lordXp"));
    }

    /// <summary>
    /// Each item replaces a list of quests of one kind, so the average worth of such a list is held
    /// against the item's price at several levels.
    /// </summary>
    [Theory]
    [InlineData(551, "daily")]
    [InlineData(552, "alliance")]
    [InlineData(553, "vip")]
    public void NewQuestsAreWorthTheirPriceAndNoTrade(int item, string kind)
    {
        const int Lists = 1000;
        // The fixed seed makes the draws the same on each run, so a failure can be repeated.
        var (table, random) = (TimedQuestTable.Instance, new Random(1));
        var row = table.Kinds[kind];
        foreach (var level in (int[])[1, 5, 10, 15, 20, 25])
        {
            // Adds up the rewards of 1000 full lists. For an item that costs 100 gold, the average
            // list must be worth 80 to 130 gold from level 10 on; below that only the upper limit
            // counts.
            var worth = Enumerable
                .Range(0, Lists * row.Quests)
                .Sum(id => InGold(table.Draw(id, row, level, random).Reward));
            // The shop's own packs hold up to a third more than they cost.
            Assert.InRange(worth / Lists / ItemCatalogue.Get(item).Price!.Value, level < 10 ? 0 : 0.8, 1.3);
        }
    }

    /// <summary>
    /// Values a reward at what a player would pay for it in the shop: resources and experience at
    /// the cheapest rate on offer, items at their own price, gold as it is. An item without a price
    /// throws, so a reward must not hold one.
    /// </summary>
    private static double InGold(Reward reward) =>
        reward.Resources.Sum(resource =>
            resource.Value * Cheapest("resources", item => item.Quantity, item => item.ResourceType == resource.Key)
        )
        + reward.Items.Sum(item => item.Value * ItemCatalogue.Get(item.Key).Price!.Value)
        + (reward.Xp ?? 0) * Cheapest("lordXp", item => item.Amount, _ => true)
        + (reward.Gold ?? 0);

    /// <summary>
    /// The lowest price for one unit among the fitting items: 1000 units for 50 gold make 0.05. The
    /// cast comes before the division, which would otherwise drop the fraction. Min throws if
    /// nothing fits.
    /// </summary>
    private static double Cheapest(
        string category,
        Func<ItemDefinition, int> amount,
        Func<ItemDefinition, bool> isMeant
    ) => ItemCatalogue.Of(category).Where(isMeant).Min(item => (double)item.Price! / amount(item));

    // Whatever the server could refuse is asked of it; the marches have their own tests.
    private static void Train(TestGame game, int amount) =>
        game.Ask(
            City + "startTrain",
            new
            {
                tier = 1,
                type = TroopType.Infantry,
                amount,
            }
        );

    /// <summary>
    /// The order of the cases matters: the ladder decides first, then the two goals that need
    /// special care, and what is left is simply raised as a Feat.
    /// </summary>
    private static void Fulfil(TestGame game, CityQuest quest)
    {
        switch (quest.Ladder, quest.Goal)
        {
            case (BuildingLadder ladder, var goal):
                Build(game, ladder.Type, goal.Level);
                break;
            case (ResearchLadder ladder, var goal):
                game.Ask(
                    "city.researchHandler.instantResearch",
                    new
                    {
                        researchType = ladder.Type,
                        goal.Level,
                        realTime = 1,
                        goldCost = 1,
                    }
                );
                break;
            case (_, { What: Goal.Alliance }):
                // Needs a world that already has an alliance; the player joins the first one
                // found.
                game.With(player => player.Join(player.World.FindAll<Alliance>()[0]));
                break;
            case (_, { Type: "train" } goal):
                // One recruit is really trained and given a minute to finish, which leaves the
                // barracks free for the next quest. The Feat then supplies the full number without
                // training it.
                Train(game, amount: 1);
                game.Wait(TimeSpan.FromMinutes(1));
                game.With(player => player.Raise(new Feat(goal.Type, Amount: goal.HowMany)));
                break;
            case var (_, goal):
                game.With(player => player.Raise(new Feat(goal.Type, goal.What, goal.HowMany)));
                break;
        }
    }

    /// <summary>
    /// Brings a building to the level through the instant build request, on its present site if it
    /// stands and on the first free one if not. The items that this step costs are given
    /// beforehand.
    /// </summary>
    private static void Build(TestGame game, BuildingType type, int level)
    {
        game.With(player => player.Get<Inventory>().Give(BuildingTable.Step(type, level).Items));
        var town = game.With(player => player.Get<Town>());
        // Without a match the default pair comes back, whose null value marks a building that has
        // yet to be placed.
        var (tile, site) = town.Buildings.FirstOrDefault(building => building.Value.Type == type);
        if (site is null)
        {
            // A key above all those in use, so that nothing is overwritten: if the highest is 12,
            // this is 13.
            tile = town.Buildings.Keys.Max() + 1;
            // The area depends on the castle's level. Cells are numbered row by row: with a side
            // of 10, cell 23 lies at X 3, Y 2. First throws if the town has no room.
            var side = CityTable.Instance.SideAt(town.CastleLevel);
            site = Enumerable
                .Range(0, side * side)
                .Select(cell => new Building(type, 0, cell % side, cell / side))
                .First(spot => town.HasRoom(tile, spot));
        }
        game.Ask(
            City + "instantBuild",
            new
            {
                tile_id = tile,
                type_id = type,
                level,
                realTime = 1,
                site.X,
                site.Y,
            }
        );
    }
}
