/*
 * Plays building jobs, builder slots, instant builds, free speed-ups and alliance helps through
 * the client's routes, and compares the replies, pushes and stored state with the server's own
 * tables. Job writes the request for a tile's next level from the town as it stands, so it has to
 * be called after any step that changes that level. Rich supplies a city ready to raise its
 * castle, for the tests that need a long job. Time moves on through Wait and Reopen, and
 * LogInAgain is called before a test reads fresh login state.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Tests;

public sealed class ConstructionTests
{
    private const string Start = "city.cityHandler.startUpgrade";
    private const string Instant = "city.cityHandler.instantBuild";
    private const string Free = "city.cityHandler.useFreeSpeedUp";
    private const string Help = "city.cityHandler.requestHelp";
    private const string HelpAll = "city.cityHandler.helpAll";
    private const string Demolish = "city.cityHandler.instantDemolish";
    /// <summary>
    /// No building stands on this tile when a test begins, so LevelOn gives 0 for it and Job asks
    /// for level 1.
    /// </summary>
    private const int NewTile = 900;

    [Fact]
    public void A_new_building_is_paid_for_at_once_and_finishes_while_the_game_is_closed()
    {
        using var folder = new TempFolder();
        using var game = new TestGame(dataFolder: folder.Path);
        // The hero is kept as JSON taken now, because the comparison at the end needs his state
        // from before the building was finished.
        var (wood, hero) = game.With(player =>
            (player.Wallet.Amount(ResourceType.Wood), Wire.ToJson(player.Get<Hero>()))
        );

        game.Ask(Start, Job(game, NewTile, BuildingType.IronMine));
        var cost = BuildingTable.Step(BuildingType.IronMine, 1).Cost[ResourceType.Wood];
        Assert.Equal(wood - cost, game.With(player => player.Wallet.Amount(ResourceType.Wood)));

        // No time passes while the game is closed, so the timer must come back from the saved data
        // with the building still at level 0.
        game.Reopen(TimeSpan.Zero);
        Assert.Equal(NewTile, (int)game.Client.State["upgradeTimer"]!["tile_id"]!);
        Assert.Equal(0, LevelOn(game, NewTile));

        game.Reopen(TimeSpan.FromHours(1));
        Assert.Null(game.Client.State["upgradeTimer"]);
        Assert.Equal(1, LevelOn(game, NewTile));
        // Finishing the building must also change the hero. The test asks only that his JSON
        // differs, not by how much.
        Assert.NotEqual($"{hero}", $"{game.With(player => Wire.ToJson(player.Get<Hero>()))}");
    }

    [Fact]
    public void What_the_rules_forbid_is_refused()
    {
        using var game = new TestGame();
        Assert.Equal("ServerNoBuilder", game.Refused(Start, Job(game, 0, BuildingType.Castle, slot: 2)));
        Assert.Equal("RequirementsNotMet", game.Refused(Start, Job(game, 1, BuildingType.Walls)));
        Assert.Equal("ServerBuildingLimit", game.Refused(Start, Job(game, NewTile, BuildingType.Castle)));
        // Tile 0 holds the castle, so a request that names a farm there contradicts the town and
        // is refused as invalid, not as a lack of means.
        Assert.Equal(Refusal.InvalidRequest, game.Refused(Start, Job(game, 0, BuildingType.Farm)));
        Assert.Equal(Refusal.InvalidRequest, game.Refused(Demolish, new { tileId = "0" }));

        var castle = game.With(player => player.Get<Town>().Buildings[0]);
        // Merge puts the castle's coordinates over the free site Job had picked, so the place is
        // the only thing wrong with this request.
        var onCastle = Job(game, NewTile, BuildingType.IronMine).Merge(new { castle.X, castle.Y });
        Assert.Equal("ServerPlaceTaken", game.Refused(Start, onCastle));

        // The farm now occupies the first builder. That blocks a second start on another tile, and
        // also an instant build of the farm itself while it is under way.
        game.Ask(Start, Job(game, NewTile + 1, BuildingType.Farm));
        Assert.Equal("ServerAlreadyInProgress", game.Refused(Start, Job(game, NewTile, BuildingType.IronMine)));
        Assert.Equal("ServerAlreadyInProgress", game.Refused(Instant, Job(game, NewTile + 1, BuildingType.Farm)));
        Assert.Equal("ServerNoAlliance", game.Refused(Help, new { type = "upgrade" }));

        // The stock is emptied last, because the farm above still had to be paid for. An instant
        // build on another tile now fails for want of resources although the farm's timer runs,
        // and it must leave no building behind.
        game.With(player => player.Wallet.Stock.Clear());
        Assert.Equal("ServerNotEnoughResources", game.Refused(Instant, Job(game, NewTile, BuildingType.IronMine)));
        Assert.False(game.With(player => player.Get<Town>().Buildings.ContainsKey(NewTile)));
    }

    [Fact]
    public void A_long_build_costs_gold_whatever_the_client_claims_and_is_not_bought_twice()
    {
        using var game = Rich();
        // The client claims that the job takes one second. The price checked at the end comes from
        // the server's own construction time, so this claim must have no effect.
        var job = Job(game, 0, BuildingType.Castle).Merge(new { realTime = 1 });
        var level = LevelOn(game, 0) + 1;
        // Gold and waiting time are read before the purchase, as they are the basis of the price
        // expected below.
        var (gold, wait) = game.With(player =>
            (player.Wallet.Gold, player.ConstructionTime(BuildingTable.Step(BuildingType.Castle, level).Seconds))
        );

        // The clone keeps isFree out of the job that is sent next. Claiming a free finish is
        // refused while the wait is still long.
        Assert.Equal("ServerNotFreeYet", game.Refused(Instant, job.DeepClone().AsObject().Merge(new { isFree = 1 })));
        Assert.Equal(0, (int)game.Ask(Instant, job)["building"]!["id"]!);
        // The job still names the level that was just reached, which is no longer the next one.
        // The refusal, with the gold check below, shows that one price was taken for two requests.
        game.Refused(Instant, job);

        Assert.Equal(level, LevelOn(game, 0));
        Assert.Equal(gold - InstantBuild.GoldFor((int)wait.TotalSeconds), game.With(player => player.Wallet.Gold));
    }

    [Fact]
    public void The_second_builders_work_ends_free_only_near_its_end()
    {
        using var game = Rich();
        // One minute of hire is enough here, since the builder is needed at the moment the job
        // starts.
        game.With(player => Builders.Hire(player, 2, TimeSpan.FromMinutes(1)));
        var seconds = (int)game.Ask(Start, Job(game, 0, BuildingType.Castle, slot: 2))["upgradeTimer"]!["time_left"]!;
        Assert.Equal("ServerNotFreeYet", game.Refused(Free, new { slot = 2 }));

        // This leaves 300 seconds on the timer, at which point the free finish refused above is
        // granted.
        game.Wait(TimeSpan.FromSeconds(seconds - 300));
        // Clearing the earlier pushes leaves only those of the free finish, whose order matters: a
        // last refresh of the timer, then its end.
        game.Client.Received.Clear();
        game.Ask(Free, new { slot = 2 });
        Assert.Equal(
            ["onRefreshUpgrade2Timer", "onUpgrade2TimerFinished"],
            game.Client.Received.Select(message => message.Route).Where(route => route.Contains("Upgrade"))
        );
        // The first free finish removed the timer, so a repeated request has nothing to act on.
        Assert.Equal("ServerNothingToSpeedUp", game.Refused(Free, new { slot = 2 }));
    }

    [Fact]
    public void Allies_shorten_a_timer_as_often_as_was_asked()
    {
        using var game = Rich();
        game.Ask(Start, Job(game, 0, BuildingType.Castle));
        // The end is read before help is asked for, so that the time taken off can be measured
        // against it.
        var end = game.With(player => player.Timers.Find("upgrade")!.EndsAt);
        var asked = (int)game.Ask(Help, new { type = "upgrade" })["helps_requested"]!;
        // One timer can ask for help once, so the repeat is refused, as is a timer type that takes
        // no help.
        game.Refused(Help, new { type = "upgrade" });
        game.Refused(Help, new { type = "vip" });

        game.Wait(TimeSpan.FromMinutes(5));
        Assert.Equal(asked, game.Client.Received.Count(message => message.Route == "onHelpReceived"));
        Assert.Equal(asked, (int)game.LastPush("onRefreshUpgradeTimer")["helps_received"]!);
        // Each help takes off at least a minute: with 5 helps asked for, the timer must end at
        // least 5 minutes earlier than first planned.
        Assert.True(end - game.With(player => player.Timers.Find("upgrade")!.EndsAt) >= TimeSpan.FromMinutes(asked));
    }

    [Fact]
    public void An_ally_asks_in_return_until_the_player_has_helped()
    {
        using var game = Rich();
        game.Ask(Start, Job(game, 0, BuildingType.Castle));
        game.Ask(Help, new { type = "upgrade" });
        // The ally's own request turns up within these five minutes, and the new login then lists
        // it.
        game.Wait(TimeSpan.FromMinutes(5));
        game.LogInAgain();
        var helpRequests = game.Client.State["helpsRequested"]!.AsArray();
        Assert.Single(helpRequests);

        // The same list is sent twice on purpose. Only one onHelpRequest may arrive, naming the
        // player among the helpers, so the second call adds nothing.
        game.Ask(HelpAll, new { helpRequests });
        game.Ask(HelpAll, new { helpRequests });
        var answer = Assert.Single(game.Client.Received, message => message.Route == "onHelpRequest").Body;
        Assert.NotNull(answer["helpers"]![$"{game.With(player => player.Id)}"]);

        game.LogInAgain();
        Assert.Empty(game.Client.State["helpsRequested"]!.AsArray());
    }

    [Fact]
    public void The_perk_is_a_second_builder_while_it_lasts_but_no_hire()
    {
        using var game = Rich();
        // The perk's end is set directly, without a hire. Slot 2 therefore accepts work, while
        // builderSlots in the login data stays empty.
        game.With(player => player.Get<Builders>().PerkEndsAt = player.Now.AddMinutes(1));
        game.Ask(Start, Job(game, 0, BuildingType.Castle, slot: 2));
        game.LogInAgain();
        Assert.Empty(game.Client.State["builderSlots"]!.AsObject());
        // The store treats the running perk as a builder already present and refuses to sell
        // another, even though none was hired.
        Assert.Equal(
            "ServerBuilderAlreadyHired",
            game.Refused("city.storeItemsHandler.purchaseItem", new { id = ItemCatalogue.Of("builder").Last().Id })
        );

        // Two days go far beyond the perk's one minute, so slot 2 is closed again.
        game.Wait(TimeSpan.FromDays(2));
        Assert.Equal("ServerNoBuilder", game.Refused(Start, Job(game, 1, BuildingType.Walls, slot: 2)));
    }

    [Fact]
    public void Active_vip_brings_the_second_builder_from_its_level_on_and_shortens_no_hire()
    {
        using var game = Rich();
        // Active VIP alone is not enough: below the builder level slot 2 stays closed. Raising the
        // level while VIP runs opens it.
        game.With(player => Vip.Activate(player, TimeSpan.FromHours(1)));
        Assert.Equal("ServerNoBuilder", game.Refused(Start, Job(game, 0, BuildingType.Castle, slot: 2)));

        game.With(player => player.Get<Vip>().Level = VipTable.Instance.BuilderLevel);
        game.Ask(Start, Job(game, 0, BuildingType.Castle, slot: 2));
        Assert.Single(game.Client.Received, message => message.Route == "onRefreshBuilder");

        game.With(player => Builders.Hire(player, 2, TimeSpan.FromDays(1)));
        // The hire is added after the hour of VIP that is left, not run alongside it: 1 hour plus
        // 1 day gives an end 25 hours from now.
        Assert.Equal(game.Clock.GetUtcNow().AddHours(25), game.With(player => player.Get<Builders>().Hired[2]));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hired_builder_stays_as_much_longer_as_vip_brings_one(bool byLevel)
    {
        using var game = Rich();
        var (hire, vipTime, level) = (TimeSpan.FromDays(2), TimeSpan.FromDays(7), VipTable.Instance.BuilderLevel);
        game.With(player => Builders.Hire(player, 2, hire));
        // VIP can bring the builder in two ways. With false the level is already reached and
        // activation brings him; with true activation comes one level too early and the points
        // earned afterwards bring him.
        game.With(player => player.Get<Vip>().Level = byLevel ? level - 1 : level);
        game.With(player => Vip.Activate(player, vipTime));
        if (byLevel)
            game.With(player => Vip.Earn(player, VipTable.Instance.PointsNeeded.At(level)));

        // Both ways must give the same end, 2 days of hire plus 7 days of VIP, so 9 days from now.
        // No paid time is lost to the overlap.
        Assert.Equal(game.Clock.GetUtcNow() + hire + vipTime, game.With(player => player.Get<Builders>().Hired[2]));
    }

    /// <summary>A midgame city that may raise its castle.</summary>
    private static TestGame Rich()
    {
        var game = new TestGame(Seed.Midgame);
        game.With(player =>
        {
            var town = player.Get<Town>();
            // Every building but the decorations is raised to the castle's level, so that none
            // holds back the next castle level. ToList copies the entries, which lets the loop
            // write to Buildings as it goes.
            foreach (
                var (tile, building) in town
                    .Buildings.ToList()
                    .Where(it => !BuildingTable.Of(it.Value.Type).IsDecoration)
            )
                town.Buildings[tile] = building with { Level = town.CastleLevel };
            // With a castle at level 10 this adds five times the cost of level 12, one level
            // beyond the upgrade to 11 that the tests order.
            player.Wallet.Add(BuildingTable.Step(BuildingType.Castle, town.CastleLevel + 2).Cost, times: 5);
            player.Wallet.AddGold(1_000_000);
        });
        return game;
    }

    /// <summary>
    /// An empty tile counts as level 0, so callers need not ask first whether a building exists.
    /// </summary>
    private static int LevelOn(TestGame game, int tile) =>
        game.With(player => player.Get<Town>().Buildings.GetValueOrDefault(tile)?.Level ?? 0);

    private static JsonObject Job(TestGame game, int tile, BuildingType type, int slot = 1)
    {
        // Tries the cells of a 20 by 20 grid row by row and takes the first with room; cell 45,
        // for example, is x 5, y 2. A level 0 farm stands in for the real type, so room is
        // measured for a farm. If nothing fits, X and Y are sent as null.
        var site = game.With(player =>
            Enumerable
                .Range(0, 400)
                .Select(cell => new Building(BuildingType.Farm, 0, cell % 20, cell / 20))
                .FirstOrDefault(building => player.Get<Town>().HasRoom(tile, building))
        );
        return new JsonObject().Merge(
            new
            {
                tile_id = tile,
                type_id = type,
                level = LevelOn(game, tile) + 1,
                realTime = 0,
                slot,
                site?.X,
                site?.Y,
            }
        );
    }
}
