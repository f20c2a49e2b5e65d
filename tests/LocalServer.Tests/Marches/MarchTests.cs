/*
 * Sends armies, gatherers, scouts and traders out from a mid-game castle and checks what they
 * bring back, lose or are refused. An order is built by Order or Trade and sent with Ask; Wait
 * then moves the clock past arrival, harvest, battle or return, and the helpers read the state
 * again. Waits are often taken from the march's own Leg or Harvest, so they hold whatever the
 * distance. Rivals and allies act through Lord, and SendAldric brings a rival army up quickly. One
 * game and its folder are shared by the steps of a test and removed afterwards.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Tests;

public sealed class MarchTests : IDisposable
{
    private const string Start = "city.cityHandler.startMarch";
    private const string UseItem = "city.cityHandler.useItem";

    /// <summary>
    /// A folder for this test alone, so the game can be closed and opened again from it without
    /// touching another test's files.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("zund-").FullName;
    private readonly TestGame _game;

    public MarchTests() => _game = new TestGame(Seed.Midgame, WorldSize.Few, _folder);

    /// <summary>
    /// Looked up at each use, so it follows the castle when it moves.
    /// </summary>
    private Tile Home => _game.With(player => player.Profile.Castle);
    private Tile Rival => _game.Lord("Aldric").Summary.Castle;
    private Tile Ally => _game.Lord("Brenna").Summary.Castle;
    /// <summary>
    /// Reads the marches anew at each call. A test that compares before and after must keep the
    /// earlier value, such as a Leg or Harvest, in a variable.
    /// </summary>
    private List<March> Marches => _game.With(player => player.World.MarchesOf(player.Id));
    /// <summary>
    /// The first suitable field near the castle, searched for again at each use. Tests that return
    /// to a field keep its tile or site in a variable.
    /// </summary>
    private Site Field =>
        _game.With(player =>
            player
                .World.Land.Near(player.Profile.Castle, 20)
                .First(site => site is { Kind: SiteKind.Field, Type: not Site.GoldField })
        );

    /// <summary>On which an army can be attacked.</summary>
    private Tile WildField =>
        _game.With(player =>
            player
                .World.Land.Near(player.Profile.Castle, 30)
                .First(site => site is { Kind: SiteKind.Field, Level: > 2, Type: not Site.GoldField })
                .Tile
        );

    public void Dispose()
    {
        // The game is disposed before the folder it was given is deleted.
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void An_army_gathers_and_comes_home_while_the_game_is_closed()
    {
        var (field, power) = (Field, _game.With(player => player.Power));
        var (stock, troops) = (Stock((ResourceType)field.Type), AtHome());
        // The 100 leave the castle at once, and the hero with them, yet the player's power stays
        // the same: troops on the march still count.
        _game.Ask(Start, Order(MarchType.Gather, field.Tile, 100, withLord: true));
        Assert.Equal(
            (troops - 100, power, "inMarch"),
            _game.With(player => (player.Get<Army>().Home.Total, player.Power, player.Get<Hero>().Status))
        );

        // The march has to gather, turn back and unload within the hour that passes while the game
        // is closed.
        _game.Reopen(TimeSpan.FromHours(1));

        // Measured as the growth of the stock, then matched against what the field lost and what
        // the report names, so nothing appears or vanishes on the way.
        var gathered = Stock((ResourceType)field.Type) - stock;
        Assert.InRange(gathered, 1000, 2000);
        Assert.Equal(field.Amount - gathered, _game.With(player => player.World.Land.At(field.Tile)!.Amount));
        Assert.Equal(gathered, (long)LastReport("gather")["resources"]![$"{field.Type}"]!);
        Assert.Equal((troops, "resting"), (AtHome(), _game.With(player => player.Get<Hero>().Status)));
        Assert.Empty(Marches);
    }

    [Fact]
    public void Gatherers_go_on_at_the_new_pace_once_a_boost_begins_and_lose_nothing_as_it_ends()
    {
        _game.Ask(Start, Order(MarchType.Gather, Field.Tile, 100));
        // The way there plus 20 seconds, so gathering has begun and something is already packed.
        _game.Wait(TimeSpan.FromSeconds(Marches[0].Leg.Seconds + 20));
        var (before, now) = (Marches[0].Harvest!, _game.With(player => player.Now));
        var left = before.StartedAt + before.Duration - now;

        _game.With(player => player.StartBoost(BoostKind.Named("gatheringSpeed"), TimeSpan.FromSeconds(9), 100));
        var after = Marches[0].Harvest!;
        // At the moment of the change the old and new harvest agree to within 1: what was packed
        // is carried over.
        Assert.Equal(before.AmountAt(now), after.AmountAt(now), tolerance: 1);
        // Compares the time still to go, not the whole duration. A doubled pace would give 0.5;
        // the range leaves room for a gain that is smaller than double.
        Assert.InRange((after.StartedAt + after.Duration - now) / left, 0.45, 0.75);

        // The boost of 9 seconds has run out by now. The harvest is still the same, so its end
        // neither slows the gatherers nor takes anything away.
        _game.Wait(TimeSpan.FromSeconds(10));
        Assert.Equal(after, Marches[0].Harvest);
        _game.Wait(after.StartedAt + after.Duration - _game.With(player => player.Now) + TimeSpan.FromSeconds(1));
        Assert.Equal(after.Goal, Assert.Single(Marches).Cargo.Values.Single());
    }

    [Fact]
    public void Gatherers_keep_what_a_boost_has_let_them_pack_after_its_end()
    {
        // Started before the order, so the goal is set with the larger packs.
        _game.With(player => player.StartBoost(BoostKind.Named("troopLoad"), TimeSpan.FromMinutes(2), 100));
        _game.Ask(Start, Order(MarchType.Gather, Field.Tile, 100));
        _game.Wait(TimeSpan.FromSeconds(Marches[0].Leg.Seconds + 1));
        var harvest = Marches[0].Harvest!;
        Assert.True(harvest.Duration > TimeSpan.FromMinutes(1));

        _game.Wait(harvest.Duration - TimeSpan.FromSeconds(5));
        // Five seconds before the harvest ends the free load is already below the goal, which
        // proves that the boost ran out while they were still packing. The full goal must come
        // aboard all the same.
        Assert.True(_game.With(player => player.OwnExpedition(Marches[0].Id).FreeLoad) < harvest.Goal);
        _game.Wait(TimeSpan.FromSeconds(5));

        Assert.Equal(harvest.Goal, Assert.Single(Marches).Cargo.Values.Single());
    }

    /// <summary>
    /// The player sends 1500. Against 500 he has three times the number and fights; against 1000
    /// only one and a half times, and against 2500 he is weaker, so he turns back.
    /// </summary>
    [Theory]
    [InlineData(500, true)]
    [InlineData(1000, false)]
    [InlineData(2500, false)]
    public void Gatherers_drive_a_stranger_off_their_field_only_with_twice_his_power(int strangers, bool fight)
    {
        var (field, troops) = (WildField, AtHome());
        _game.Ask(Start, Order(MarchType.Gather, field, 1500));
        // Sent second, but hastened so much that Aldric is on the field first.
        SendAldric(MarchType.Gather, field, strangers);

        _game.Wait(TimeSpan.FromSeconds(Marches[0].Leg.Seconds + 60));

        var holder = Assert.Single(_game.With(player => player.World.Holders(field)));
        Assert.Equal(fight, holder.OwnerId == _game.With(player => player.Id));
        _game.Wait(TimeSpan.FromMinutes(5));
        // Those who turned back are home in full after five minutes. Those who fought are not:
        // they hold the field.
        Assert.Equal(!fight, AtHome() == troops);
    }

    [Fact]
    public void Gatherers_who_beat_off_an_attack_stay_until_the_packs_of_those_left_are_full()
    {
        var field = WildField;
        _game.Ask(Start, Order(MarchType.Gather, field, 1500));
        _game.Wait(TimeSpan.FromSeconds(Marches[0].Leg.Seconds + 1));
        SendAldric(MarchType.Attack, field, 1000);
        _game.Wait(TimeSpan.FromMinutes(1));

        var gatherers = Assert.Single(Marches);
        // Free load of the survivors, read after the battle. Fewer men carry less, so the
        // harvest's goal must have come down to this figure.
        var packs = _game.With(player => player.OwnExpedition(gatherers.Id).FreeLoad);
        Assert.InRange(gatherers.Troops.Total, 1, 1499);
        Assert.Equal((MarchPhase.Gathering, packs), (gatherers.Phase, gatherers.Harvest!.Goal));
        // Waits exactly until the planned end, with no margin, so the harvest must be complete at
        // that very moment.
        _game.Wait(gatherers.Harvest.StartedAt + gatherers.Harvest.Duration - _game.Clock.GetUtcNow());
        Assert.Equal(packs, Assert.Single(Marches).Cargo.Values.Single());
    }

    [Fact]
    public void Gatherers_ride_home_as_quickly_as_they_went()
    {
        // Set before the march leaves, so the way out is already quicker; the way back must be
        // just as short.
        _game.With(player => player.Get<Town>().Researches[ResearchType.GatheringMarchSpeed] = 10);
        _game.Ask(Start, Order(MarchType.Gather, Field.Tile, 100));
        var way = Assert.Single(Marches).Leg.Seconds;
        _game.Wait(TimeSpan.FromSeconds(way + 1));
        _game.Ask("city.cityHandler.goHome", new { gatheringId = Marches[0].Id });

        Assert.Equal(way, Marches[0].Leg.Seconds);
    }

    [Fact]
    public void A_raid_makes_and_loses_nothing()
    {
        var rival = _game.Lord("Aldric");
        // A weak garrison makes the outcome certain, and the wood gives the raiders something to
        // carry off.
        rival.With(lord =>
        {
            lord.Get<Army>().Home.Clear();
            lord.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Ranged), 300);
            lord.Wallet.Add(ResourceType.Wood, 5_000_000);
        });
        var (before, theirs) = (_game.With(Census), rival.With(Census));

        _game.Ask(Start, Order(MarchType.Attack, Rival, 2000));
        // Long enough for the way there, the battle and the way home, as loot counts for the
        // player only once it is in his stock.
        _game.Wait(TimeSpan.FromMinutes(10));

        var (report, after, left) = (LastReport("attack"), _game.With(Census), rival.With(Census));
        Assert.Equal("attacker", (string)report["winner"]!);
        // The wounded are part of the census, so the number falls by the dead alone.
        Assert.Equal(before.Soldiers - (long)report["attacker"]!["troopsKilledAmount"]!, after.Soldiers);
        Assert.Equal(theirs.Soldiers - (long)report["defender"]!["troopsKilledAmount"]!, left.Soldiers);
        Assert.True(after.Goods > before.Goods);
        // The two stocks together must be the same as before: what one gains the other has lost.
        Assert.Equal(before.Goods + theirs.Goods, after.Goods + left.Goods);

        // Counts soldiers at home and in hospital, not those on the march, so it is right only
        // while no army is out.
        static (long Soldiers, long Goods) Census(Player player) =>
            (player.Get<Army>().Home.Total + player.Get<Army>().Wounded.Total, player.Wallet.Stock.Values.Sum());
    }

    [Fact]
    public void Two_fights_at_once_share_the_beds_that_are_left()
    {
        const int FreeBeds = 500;
        _game.With(player =>
        {
            var (beds, wounded) = (Beds(player), player.Get<Army>().Wounded);
            // Fills the hospital until just 500 beds are free, fewer than the two fights will
            // need.
            wounded.Add(TroopTable.Of(1, TroopType.Infantry), beds - wounded.Total - FreeBeds);
        });
        // Taken after the hospital was filled, so the added wounded are in the baseline.
        var before = _game.With(Soldiers);
        foreach (var castle in (Tile[])[Rival, _game.Lord("Morgause").Summary.Castle])
            _game.Ask(Start, Order(MarchType.Attack, castle, 1000));
        // Both armies are hurried along so that their fights overlap; the count of two below makes
        // sure they did.
        _game.With(player =>
            player.World.Open(player.World.MarchesOf(player.Id)).ForEach(army => army.Hasten(share: 0.99))
        );
        _game.Wait(TimeSpan.FromSeconds(1));
        Assert.Equal(2, _game.With(player => player.World.PeekAll<Fight>().Count));

        _game.Wait(TimeSpan.FromMinutes(10));

        // The hospital is exactly full. Had each fight reckoned with the 500 beds for itself,
        // there could be more wounded than beds.
        Assert.Equal(_game.With(Beds), _game.With(player => player.Get<Army>().Wounded.Total));
        var dead = _game.With(player =>
            player
                .PeekAll<Report>()
                .Where(report => report.Type == "attack")
                .Sum(report => (long)report.Details["attacker"]!["troopsKilledAmount"]!)
        );
        // Those who found no bed must appear among the reported dead, or soldiers would be missing
        // from the sum.
        Assert.Equal(before - dead, _game.With(Soldiers));

        static long Beds(Player player) => player.Get<Town>().Total(BuildingType.Hospital, BuildingStat.Capacity);
        static long Soldiers(Player player) => player.Get<Army>().Home.Total + player.Get<Army>().Wounded.Total;
    }

    [Fact]
    public void A_retreat_keeps_only_the_rounds_that_were_fought()
    {
        _game
            .Lord("Aldric")
            .With(lord =>
            {
                lord.Get<Army>().Home.Clear();
                lord.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Infantry), 3000);
            });
        Give(510);
        _game.Ask(Start, Order(MarchType.Attack, Rival, 2000));
        // Two seconds past arrival: the battle has begun but is not over.
        _game.Wait(Marches[0].Leg.EndsAt - _game.Clock.GetUtcNow() + TimeSpan.FromSeconds(2));

        _game.Ask(
            UseItem,
            new
            {
                id = "510",
                marchId = Marches[0].Id,
                type = "army",
            }
        );

        // A battle broken off has no winner, though a report is still filed.
        Assert.Equal("none", (string)LastReport("attack")["winner"]!);
        Assert.Equal(MarchType.ReturningAttack, Marches[0].Type);
        // Between 1 and 400 of the 2000 are lost: some rounds were fought, but not the whole
        // battle.
        Assert.InRange(Marches[0].Troops.Total, 1600, 1999);
    }

    [Fact]
    public void A_shield_turns_an_attack_back_and_falls_to_ones_own()
    {
        var rival = _game.Lord("Aldric");
        var order = Order(MarchType.Attack, Home, 0);
        // Order only knows infantry, so its troops are replaced by Aldric's real army.
        order["troops"] = Wire.ToJson(rival.With(lord => lord.Get<Army>().Home));
        rival.Asks(Start, order);
        var warning = _game.LastPush("onRefreshIncomingMarch");

        _game.With(RaiseShield);
        // Raising the shield ends the march already on its way: the client is told of the same id
        // that it was warned about.
        Assert.Equal((long)warning["id"]!, (long)_game.LastPush("onFinishIncomingMarch")["id"]!);
        Assert.Equal("ServerTargetIsShielded", Assert.Throws<Refusal>(() => rival.Asks(Start, order)).Message);

        // Attacking someone else costs the player his own shield, with a report that says why, and
        // he cannot raise another right away.
        _game.Ask(Start, Order(MarchType.Attack, Rival, 10));
        Assert.Equal("attack", (string)LastReport("shieldDeactivated")["reason"]!);
        Assert.Equal("ServerAtWar", Assert.Throws<Refusal>(() => _game.With(RaiseShield)).Message);

        static void RaiseShield(Player player) => player.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(8));
    }

    [Fact]
    public void A_march_can_be_hastened_turned_and_called_from_its_field()
    {
        Give(142);
        _game.Ask(Start, Order(MarchType.Attack, Rival, 100));
        // Kept before the item is used, as hastening changes the leg.
        var (id, seconds) = (Marches[0].Id, Marches[0].Leg.Seconds);
        _game.Ask(
            UseItem,
            new
            {
                id = "142",
                amount = "1",
                speedUpType = "marchSpeedUp",
                marchId = id,
            }
        );
        // Half the time, rounded up: 41 seconds become 21, and 40 become 20.
        Assert.Equal((seconds + 1) / 2, (int)_game.LastPush("onRefreshMarch")["time_left"]!);

        // The same march is sent on to a field: entityId names it, and the order's troops are left
        // at 0 because the army is already out.
        _game.Ask(
            "city.cityHandler.routeMarch",
            Order(MarchType.Gather, Field.Tile, 0).Merge(new { entity = "march", entityId = id })
        );
        // Ten seconds of gathering, so the cargo is partial when the army is called back.
        _game.Wait(TimeSpan.FromSeconds(Marches[0].Leg.Seconds + 10));
        _game.Ask("city.cityHandler.goHome", new { gatheringId = id });

        Assert.Equal(MarchType.Return, Marches[0].Type);
        Assert.InRange(Marches[0].Cargo.Values.Sum(), 100, 400);
    }

    [Fact]
    public void Scouts_explorers_traders_and_reinforcements_do_their_errands()
    {
        var (cell, ally) = (Home.Offset(60, 0).Cell, _game.Lord("Brenna"));
        var wood = ally.With(lord => lord.Wallet.Amount(ResourceType.Wood));
        _game.With(player =>
        {
            player.Get<Town>().Researches[ResearchType.Scout] = 10;
        });
        _game.Ask(Start, new { zoneId = cell.Id, type = 16 });
        _game.Ask(Start, Trade(1000));
        _game.Ask(Start, Order(MarchType.Reinforce, Ally, 100));
        // Lets the first three errands finish before the scout leaves, so that the reinforcements
        // are the one march left at the end.
        _game.Wait(TimeSpan.FromMinutes(10));
        _game.Ask(Start, Order(MarchType.Scout, Rival, 0));
        _game.Wait(TimeSpan.FromMinutes(1));

        Assert.True(_game.With(player => player.Get<ClearedFog>().IsClear(cell)));
        var delivered = (long)LastReport("trade")["resources"]!["2"]!;
        // Less arrives than the 1000 sent. The report and the ally's stock must agree on the
        // reduced amount.
        Assert.InRange(delivered, 600, 900);
        Assert.Equal(wood + delivered, ally.With(lord => lord.Wallet.Amount(ResourceType.Wood)));
        Assert.Equal(MarchPhase.Garrisoned, Assert.Single(Marches).Phase);
        Assert.Equal(Reinforcing.AlreadyThere, _game.Refused(Start, Order(MarchType.Reinforce, Ally, 1)));
        Assert.Equal(
            _game.Lord("Aldric").With(lord => lord.Get<Army>().Home.Total),
            (long)LastReport("scout")["defender"]!["troops"]!["count"]!["total"]!
        );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_scout_is_paid_only_for_what_he_sees(bool raisesShield)
    {
        _game.With(player => player.Get<Town>().Researches[ResearchType.Scout] = 10);
        var silver = Stock(ResourceType.Silver);
        _game.Ask(Start, Order(MarchType.Scout, Rival, 0));
        // The pay is taken as the scout sets out, not when he reports.
        Assert.True(Stock(ResourceType.Silver) < silver);

        // The shield goes up while the scout is on his way, so he finds nothing to see and the
        // silver comes back.
        if (raisesShield)
            _game.Lord("Aldric").With(lord => lord.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(1)));
        _game.Wait(TimeSpan.FromMinutes(2));

        Assert.Empty(Marches);
        Assert.Equal(raisesShield, Stock(ResourceType.Silver) == silver);
    }

    [Fact]
    public void A_scout_who_is_turned_to_a_castle_without_a_watchtower_gives_his_pay_back()
    {
        _game.With(player => player.Get<Town>().Researches[ResearchType.Scout] = 10);
        var silver = Stock(ResourceType.Silver);
        _game.Ask(Start, Order(MarchType.Scout, Rival, 0));
        // Pippin loses his watchtower after the scout has left for another castle, so the new
        // target is what decides the refund.
        var unguarded = _game
            .Lord("Pippin")
            .With(lord =>
            {
                var buildings = lord.Get<Town>().Buildings;
                buildings.Remove(buildings.First(building => building.Value.Type == BuildingType.Watchtower).Key);
                return lord.Profile.Castle;
            });

        _game.Ask(
            "city.cityHandler.routeMarch",
            Order(MarchType.Scout, unguarded, 0).Merge(new { entity = "march", entityId = Marches[0].Id })
        );
        _game.Wait(TimeSpan.FromMinutes(10));

        Assert.Empty(Marches);
        // The stock is back to what it was before the first order, so nothing paid on the way may
        // be kept.
        Assert.Equal(silver, Stock(ResourceType.Silver));
    }

    [Fact]
    public void A_castle_moves_only_with_its_troops_at_home()
    {
        Give(502);
        // The free tile is found while the castle is still in its old place, and is kept because
        // Home changes with the move.
        var (field, free) = (
            Field.Tile,
            _game.With(player => player.Profile.Castle.Around(9).First(player.World.Land.IsFree))
        );
        // A single soldier away is enough to hold the castle in place.
        _game.Ask(Start, Order(MarchType.Gather, field, 1));
        Assert.Equal("ServerTroopsAreOut", _game.Refused(UseItem, new { id = "502", destination = free }));
        _game.Wait(TimeSpan.FromMinutes(10));

        Assert.Equal("ServerPlaceTaken", _game.Refused(UseItem, new { id = "502", destination = field }));
        // The same free tile one kingdom's width further on, so only the kingdom can be the reason
        // for refusing.
        Assert.Equal(
            "ServerOtherKingdom",
            _game.Refused(UseItem, new { id = "502", destination = free.Offset(Kingdom.Width, 0) })
        );
        _game.Ask(UseItem, new { id = "502", destination = free });
        Assert.Equal(free, Home);
    }

    [Fact]
    public void A_growing_lord_does_not_replace_the_troops_that_are_away()
    {
        // An undisturbed game from the same seed, to show how many troops Brenna would have had
        // without the rally.
        using var twin = new TestGame(Seed.Midgame);
        // The rally gathers for 480 minutes, eight hours, so after seven her 500 are still away.
        var rally = new
        {
            minutes = 480,
            Rival.X,
            Rival.Y,
            troops = _game.Lord("Brenna").With(lord => lord.Detach(count: 500)),
        };
        _game.Lord("Brenna").Asks("city.cityHandler.startRally", rally);
        _game.Wait(TimeSpan.FromHours(7));
        twin.Wait(TimeSpan.FromHours(7));
        // The gap stays near 500. If her growth made up for absent troops, it would shrink towards
        // 0.
        Assert.InRange(HerTroops(twin) - HerTroops(_game), 485, 510);

        static long HerTroops(TestGame game) => game.Lord("Brenna").With(lord => lord.Get<Army>().Home.Total);
    }

    [Fact]
    public void A_bad_order_changes_nothing()
    {
        // Both are read before any order, as the troop count is the baseline for the check after
        // the refusals.
        var (troops, field) = (AtHome(), Field.Tile);
        (object Order, string Refusal)[] cases =
        [
            (Order(MarchType.Gather, field, 0), Refusal.InvalidRequest),
            (Order(MarchType.Gather, field, 999_999), "ServerNotEnoughTroops"),
            (Order(MarchType.Return, field, 1), Refusal.InvalidRequest),
            (Order(MarchType.Rally, Rival, 1), Refusal.InvalidRequest),
            (Order(MarchType.Gather, Rival, 1), "ServerNoSuchTarget"),
            (Order(MarchType.Gather, field.Offset(Kingdom.Width, 0), 1), "ServerOtherKingdom"),
            (Order(MarchType.Gather, field, -5), Refusal.InvalidRequest),
            (Trade(-1000), Refusal.InvalidRequest),
            (Trade(0), Refusal.InvalidRequest),
            (Trade(10).Merge(new { finishCoordinateX = Rival.X, finishCoordinateY = Rival.Y }), "ServerTargetIsNoAlly"),
            (Trade(300_000), "ServerTooMuchCargo"),
            (Order(MarchType.AttackMonster, field, 1), "ServerNoSuchTarget"),
            (Order(MarchType.Attack, Ally, 1), "ServerTargetIsAlly"),
            (Order(MarchType.Reinforce, Rival, 1), "ServerTargetIsNoAlly"),
        ];
        // Each case names its expected refusal, so an order turned down for the wrong reason fails
        // too.
        Assert.All(cases, bad => Assert.Equal(bad.Refusal, _game.Refused(Start, bad.Order)));
        Assert.Equal(troops, AtHome());

        // Fills the march slots with one soldier each, so the next order fails for want of a slot
        // and not of troops.
        for (var slot = 0; slot < _game.With(player => player.MarchSlots()); slot++)
            _game.Ask(Start, Order(MarchType.Gather, field, 1));
        Assert.Equal("MaxMarchCapacityReachedDescription", _game.Refused(Start, Order(MarchType.Gather, field, 1)));
        // The march exists but belongs to the player, so another lord may not call it home.
        Assert.Throws<Refusal>(() =>
            _game.Lord("Aldric").Asks("city.cityHandler.goHome", new { gatheringId = Marches[0].Id })
        );
    }

    /// <summary>
    /// The count goes into the JSON as it is, so 0 and negative numbers reach the server and can be
    /// tested.
    /// </summary>
    private static JsonObject Order(MarchType type, Tile target, int infantry, bool withLord = false) =>
        new JsonObject().Merge(
            new
            {
                type,
                finishCoordinateX = target.X,
                finishCoordinateY = target.Y,
                troops = JsonNode.Parse($$"""{"1": {"1": {{infantry}} } }"""),
                useHero = withLord ? "1" : null,
            }
        );

    /// <summary>
    /// Goes to the ally without troops. Key 2 is wood, as the delivery test confirms against the
    /// ally's stock.
    /// </summary>
    private JsonObject Trade(int wood) =>
        Order(MarchType.Trade, Ally, 0).Merge(new { resources = new Dictionary<int, int> { [2] = wood } });

    private void SendAldric(MarchType type, Tile target, int infantry) =>
        _game
            .Lord("Aldric")
            .With(lord =>
            {
                // Replaces Aldric's whole army with 9000 infantry, so there are enough to detach
                // whatever the seed gave him.
                lord.Get<Army>().Home.Clear();
                lord.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Infantry), 9000);
                lord.SendMarch(type, target, lord.Detach(count: infantry));
                // Hastens each of his marches, which lets him arrive before an army of the
                // player's that left earlier.
                lord.World.Open(lord.World.MarchesOf(lord.Id)).ForEach(army => army.Hasten(share: 0.99));
            });

    /// <summary>
    /// Troops in the castle only; those on the march and in hospital are not included.
    /// </summary>
    private long AtHome() => _game.With(player => player.Get<Army>().Home.Total);

    private long Stock(ResourceType type) => _game.With(player => player.Wallet.Amount(type));

    private void Give(int item) =>
        _game.With(player => player.Get<Inventory>().Give(new Dictionary<int, int> { [item] = 1 }));

    /// <summary>
    /// The latest report of that type. Last throws if there is none, which fails the test at this
    /// point.
    /// </summary>
    private JsonNode LastReport(string type) =>
        _game.With(player => player.PeekAll<Report>().Last(report => report.Type == type).Details);
}
