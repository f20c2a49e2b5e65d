/*
 * Checks the seeded cities, the configuration sent to the client, production, the moving of
 * buildings, upgrade costs and the reading of troops. Some tests send requests and read the pushes
 * or the state that the client receives; others work on the player's Town, Wallet or Army
 * directly. Climb follows the upgrade tables from requirement to requirement, to prove that levels
 * can be reached and, given a wallet, paid for.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Tests;

public class CityTests
{
    private const string Collect = "city.cityHandler.collectResources";
    private const string Move = "city.cityHandler.moveBuilding";

    /// <summary>
    /// Resource 2 is wood. The figure is that of the last push and does not grow by itself as time
    /// passes, so tests collect before they read the stock.
    /// </summary>
    private static long Wood(TestGame game, string key) => (long)game.LastPush("onRefreshResources")["2"]![key]!;

    [Theory]
    [InlineData(Seed.New)]
    [InlineData(Seed.Midgame)]
    [InlineData(Seed.Maxed)]
    public void ASeededCityObeysTheRules(Seed seed)
    {
        using var game = new TestGame(seed);
        var town = game.With(player => player.Get<Town>());

        Assert.All(town.Buildings, entry => Assert.True(town.HasRoom(entry.Key, entry.Value), $"{entry.Value}"));
        foreach (var (type, rules) in BuildingTable.Instance.Types)
        {
            var count = town.Buildings.Values.Count(building => building.Type == type);
            var limit = rules.LimitAt(town.CastleLevel);
            // Pick chooses by seed: a new city needs none of a type, a midgame one at least one,
            // and a maxed one its full limit, except for decorations.
            Assert.InRange(count, seed.Pick(0, 1, rules.IsDecoration ? 1 : limit), limit);
        }
        Assert.Equal([1, 2, 20], game.Client.State["buildings"]!.AsArray().Take(3).Select(b => (int)b!["type"]!));
        Assert.Equal(seed != Seed.New, game.LastPush("onRefreshTroopsInjured")["troopsInjured"]!.AsObject().Count > 0);
        Assert.Equal(seed == Seed.New ? null : "OAK", (string?)game.Client.User["allianceAcronym"]);
        // Sign reduces the figure to 0 or 1, so the test asks whether there is anything and does
        // not depend on the amount.
        Assert.Equal(seed.Pick(0, 1, 1), Math.Sign((int)game.LastPush("onRefreshBuildingsCapacities")["1"]!));
        Assert.Equal(seed.Pick(0, 1, 1), Math.Sign((int)game.LastPush("onRefreshResearches")["1"]!));
    }

    [Fact]
    public void TheConfigurationSpellsOutEveryLevel()
    {
        using var game = new TestGame();
        var config = game.Client.Config;

        Assert.Equal(23, config["buildings"]!.AsObject().Count(type => type.Value!["levels"]!.AsObject().Count == 25));
        Assert.Equal(
            23,
            config["city"]!["buildingsByCityLevel"]!.AsObject().Count(type => type.Value!["25"] is not null)
        );
        Assert.Equal(60, config["researches"]!.AsObject().Count(type => type.Value!["1"] is not null));
        Assert.Equal(10_000, (int)config["buildings"]!["4"]!["levels"]!["1"]!["capacity"]!["2"]!);
        Assert.Equal(16, config["troops"]!.AsArray().Count(troop => (int)troop!["tier"]! <= 4));

        // The client reads signs and exponents as 0, and caches the text as ASCII.
        Assert.DoesNotMatch(@":-\d|:[\d.]+[eE][+-]?\d+[,}\]]|[^\x00-\x7F]", config.ToJsonString());
    }

    /// <summary>
    /// The first collection empties the pile, so that what follows is counted from nothing.
    /// </summary>
    [Fact]
    public void ProductionPilesUpToTheCapacityAndIsCollectedOnce()
    {
        using var game = new TestGame();
        game.Ask(Collect, new { resourceType = 2 });
        var stock = Wood(game, "realAmount");

        game.Wait(TimeSpan.FromMinutes(30));
        game.Ask(Collect, new { resourceType = 2 });
        game.Ask(Collect, new { resourceType = 2 });
        // Half an hour yields half the hourly production, and the second collection adds nothing.
        // The assignment inside the assertion moves the expected stock on for the next step.
        Assert.Equal(stock += Wood(game, "production") / 2, Wood(game, "realAmount"));

        game.Wait(TimeSpan.FromDays(3));
        game.Ask(Collect, new { resourceType = 2 });
        // Three days would yield more than the building holds, so one capacity is gained and the
        // pile is left at 0.
        Assert.Equal((stock + Wood(game, "capacity"), 0), (Wood(game, "realAmount"), Wood(game, "amount")));
        game.Refused(Collect, new { resourceType = 6 });
    }

    [Fact]
    public void ABonusCountsOnlyWhileItLasts()
    {
        using var game = new TestGame();
        game.Ask(Collect, new { resourceType = 2 });
        var stock = Wood(game, "realAmount");
        game.With(player => Vip.Activate(player, TimeSpan.FromHours(1)));
        Assert.Equal(3, Wood(game, "productionBonus"));

        game.Wait(TimeSpan.FromHours(2));
        game.Ask(Collect, new { resourceType = 2 });

        // One hour with the bonus gives 1800 × 1.03 = 1854 and one without gives 1800. A bonus
        // applied to the whole span would give 3708, and one dropped at its end 3600.
        Assert.Equal(stock + 1854 + 1800, Wood(game, "realAmount"));
        Assert.Null(game.LastPush("onRefreshVip")["expireAt"]);
    }

    /// <summary>
    /// The cases cover the hut's own place, a step beside it, the last free row at 29 and the first
    /// refused at 30, taken ground, a coordinate at the end of int's range, a building that may not
    /// move and a tile that does not exist.
    /// </summary>
    [Theory]
    [InlineData(2, 10, 7, true)]
    [InlineData(2, 11, 7, true)]
    [InlineData(2, 18, 29, true)]
    [InlineData(2, 18, 30, false)]
    [InlineData(2, 1, 2, false)]
    [InlineData(2, 15, 16, false)]
    [InlineData(2, int.MaxValue, 5, false)]
    [InlineData(1, 12, 25, false)]
    [InlineData(999, 12, 25, false)]
    public void ABuildingMovesOnlyToFreeGround(int tile, int x, int y, bool allowed)
    {
        using var game = new TestGame();
        var reply = game.Client.Send(
            Move,
            new
            {
                tile_id = $"{tile}",
                x = $"{x}",
                y = $"{y}",
            }
        );
        // The new login fetches the city from the server, so the position below is the stored one.
        game.LogInAgain();

        var hut = game.Client.State["buildings"]![2]!;
        // A refused move must leave the hut at 10, 7. It is the hut that is looked at even where
        // the request named another tile.
        Assert.Equal(allowed ? (200, x, y) : (500, 10, 7), ((int)reply["code"]!, (int)hut["x"]!, (int)hut["y"]!));
    }

    /// <summary>
    /// Steps are paid from the real starting wallet, so the climb also shows that the stock
    /// suffices. Waiting and training together must take between 10 and 30 minutes.
    /// </summary>
    [Fact]
    public void TheStartingStockReachesCastleFiveAResearchAndTroopsInHalfAnHour()
    {
        using var game = new TestGame();
        var seconds = game.With(player =>
        {
            var climb = new Climb(player.Get<Town>(), player.Wallet);
            climb.Raise(BuildingType.Castle, 5);
            climb.Raise(ResearchType.Construction, 1);
            // The test never asks for barracks by name, so a batch above 0 shows that the way to
            // castle 5 has supplied them.
            var batch = player.Get<Town>().Total(BuildingType.Barracks, BuildingStat.Capacity);
            var training = TroopTable.Of(1, TroopType.Infantry).TrainRequirements;
            player.Wallet.Spend(training.Resources, batch);
            Assert.True(batch > 0);
            return climb.Seconds + batch * training.Time;
        });
        Assert.InRange(seconds, 600, 1800);
    }

    /// <summary>
    /// Costs are left aside by giving no wallet. What matters is that no requirement leads in a
    /// circle or asks for more than the castle permits.
    /// </summary>
    [Fact]
    public void EveryBuildingAndResearchCanReachItsHighestLevel()
    {
        using var game = new TestGame();
        var town = game.With(player => player.Get<Town>());
        var climb = new Climb(town, wallet: null);

        foreach (var type in Enum.GetValues<BuildingType>())
            climb.Raise(type, BuildingTable.Instance.MaxLevel);
        foreach (
            var type in Enum.GetValues<ResearchType>()
                .Except([ResearchType.EquipmentSlot, ResearchType.UnlockSupplySlot])
        )
            climb.Raise(type, ResearchTable.Of(type).Levels);

        using var maxed = new TestGame(Seed.Maxed);
        var researches = maxed.With(player => player.Get<Town>().Researches);
        // The maxed seed must hold just what the climb has reached, once researches that are not
        // offered are taken out.
        Assert.Equal(researches.Where(research => ResearchTable.IsOffered(research.Key)), town.Researches);
    }

    /// <summary>
    /// Up to 60 seconds cost 5, even for 0 seconds, and one second more costs 15. For long times
    /// the price follows the length: 200,000 seconds for 3472 gold is about 57.6 seconds for each.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(60, 5)]
    [InlineData(61, 15)]
    [InlineData(200_000, 3472)]
    public void FinishingAtOnceIsPricedByStepsAndThenByRate(int seconds, int gold) =>
        Assert.Equal(gold, InstantBuild.GoldFor(seconds));

    [Fact]
    public void TroopsAreReadFromJsonInAStringAndNeverOverdrawn()
    {
        static TroopSet Read(string json) =>
            TroopSet.Read(new Fields(Wire.ToJson(new { troops = json })).Object("troops"));
        using var game = new TestGame();

        // Both the set and its count arrive as strings. Of 20 infantry 15 are taken, and the 5
        // left are too few for the 6 asked next.
        game.With(player => player.Get<Army>().Home.Take(Read("""{"1":{"1":"15"}}""")));

        Assert.Equal("""{"1":{"1":5}}""", game.LastPush("onRefreshTroops")["troops"]!.ToJsonString());
        Assert.Throws<Refusal>(() => game.With(player => player.Get<Army>().Home.Take(Read("""{"1":{"1":6}}"""))));
        // An unknown troop type is refused while reading, before any army is touched.
        Assert.Throws<Refusal>(() => Read("""{"9":{"1":1}}"""));
    }

    [Fact]
    public void PointsAndExperienceCarryOverLevels()
    {
        using var game = new TestGame();
        game.With(player => player.Get<Vip>().AddPoints(VipTable.Instance.PointsNeeded.At(2) + 7));
        game.With(player =>
            player.Get<Hero>().AddXp(HeroTable.Instance.RequiredXp.At(2) + HeroTable.Instance.RequiredXp.At(3))
        );

        var (vip, hero) = (game.LastPush("onRefreshVip"), game.LastPush("onRefreshHero"));
        Assert.Equal((2, 7), ((int)vip["level"]!, (int)vip["points"]!));
        // The experience is just enough for levels 2 and 3, so meeting the requirement suffices
        // and 0 is left over.
        Assert.Equal((3, 0, 4), ((int)hero["level"]!, (int)hero["xp"]!, (int)hero["sp"]!));
    }

    /// <summary>Follows the tables' requirements as a player would, paying for each step.</summary>
    private sealed class Climb(Town town, Wallet? wallet)
    {
        /// <summary>
        /// Taken off the time of each building step, but not off a research.
        /// </summary>
        private const int FreeSeconds = 300;

        /// <summary>
        /// A step is entered before its requirements are followed. A circle would thus come back to
        /// a step already entered and fail by name, where it would otherwise recurse without end.
        /// </summary>
        private readonly HashSet<(Enum, int)> _attempted = [];

        /// <summary>The time spent waiting, when every free finish is taken.</summary>
        public int Seconds { get; private set; }

        /// <summary>
        /// Requirements are met inside Take, before the level is written to the town. A type
        /// already at the target is passed over without cost.
        /// </summary>
        public void Raise(BuildingType type, int target)
        {
            for (var level = town.LevelOf(type) + 1; level <= target; level = town.LevelOf(type) + 1)
            {
                Take(type, level, BuildingTable.Step(type, level));
                // Checked after the requirements, because these may have raised the castle and
                // with it the number allowed.
                Assert.True(level > 1 || town.MayAdd(type), $"{type} is needed before it may be built");
                // A first building gets the next number as its tile, and a later level replaces
                // the building where it stands. Its position stays 0, 0, as room on the ground
                // plays no part here.
                var tile = level == 1 ? town.Buildings.Count : town.Buildings.First(b => b.Value.Type == type).Key;
                town.Buildings[tile] = new Building(type, level, 0, 0);
            }
        }

        public void Raise(ResearchType type, int target)
        {
            for (var level = town.LevelOf(type) + 1; level <= target; level++)
            {
                Take(type, level, ResearchTable.Step(type, level));
                town.Researches[type] = level;
            }
        }

        /// <summary>
        /// Calls Raise for what the step needs, which may call Take again, so the deepest
        /// requirement is paid for first.
        /// </summary>
        private void Take(Enum type, int level, UpgradeStep step)
        {
            Assert.True(_attempted.Add((type, level)), $"{type} {level} requires itself");
            foreach (var (building, needed) in step.Buildings)
                Raise(building, needed);
            foreach (var (research, needed) in step.Researches)
                Raise(research, needed);
            wallet?.Spend(step.Cost);
            // Times are added up as if one step followed another. A building step of 420 seconds
            // adds 120 and one of 200 adds nothing, while a research of 420 adds all 420.
            Seconds += type is BuildingType ? Math.Max(0, step.Seconds - FreeSeconds) : step.Seconds;
        }
    }
}
