/*
 * Checks rallies, raids and reinforcements among the castles of a midgame world. The test
 * framework builds the class anew for each test case, so the shared _game starts fresh and Dispose
 * ends it. Call builds a request for a rally with a five-minute muster, Join one for a march to
 * the caller's castle, and the lord handles let other castles act. Waits of 301 seconds step just
 * past the muster, after which the tests look at the last push, the marches and rallies in the
 * world, or the filed reports.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Tests;

public sealed class RallyTests : IDisposable
{
    private const string StartRally = "city.cityHandler.startRally";
    private const string StartMarch = "city.cityHandler.startMarch";

    private readonly TestGame _game = new(Seed.Midgame);

    private LordHandle Aldric => _game.Lord("Aldric");
    private LordHandle Brenna => _game.Lord("Brenna");
    private List<Rally> Rallies => _game.With(player => player.World.PeekAll<Rally>());
    private List<March> Marches => _game.With(player => player.World.AllMarches());
    /// <summary>
    /// Goes by the presence of the field and not its value. It also holds for a rally that fought
    /// and came home, and for a player who merely dropped out of one that goes on.
    /// </summary>
    private bool WasEnded => _game.LastPush("onRefreshRally")["cancelled"] is not null;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_rally_fights_as_one_and_everybody_comes_home()
    {
        Aldric.With(lord => lord.Wallet.Add(ResourceType.Wood, 5_000_000));
        // The wounded are included, so only deaths can lower these sums.
        var (mine, hers) = (_game.With(Soldiers), Brenna.With(Soldiers));
        _game.Ask(StartRally, Call(Aldric, 500));
        Brenna.JoinsRally();
        Assert.NotNull(_game.LastPush("onRefreshRallyMember")["member"]!["march"]);

        // The muster lasts 5 x 60 = 300 seconds, so this is one second past its end.
        _game.Wait(TimeSpan.FromSeconds(301));
        Assert.Equal(255, (int)_game.LastPush("onRefreshRally")["waitingFor"]!);
        _game.Wait(TimeSpan.FromMinutes(15));

        var attackers = LastReport("rally")["attacker"]!;
        Assert.Equal(2, attackers["members"]!.AsArray().Count);
        // Marching troops are not in Soldiers, so the sums can match only when both members are
        // home again, hence the long wait above.
        Assert.Equal(
            mine + hers - (long)attackers["troopsKilledAmount"]!,
            _game.With(Soldiers) + Brenna.With(Soldiers)
        );
        Assert.True(WasEnded);
        Assert.Empty(Marches);
        Assert.Empty(Rallies);
    }

    [Fact]
    public void A_rally_waits_for_a_latecomer_and_takes_no_more()
    {
        Brenna.Rallies(Aldric);
        _game.Wait(TimeSpan.FromSeconds(298));
        _game.Ask(StartMarch, Join(Brenna, 10));
        // 298 + 3 = 301 seconds: the muster is over, but the player's ten are still on the road
        // and hold the rally back.
        _game.Wait(TimeSpan.FromSeconds(3));

        Assert.False(Rallies[0].HasSetOut);
        // The rally is still at home, yet its time is up and nobody new may join.
        Assert.Throws<Refusal>(() => _game.Lord("Corwin").JoinsRally(Brenna));
        // Waits for exactly the rest of the join's way, so it is the arrival that lets the rally
        // set out.
        _game.Wait(Marches.Single(march => march.Type == MarchType.RallyJoin).Leg.EndsAt - _game.Clock.GetUtcNow());
        Assert.True(Rallies[0].HasSetOut);
    }

    [Fact]
    public void A_rally_takes_longer_to_one_who_hinders_it()
    {
        // The research belongs to the target, not to those who march.
        Aldric.With(lord => lord.Get<Town>().Researches[ResearchType.RallyMarchSpeedDebuff2] = 5);
        Brenna.Rallies(Aldric);
        _game.Wait(TimeSpan.FromSeconds(301));

        var (leg, speed) = _game.With(player =>
        {
            var head = player.World.Open(player.World.AllMarches().Single(march => march.Type == MarchType.Rally));
            return (head.March.Leg, head.Speed);
        });
        // The speed leaves the hindrance out, so the leg must last a tenth longer than distance
        // over speed. A way of 100 at speed 2 would take 50 seconds, and 55 with the hindrance.
        // One second of difference is allowed.
        Assert.Equal(leg.From.DistanceTo(leg.To) / speed * 1.1, leg.Seconds, 1.0);
    }

    /// <summary>
    /// The first two fall within the 300 seconds of muster, the third after its end.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(200)]
    [InlineData(302)]
    public void A_cancelled_rally_sends_all_home(int seconds)
    {
        var troops = _game.With(Soldiers) + Brenna.With(Soldiers);
        _game.Ask(StartRally, Call(Aldric, 500));
        Brenna.JoinsRally();
        _game.Wait(TimeSpan.FromSeconds(seconds));

        _game.Ask("city.cityHandler.cancelRally");
        Assert.True(WasEnded);
        _game.Wait(TimeSpan.FromMinutes(10));

        Assert.Equal(troops, _game.With(Soldiers) + Brenna.With(Soldiers));
        // The rally is gone by now, so there is nothing left to cancel a second time.
        Assert.Equal("ServerNoSuchRally", _game.Refused("city.cityHandler.cancelRally"));
    }

    [Fact]
    public void Whoever_leaves_the_alliance_leaves_its_rally()
    {
        Brenna.Rallies(Aldric);
        _game.Ask(StartMarch, Join(Brenna, 10));
        _game.Wait(TimeSpan.FromMinutes(3));

        // Sets the membership directly, without calling Leave, so the rally has to notice the
        // change by itself as time moves on.
        _game.With(player => player.Get<Membership>().AllianceId = 0);
        _game.Wait(TimeSpan.FromSeconds(1));

        Assert.True(WasEnded);
        // Brenna's rally goes on with her own march alone; it ended only for the player who left.
        Assert.Single(Rallies[0].MarchIds);
    }

    /// <summary>
    /// The three cases share one game and run in turn. Each must clear its rally away before the
    /// next begins, and each reads its reason from the latest push, so the order of the steps
    /// matters.
    /// </summary>
    [Fact]
    public void A_rally_ends_when_its_target_has_fled_or_raised_a_shield_or_become_an_ally()
    {
        _game.Ask(StartRally, Call(Aldric, 10));
        // Moves the castle to the first free tile near by, so the rally's target tile is empty
        // while the muster still runs.
        Aldric.With(lord => CastleDefenceArea.Move(lord, lord.Profile.Castle.Around(9).First(lord.World.Land.IsFree)));
        _game.Wait(TimeSpan.FromSeconds(1));
        Assert.Empty(Rallies);
        Assert.Equal("ServerNoSuchTarget", (string)_game.LastPush("onMarchTurnedBack")["reason"]!);

        _game.Ask(StartRally, Call(Aldric, 10));
        Aldric.With(lord => lord.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(1)));
        _game.Wait(TimeSpan.FromMinutes(5));
        Assert.Empty(Marches);
        Assert.Equal("ServerTargetIsShielded", (string)_game.LastPush("onMarchTurnedBack")["reason"]!);

        Brenna.Rallies(_game.Lord("Morgause"));
        // The player joins Brenna's rally so that he too is turned back and receives the reason.
        _game.Ask(StartMarch, Join(Brenna, 10));
        _game
            .Lord("Morgause")
            .With(lord =>
            {
                lord.Leave();
                lord.Join(lord.World.Find<Alliance>(Brenna.Summary.AllianceId)!);
            });
        _game.Wait(TimeSpan.FromSeconds(1));
        Assert.Empty(Rallies);
        Assert.Equal("ServerTargetIsAlly", (string)_game.LastPush("onMarchTurnedBack")["reason"]!);
    }

    [Fact]
    public void Defenders_see_their_own_reinforcements_and_not_the_enemy()
    {
        _game.Lord("Morgause").Rallies(Brenna);
        var rally = _game.Ask("city.cityHandler.initGame")["player"]!["defensiveRallies"]![0]!;
        // The player shares Brenna's alliance and so sees a rally against her, but the list of
        // attackers comes empty.
        Assert.Equal((Brenna.Id, 0), ((int)rally["target"]!["id"]!, rally["members"]!.AsArray().Count));

        // The later Merge replaces the RallyJoin type set by Join, turning the request into a
        // reinforcement of the same castle.
        _game.Ask(StartMarch, Join(Brenna, 70).Merge(new { type = MarchType.Reinforce }));

        Assert.Equal(70, (int)_game.LastPush("onRefreshRally")["troopsRallied"]!);
    }

    [Fact]
    public void Walls_guard_the_guests_of_a_castle_too()
    {
        _game.Ask(StartMarch, Join(Brenna, 70).Merge(new { type = MarchType.Reinforce }));
        // The guests must have arrived before Aldric sets out, or they would not be among the
        // defenders.
        _game.Wait(TimeSpan.FromMinutes(20));
        var castle = Brenna.With(lord => lord.Profile.Castle);
        Aldric.With(lord => lord.SendMarch(MarchType.Attack, castle, lord.Detach(count: 500)));
        // Stops at the moment the attack arrives, when the world holds the one Fight to look into.
        _game.Wait(Marches.Single(march => march.Type == MarchType.Attack).Leg.EndsAt - _game.Clock.GetUtcNow());

        // The host comes first among the defenders, so index 1 is the player's reinforcement.
        var guest = _game.With(player => player.World.PeekAll<Fight>().Single().Result.Defender.Members[1].Fighter);
        var walls = Brenna.With(lord => lord.Get<Town>().LevelOf(BuildingType.Walls));
        // Without walls the next check would pass even if guests got nothing from them.
        Assert.True(walls > 0);
        // One point of defence is expected per level of the host's walls, on top of the guest's
        // own bonus: with 30 of his own and walls of level 12 he would have 42.
        Assert.Equal(
            _game.With(player => Fighters.Of(player, [], leader: null).Bonuses[BonusType.TroopDefense]) + walls,
            guest.Bonuses[BonusType.TroopDefense]
        );
    }

    /// <summary>
    /// The order of the steps counts, as each refusal depends on which rallies exist by then.
    /// Brenna's castle is refused for joining while she has no rally, and Morgause gets one first
    /// so that only the missing alliance stands in the way.
    /// </summary>
    [Fact]
    public void A_bad_call_or_join_is_refused()
    {
        Assert.Equal(Refusal.InvalidRequest, _game.Refused(StartRally, Call(Aldric, 10).Merge(new { minutes = 0 })));
        Assert.Equal("ServerTargetIsAlly", _game.Refused(StartRally, Call(Brenna, 10)));
        Assert.Equal("ServerNoSuchRally", _game.Refused(StartMarch, Join(Brenna, 10)));
        _game.Lord("Morgause").Rallies(Brenna);
        Assert.Equal("ServerTargetIsNoAlly", _game.Refused(StartMarch, Join(_game.Lord("Morgause"), 10)));

        Brenna.Rallies(Aldric);
        _game.Ask(StartMarch, Join(Brenna, 10));
        Assert.Equal(Reinforcing.AlreadyThere, _game.Refused(StartMarch, Join(Brenna, 10)));
        // The player already takes part in Brenna's rally against Aldric, so he may not call his
        // own against the same target, while Morgause is still open to him.
        Assert.Equal("OneRallyPerPlayerPerAllianceMessage", _game.Refused(StartRally, Call(Aldric, 10)));
        _game.Ask(StartRally, Call(_game.Lord("Morgause"), 10));
        // The same request now gets another answer: having a rally of his own is reported ahead of
        // the clash over the target.
        Assert.Equal("ServerRallyCalledAlready", _game.Refused(StartRally, Call(Aldric, 10)));
    }

    /// <summary>
    /// The two levels lie on either side of the limit: a lord without an alliance is spared at 14
    /// and can be rallied against at 15.
    /// </summary>
    [Theory]
    [InlineData(14)]
    [InlineData(15)]
    public void A_small_lord_who_stands_alone_is_spared(int level)
    {
        _game.With(player =>
        {
            player.Leave();
            player.Get<Town>().Buildings[0] = player.Get<Town>().Buildings[0] with { Level = level };
        });
        // Calls the lord's method directly instead of sending a request, so the refusal arrives as
        // an exception that Assert.Throws can catch.
        void Rally() =>
            Aldric.With(lord => lord.CallRally(_game.With(player => player.Profile.Castle), lord.Detach(100)));
        if (level < 15)
            Assert.Equal("RallyTargetNoAllianceMessage", Assert.Throws<Refusal>(Rally).Message);
        else
            Rally();
    }

    [Fact]
    public void A_lord_scouts_and_then_raids_once_with_a_force_that_can_be_beaten()
    {
        Aldric.Does("raid");
        Assert.Equal(MarchType.Scout, Assert.Single(Marches).Type);
        // The short wait is for the scout, the long one for the attack or rally that follows its
        // news.
        _game.Wait(TimeSpan.FromSeconds(76));
        _game.Wait(TimeSpan.FromMinutes(20));

        var report = _game.With(player =>
            player.PeekAll<Report>().Last(report => report.Type is "attack" or "rally").Details
        );
        Assert.Equal("defender", (string)report["winner"]!);
        // With the first raid over, a second order to the same lord must send nobody, not even a
        // scout.
        Aldric.Does("raid");
        Assert.Empty(Marches);
    }

    /// <summary>
    /// With 0 the castle stays where it is and only the boost hides it; with 200 it is also moved
    /// far off first.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(200)]
    public void A_lord_whose_scout_sees_nothing_stays_at_home(int tilesAway)
    {
        _game.With(player =>
        {
            var (land, castle) = (player.World.Land, player.Profile.Castle);
            // The tile 200 away may be taken, so the first free one around it is used.
            if (tilesAway > 0)
                land.MoveCastle(player, castle.Offset(tilesAway, 0).Around(9).First(land.IsFree));
            player.StartBoost(BoostKind.AntiScout, TimeSpan.FromHours(1));
        });
        Aldric.Does("raid");
        _game.Wait(TimeSpan.FromSeconds(76));
        _game.Wait(TimeSpan.FromMinutes(40));

        Assert.DoesNotContain(
            _game.With(player => player.PeekAll<Report>()),
            report => report.Type is "attack" or "rally"
        );
    }

    [Fact]
    public void A_raid_costs_a_young_army_little()
    {
        // Hides the method of the same name within this test.
        const int Soldiers = 300;
        _game.With(player =>
        {
            player.Get<Army>().Home.Clear();
            player.Get<Army>().Home.Add(TroopTable.Of(1, TroopType.Infantry), Soldiers);
        });

        _game.Lord("Morgause").Attacks();
        _game.Wait(TimeSpan.FromMinutes(20));

        Assert.Contains(_game.With(player => player.PeekAll<Report>()), report => report.Type == "attack");
        // Of 300 men at least 255 must be at home. The wounded are not in Home, so they count as
        // losses here, unlike in the method Soldiers.
        Assert.InRange(_game.With(player => player.Get<Army>().Home.Total), Soldiers * 0.85, Soldiers);
    }

    [Fact]
    public void Lords_spare_a_newcomer_and_a_shielded_castle()
    {
        using var newcomer = new TestGame();
        newcomer.Lord("Aldric").Does("raid");
        // Not even a scout may be on its way.
        Assert.Empty(newcomer.With(player => player.World.AllMarches()));

        _game.With(player => player.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(1)));
        Aldric.Does("raid");
        Assert.Empty(Marches);
    }

    [Fact]
    public void A_lords_rally_breaks_up_when_its_victim_is_away()
    {
        Aldric.Rallies();
        // The victim goes offline during the muster, and the rally must have dissolved one second
        // after its end.
        _game.Client.Link.disconnect();
        _game.Wait(TimeSpan.FromSeconds(301));

        Assert.Empty(Marches);
    }

    [Fact]
    public void A_lord_can_fall_upon_gatherers()
    {
        // Leaves out gold fields and those of level 1.
        var field = _game.With(player =>
            player
                .World.Land.Near(player.Profile.Castle, 20)
                .First(site => site is { Kind: SiteKind.Field, Level: > 1, Type: not Site.GoldField })
                .Tile
        );
        _game.Ask(
            StartMarch,
            Troops(1500)
                .Merge(
                    new
                    {
                        type = MarchType.Gather,
                        finishCoordinateX = field.X,
                        finishCoordinateY = field.Y,
                    }
                )
        );
        // Waits until the gatherers have reached the field, so that Aldric finds them there.
        _game.Wait(Marches[0].Leg.EndsAt - _game.Clock.GetUtcNow());

        Aldric.AttacksGatherers();
        _game.Wait(TimeSpan.FromMinutes(5));

        Assert.Equal("Gathering", (string)LastReport("attack")["targetType"]!);
    }

    [Fact]
    public void Lords_who_act_by_themselves_gather_and_answer_a_call_although_the_callers_link_breaks()
    {
        // Lets the lords take turns unprompted; the other tests tell them what to do.
        _game.Server.LordsAct = true;
        _game.Ask(StartRally, Call(Aldric, 10));
        _game.Client.Link.disconnect();
        _game.Wait(TimeSpan.FromSeconds(25));
        _game.LogInAgain();
        // 51 steps of 5 seconds make 255, and with the 25 before that 280. This stays under the
        // 300 of the muster, so the rally is still gathering when its members are counted.
        for (var turn = 0; turn < 51; turn++)
            _game.Wait(TimeSpan.FromSeconds(5));

        // The caller's own march is among the ids, so 3 to 5 means that two to four lords
        // answered.
        Assert.InRange(Rallies.Single(rally => rally.OwnerId == 1).MarchIds.Count, 3, 5);
        Assert.Contains(Marches, march => march.Phase == MarchPhase.Gathering);
    }

    /// <summary>
    /// Leaves out troops on the march, so compare it only when those concerned are at home.
    /// </summary>
    private static long Soldiers(Player player) => player.Get<Army>().Home.Total + player.Get<Army>().Wounded.Total;

    private static JsonObject Troops(int infantry) =>
        new() { ["troops"] = JsonNode.Parse($$"""{"1": {"1": {{infantry}} } }""") };

    /// <summary>
    /// startRally reads the target from X and Y, named here after the properties, while startMarch
    /// reads the finishCoordinate fields.
    /// </summary>
    private static JsonObject Call(LordHandle target, int infantry) =>
        Troops(infantry)
            .Merge(
                new
                {
                    minutes = 5,
                    target.Summary.Castle.X,
                    target.Summary.Castle.Y,
                }
            );

    /// <summary>
    /// The march goes to the caller's castle, where the rally gathers, and not to the rally's
    /// target.
    /// </summary>
    private static JsonObject Join(LordHandle caller, int infantry) =>
        Troops(infantry)
            .Merge(
                new
                {
                    type = MarchType.RallyJoin,
                    finishCoordinateX = caller.Summary.Castle.X,
                    finishCoordinateY = caller.Summary.Castle.Y,
                }
            );

    private JsonNode LastReport(string type) =>
        _game.With(player => player.PeekAll<Report>().Last(report => report.Type == type).Details);
}
