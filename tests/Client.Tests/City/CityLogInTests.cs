/*
 * Runs the real client against the local server and compares the figures that each derives from
 * the same save. The server's side is read from the player's Town and Army or from its tables, the
 * client's from Game.Instance, which holds the state after the log in. Further tests push messages
 * or change the skin and check that repeated or incomplete input leaves the client's totals right.
 */
using Zund.LocalServer;
using Zund.LocalServer.City;
using Building = Zund.LocalServer.City.Building;

namespace Zund.Client.Tests.City;

/// <summary>The client and the server work out the city apart, and must agree.</summary>
public class CityLogInTests
{
    private static Game State => Game.Instance;

    [Scenarios]
    [InlineData(Saves.NewPlayer)]
    [InlineData(Saves.Midgame)]
    [InlineData(Saves.Maxed)]
    public void TheCityAfterALogInIsTheServers(Saves save)
    {
        using var game = Play.From(save);
        var (town, army) = game.Server.With(player => (player.Get<Town>(), player.Get<Army>()));

        // AsOnServer turns the client's buildings into the server's kind, so one comparison covers
        // tile numbers, types, levels and places.
        Assert.Equal(
            town.Buildings,
            GameManager.buildingTiles.ToDictionary(tile => tile.Key, tile => AsOnServer(tile.Value))
        );
        Assert.All(
            Enum.GetValues<ResearchType>(),
            type => Assert.Equal(town.LevelOf(type), State.Researches[(int)type].CurrentLevel)
        );
        Assert.Equal(army.Home.Total, State.UserTroopsData.totalTroopsCount.Value);
        // The client keeps no total for the wounded here, so one is built from their list.
        Assert.Equal(army.Wounded.Total, tovo.TroopsData.Create(State.UserInjuredTroops).totalTroopsCount.Value);
        Assert.Equal(
            town.Total(BuildingType.Hospital, BuildingStat.Capacity),
            State.BuildingCapacities.GetHospitalBeds()
        );
        Assert.Equal(town.Total(BuildingType.Barracks, BuildingStat.Capacity), State.TrainCapacity);
        Assert.Equal(town.Total(BuildingType.Castle, BuildingStat.MarchCapacity), State.MarchSize);
        // The castle gives the basic number of marches and each level of the MarchSlot research
        // adds one.
        Assert.Equal(
            town.Total(BuildingType.Castle, BuildingStat.ActiveMarchesCapacity) + town.LevelOf(ResearchType.MarchSlot),
            State.ActiveMarchesCapacity
        );
        Assert.Equal(save == Saves.Maxed ? 2 : 1, State.NrOfBuilders);
        Assert.InRange(State.MarketplaceTax, 0, 100);
    }

    [Scenarios]
    [InlineData(Saves.NewPlayer)]
    [InlineData(Saves.Midgame)]
    [InlineData(Saves.Maxed)]
    public void CollectingBringsWhatTheClientCountedUp(Saves save)
    {
        // Seven minutes let production pile up, so there is something to collect.
        using var game = Play.From(save).Wait(TimeSpan.FromMinutes(7));
        foreach (var type in Enum.GetValues<ResourceType>())
        {
            var resource = State.getResource((int)type);
            // This must be read before the request, since collecting moves the waiting amount into
            // the stock.
            var expected = resource.Amount + resource.GetCollectAmount;
            // An hour has 3600 seconds, so dividing by 1800 gives two seconds' income; the 1 makes
            // up for the rounding down. An income of 9000 allows a difference of 6.
            var twoSeconds = resource.OverallHourlyIncome / 1800 + 1;
            // A resource offers a collection exactly when it has a capacity.
            Assert.Equal(
                resource.Capacity > 0,
                resource.ResourceCollectStatusProperty.Value != Common.ResourceCollectStatus.NONE
            );

            game.Run(RequestManager.Instance.CollectResource(new Response(), (int)type)).Frames(5);

            // The casts to long let a shortfall come out negative; unsigned amounts would wrap
            // around.
            Assert.InRange((long)resource.Amount - (long)expected, -twoSeconds, twoSeconds);
        }
    }

    [Scenario]
    public void TheConfigurationCoversEveryTypeAndLevel()
    {
        using var game = Play.From(Saves.NewPlayer);
        var castleLevels = Enumerable.Range(1, Game.constructionMaxLevel).ToList();

        // GetValues sorts by value, so Skip(1) drops the lowest member, which has no entry in the
        // requirements.
        Assert.Equal(
            Enum.GetValues<BuildingsTypes.BuildingsEnum>().Skip(1).Cast<int>(),
            State.Requirements.ConstructionRequirements.Buildings.Keys.Order()
        );
        Assert.Equal(BuildingTable.Levels, castleLevels);
        Assert.Equal(castleLevels, State.LevelGridSize.Keys);
        Assert.All(State.BuildingLimits.Values, limits => Assert.Equal(castleLevels, limits.Keys));
        // Asking for the time of the highest level shows both that the level is known and that the
        // configuration reaches it.
        Assert.All(
            Enum.GetValues<ResearchTypes.Type>().Skip(1),
            type =>
                Assert.True(
                    State.Requirements.ResearchRequirements.GetTimeNeeded(
                        (int)type,
                        State.Researches[(int)type].MaxLevel
                    ) > 0,
                    $"{type}"
                )
        );
        Assert.Equal(16, GameManager.Instance.troops.Count);
        // The samples include zero, a second past a minute and a second past a day, where a price
        // formula split by time spans is most likely to differ.
        Assert.All(
            [0, 61, 3600, 86_401, 9_999_999],
            seconds => Assert.Equal(InstantBuild.GoldFor(seconds), State.InstantBuildCosts.getGoldNeeded(seconds))
        );
    }

    [Scenario]
    public void ARepeatedResearchPushAddsItsMarchSlotOnce()
    {
        using var game = Play.From(Saves.NewPlayer);
        var slots = State.ActiveMarchesCapacity;
        // Research 38 brings a march slot. The entry for 999 comes along to show that it adds
        // nothing and does not stop the push.
        var levels = new Dictionary<int, int> { [38] = 1, [999] = 1 };

        game.Push("onRefreshResearches", levels).Push("onRefreshResearches", levels);

        Assert.Equal(slots + 1, State.ActiveMarchesCapacity);
    }

    [Scenario]
    public void APushWithoutItsKeyChangesNothing()
    {
        using var game = Play.From(Saves.Midgame);
        // The values are gathered in a tuple, which compares member by member, so one Assert
        // covers them all.
        object Snapshot() =>
            (State.GoldAmount, State.User.Power, State.User.Id, State.UserTroops.Value, State.UserInjuredTroops);
        var before = Snapshot();

        // Five different handlers get the same body, whose only content is an empty gold object.
        foreach (var push in new[] { "Gold", "Power", "User", "Troops", "TroopsInjured" })
            game.Push("onRefresh" + push, new { gold = new { } });

        Assert.Equal(before, Snapshot());
    }

    [Scenario]
    public void ASkinShowsAsABoostUntilTheDefaultReturns()
    {
        using var game = Play.From(Saves.NewPlayer);
        var skin = State.ActiveSkin;

        // Two changes in a row must leave a single boost, so the second has to replace the
        // first's.
        skin.ChangeSkin("2000");
        skin.ChangeSkin("2001");
        Assert.True(skin.IsCastleSkinActive && skin.IsAsItem((ItemCastleSkin)State.Items.GetItem("2001")!));
        Assert.Equal(skin.IsPermanent, Assert.Single(State.ActiveBoosts, IsSkin).IsPermanent);

        skin.ChangeSkin(null);
        // An ItemCastleSkin without data stands for the default skin.
        Assert.True(skin.IsPermanent && skin.IsAsItem(new ItemCastleSkin()));
        Assert.DoesNotContain(State.ActiveBoosts, IsSkin);

        static bool IsSkin(Booster boost) => boost.BoosterName == ActiveSkin.BoosterName;
    }

    /// <summary>
    /// Keeps only what both sides know about a building, so that record equality can decide.
    /// </summary>
    private static Building AsOnServer(tovo.City.Building building) =>
        new((BuildingType)building.Type, building.Level, building.X, building.Y);
}
