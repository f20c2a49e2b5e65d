/*
 * Plays the arena match through the requests a client sends and checks what it gives, refuses and
 * leaves untouched in the kingdom. Every test gets its own TestGame over a temporary folder, with
 * one ticket added to the Midgame seed's stock. Enter uses a ticket with 3000 infantry and lets
 * eleven seconds pass, after which the castle must stand in the arena; tests of the queue send the
 * same request themselves and stop sooner. Time moves only on the game's clock, through Wait, Pass
 * and Reopen. Match, Castle, Tickets and Homeland read the current state at each use, so a value
 * needed for comparison has to be kept before the step that changes it.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Events;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Tests;

public sealed class ArenaTests : IDisposable
{
    private const string UseItem = "city.cityHandler.useItem";
    private const string StartMarch = "city.cityHandler.startMarch";
    private const int Ticket = 540;

    private readonly string _folder = Directory.CreateTempSubdirectory("zund-").FullName;
    private readonly TestGame _game;

    public ArenaTests()
    {
        _game = new TestGame(Seed.Midgame, WorldSize.Few, _folder);
        _game.With(player => player.Get<Inventory>().Give(Ticket));
    }

    /// <summary>
    /// Single throws unless exactly one match exists, so this can be read only between the start of
    /// a match and its end.
    /// </summary>
    private Match Match => _game.With(player => player.World.PeekAll<Match>().Single());
    private Tile Castle => _game.With(player => player.Profile.Castle);
    private int Tickets => _game.With(player => player.Get<Inventory>().Count(Ticket));

    /// <summary>All that a match must leave as it was.</summary>
    private string Homeland =>
        _game.With(player =>
            Wire.ToJson(
                    new
                    {
                        army = player.Get<Army>(),
                        player.Get<Hero>().Xp,
                        player.Get<Hero>().Status,
                        castles = player.World.Summaries.Select(lord => new
                        {
                            lord.Castle,
                            lord.TroopsKilled,
                            lord.Power,
                        }),
                        arenaItems = player
                            .Get<Inventory>()
                            .Counts.Where(item => ItemCatalogue.Get(item.Key).ArenaItem),
                        loot = player.World.Keys<Hoard>(),
                        marches = player.World.AllMarches().Count(march => march.Target.IsInArena),
                    }
                )
                .ToJsonString()
        );

    public void Dispose()
    {
        // The game goes first, since it was given the folder that the next line deletes with all
        // its contents.
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Each case misses the allowance of 3000 infantry of tier key 5 in one respect: one man short,
    /// one man over, the wrong outer key, or the wrong troop type.
    /// </summary>
    [Theory]
    [InlineData("""{"5":{"1":2999}}""")]
    [InlineData("""{"5":{"1":3001}}""")]
    [InlineData("""{"4":{"1":3000}}""")]
    [InlineData("""{"5":{"4":3000}}""")]
    public void Only_the_exact_allowance_of_arena_troops_is_admitted(string troops) =>
        _game.Refused(UseItem, new { id = Ticket, troops = JsonNode.Parse(troops) });

    [Fact]
    public void No_match_starts_that_would_end_after_its_event()
    {
        var royale = Calendar.Running(_game.Clock.GetUtcNow()).Single(scored => scored.Kind == EventKind.Royale);
        var latestStart = royale.FinishAt.AddSeconds(-ArenaTable.Instance.Duration);
        // The clock stops exactly one match duration before the royale's finish. A ticket used now
        // would still have to wait in the queue, so its match would run past the finish and is
        // refused. Single also demands that exactly one royale is running at the time.
        _game.Wait(latestStart - _game.Clock.GetUtcNow());
        Assert.Equal("ServerArenaClosed", _game.Refused(UseItem, new { id = Ticket, troops = Infantry(3000) }));
    }

    [Fact]
    public void Leaving_the_queue_gives_the_ticket_back_once()
    {
        var tickets = Tickets;
        _game.Ask(UseItem, new { id = Ticket, troops = Infantry(3000) });
        _game.Ask("city.eventHandler.leaveQueue");
        // The second request must fail, or a ticket could be paid back twice. The twenty seconds
        // that follow are longer than the eleven in which Enter gets its match, so a player still
        // left in the queue would be found in the arena.
        _game.Refused("city.eventHandler.leaveQueue");
        Pass(20);
        Assert.Equal((tickets, false), (Tickets, Castle.IsInArena));
    }

    /// <summary>
    /// The two cases lose the player in different ways: either his link drops while the server's
    /// clock runs on for twenty seconds, or the whole game is closed and opened again seven days
    /// later. Both happen three seconds into the queue, before a match has begun.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_quits_while_he_waits_gets_his_ticket_back_and_no_match(bool serverRunsOn)
    {
        var tickets = Tickets;
        _game.Ask(UseItem, new { id = Ticket, troops = Infantry(3000) });
        Pass(3);
        if (serverRunsOn)
        {
            _game.Client.Link.disconnect();
            Pass(20);
            _game.LogInAgain();
        }
        else
            _game.Reopen(TimeSpan.FromDays(7));
        Pass(20);
        Assert.Equal((tickets, false), (Tickets, Castle.IsInArena));
    }

    [Fact]
    public void Loot_is_won_item_by_item_by_the_arena_troops()
    {
        Enter();
        // The hoard is read before the march, because a field that has been emptied vanishes from
        // the map, as the last assertion shows.
        var (site, items) = _game.With(player =>
        {
            var field = player.World.Land.Near(player.Profile.Castle, 20).First(site => site.Kind == SiteKind.Field);
            return (field, player.World.Peek<Hoard>(field.Tile.Id)!.Items.ToList());
        });
        var before = ArenaItems();
        // Outer key 1 is no part of the arena army, which has only key 5, so even five such men
        // are refused.
        _game.Refused(
            StartMarch,
            Order(MarchType.Gather, site.Tile, new() { [1] = new() { [TroopType.Infantry] = 5 } })
        );
        _game.Ask(StartMarch, Order(MarchType.Gather, site.Tile, Infantry(2000)));
        // The push reports what stays in the castle: 3000 admitted less 2000 sent leaves 1000.
        Assert.Equal(1000, (int)_game.LastPush("onRefreshArenaTroops")["troops"]!["5"]!["1"]!);
        Pass(140);
        // Each entry of the hoard must add one to the stock, so the number of entries equals the
        // rise in the summed counts.
        Assert.Equal(before + items.Count, ArenaItems());
        Assert.Null(_game.With(player => player.World.Land.At(site.Tile)));

        // Sums the counts of items 901 to 919; both bounds are exclusive.
        int ArenaItems() =>
            _game.With(player =>
                player.Get<Inventory>().Counts.Where(item => item.Key is > 900 and < 920).Sum(item => item.Value)
            );
    }

    [Fact]
    public void A_fallen_castle_leaves_ruins_and_no_mark_on_the_kingdom()
    {
        _game.With(player => player.StartBoost(BoostKind.PeaceShield, TimeSpan.FromHours(8)));
        _game.With(player => player.FileReport("gather", new { }));
        // Taken after the boost and the report are set up and before Enter, so that it shows the
        // kingdom without a match. The ticket is not part of it unless the catalogue calls it an
        // arena item.
        var before = Homeland;
        Enter();
        var (victim, place) = _game.With(player =>
        {
            var rival = player
                .World.Land.Near(player.Profile.Castle, 20)
                .Where(site => site.Kind == SiteKind.Castle)
                .ElementAt(1);
            // A castle site carries its lord's id in Type. His garrison is replaced by 500
            // infantry, so the 2400 sent against him decide the fight whatever the seed gave him.
            player.World.GetPlayer(rival.Type).TroopsInCastle().Clear();
            player.World.GetPlayer(rival.Type).TroopsInCastle().Add(Infantry(500));
            return (rival.Type, rival.Tile);
        });
        _game.Ask(StartMarch, Order(MarchType.Attack, place, Infantry(2400)));
        Pass(100);
        Assert.DoesNotContain(victim, Match.Alive);
        Assert.Equal(victim, _game.With(player => player.World.Peek<Hoard>(place.Id)!.FallenId));

        // The match's reports push out none of the kingdom's, and go with it.
        var room = Filing.MostReports - 1;
        _game.With(player => Enumerable.Range(0, room).ToList().ForEach(_ => player.FileReport("attack", new { })));
        // The gather report, the report of the fight and MostReports - 1 filed here make
        // MostReports + 1. That is one above the limit, and still none has been dropped.
        Assert.Equal(1 + 1 + room, _game.With(player => player.Keys<Report>().Count));
        _game.With(player => player.FileReport("trade", new { }));
        _game.Ask("city.eventHandler.leaveArena");
        Pass(1);
        // Up to ten take part. One rival has fallen, so the player who leaves next is ninth, and
        // he has earned no points.
        Assert.Equal((9, 0), Result());
        Assert.Equal(
            ["gather", "trade", "arenaClosed"],
            _game.With(player => player.PeekAll<Report>().Select(report => report.Type))
        );
        Assert.Equal(before, Homeland);
        // The shield was raised for eight hours before the match, and the attack made inside the
        // arena must not have cost it.
        Assert.True(_game.With(player => player.HasBoost(BoostKind.PeaceShield)));
    }

    [Fact]
    public void A_second_ticket_and_a_missing_army_are_refused()
    {
        // Spare tickets make sure that the refusals below come from the state of the player and
        // not from an empty stock.
        _game.With(player => player.Get<Inventory>().Give(Ticket, 2));
        _game.Refused(UseItem, new { id = Ticket });
        // The numbers add up to 3000, since 4000 - 1000 = 3000. Checking the sum alone would let
        // this through; the negative count has to be refused as well.
        _game.Refused(UseItem, new { id = Ticket, troops = JsonNode.Parse("""{"5":{"1":4000,"2":-1000}}""") });
        _game.Ask(UseItem, new { id = Ticket, troops = Infantry(3000) });
        _game.Refused(UseItem, new { id = Ticket, troops = Infantry(3000) });
        Pass(11);
        // The first refusal of a further ticket came in the queue; after eleven seconds the player
        // is in the match, and the rule must hold there too.
        _game.Refused(UseItem, new { id = Ticket, troops = Infantry(3000) });
    }

    [Fact]
    public void No_march_crosses_between_a_match_and_the_kingdom()
    {
        Enter();
        var (seat, alive) = (Castle, Match.Alive);
        // An outsider is a lord who is not among the living of the match, so his castle still
        // stands in the kingdom.
        var outsider = _game.With(player => player.World.Lords.First(lord => !alive.Contains(lord.Id)));

        _game.Refused(StartMarch, Order(MarchType.Attack, outsider.Castle, Infantry(100)));
        // The other direction bypasses the client: SendMarch is called on the outsider himself and
        // must throw. The empty list of his marches afterwards proves that no refused order left
        // one behind.
        foreach (var type in (MarchType[])[MarchType.Attack, MarchType.Scout, MarchType.Reinforce])
            Assert.Throws<Refusal>(() =>
                _game.Lord(outsider.Name).With(lord => lord.SendMarch(type, seat, lord.Detach(count: 10)))
            );
        Assert.Empty(_game.With(player => player.World.MarchesOf(outsider.Id)));
    }

    [Fact]
    public void Traps_guard_a_castle_in_the_arena_too()
    {
        Enter();
        var without = Defense();
        // The level is written straight into the arena lord's skills. Ten levels of skill 15 must
        // add 10 to the defence that Fighters.AtHome works out, where a missing bonus counts as 0.
        _game.With(player => player.Get<ArenaLord>().Skills[15] = 10);
        Assert.Equal(without + 10, Defense());

        float Defense() =>
            _game.With(player => Fighters.AtHome(player).Bonuses.GetValueOrDefault(BonusType.TroopDefense));
    }

    [Fact]
    public void Items_keep_to_their_own_game()
    {
        _game.With(player => player.Get<Inventory>().Give(ArenaTable.Teleport));
        // Before Enter the arena's teleport is refused although the player owns one. Inside, the
        // roles turn: item 132 and the kingdom pass are refused while item 914 works.
        _game.Refused(UseItem, new { id = ArenaTable.Teleport, destination = Centre() });
        Enter();
        _game.Refused(UseItem, new { id = 132 });
        _game.Refused(UseItem, new { id = ArenaTable.Teleport, destination = Centre().Offset(30, 30) });
        var pass = ItemCatalogue.Of("kingdomPassBooster").First().Id;
        _game.With(player => player.Get<Inventory>().Give(new Dictionary<int, int> { [pass] = 1, [914] = 1 }));
        _game.Refused(UseItem, new { id = pass });
        _game.Ask(UseItem, new { id = 914 });
        // The bonus of 25 must appear among the arena's bonuses and, by the next line, not as a
        // boost of the kingdom, where it would outlast the match.
        Assert.Equal(25, _game.With(player => player.ArenaBonuses(withLord: false)[BonusType.MarchSize]));
        Assert.False(_game.With(player => player.HasBoost(BoostKind.Named("marchSize"))));

        static Tile Centre() => Royale.Match.Grounds[0].Centre;
    }

    [Fact]
    public void One_who_flees_the_lava_in_time_wins_a_quiet_match()
    {
        Enter();
        _game.With(player => player.Get<Inventory>().Give(ArenaTable.Teleport, 5));
        // Each turn jumps to the first free tile of the next ground and then lets one stage pass.
        // Moving before the wait is what saves the castle, since the ground shrinks during it. The
        // last zone has no successor to flee to and is left out; the wait after the loop covers
        // it.
        foreach (var _ in ArenaTable.Instance.Zones.SkipLast(1))
        {
            var next = Match.Next;
            var destination = _game.With(player => next.Ground().First(player.World.Land.IsFree));
            _game.Ask(UseItem, new { id = ArenaTable.Teleport, destination });
            _game.Wait(TimeSpan.FromSeconds(ArenaTable.Instance.StageSeconds));
            // The match may end before the zones run out, and then there is no next ground to ask
            // for.
            if (!Castle.IsInArena)
                break;
        }
        _game.Wait(TimeSpan.FromSeconds(ArenaTable.Instance.StageSeconds));
        Assert.True(Result() is (1, > 640));
    }

    [Fact]
    public void A_match_with_lively_rivals_runs_to_its_end()
    {
        Enter();
        _game.Server.LordsAct = true;
        var fought = false;
        // The loop has no limit of its own and relies on the match coming to an end. Fights are
        // looked for every five seconds while it runs, because afterwards there may be none left
        // to find.
        while (_game.With(player => player.World.IsInMatch(player.Id)))
        {
            fought |= _game.With(player => player.World.PeekAll<Fight>().Count > 0);
            _game.Wait(TimeSpan.FromSeconds(5));
        }
        Assert.True(fought);
        Assert.DoesNotContain(_game.With(player => player.World.Summaries.ToList()), lord => lord.Castle.IsInArena);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void Only_in_the_last_stages_do_the_weak_dare_to_attack_the_strongest(int stage, bool dare)
    {
        Enter();
        // The stage is set by hand and its timer put off by an hour, so the arena cannot shrink
        // during the at most 300 seconds watched below. Rivals cut to 500 infantry make the
        // player, with his 3000, the strongest.
        _game.With(player =>
        {
            var match = player.MatchOf();
            match.Stage = stage;
            player.World.Timers.Restart("arenaShrinks", TimeSpan.FromHours(1), id: match.Id);
            foreach (var rival in match.Alive.Where(player.World.IsLord).Select(player.World.GetPlayer))
            {
                rival.TroopsInCastle().Clear();
                rival.TroopsInCastle().Add(Infantry(500));
            }
        });
        _game.Server.LordsAct = true;
        var castle = Castle;
        var isAttacked = false;
        // Sixty turns of five seconds give the rivals 300 seconds to attack. An attack ends the
        // loop early; for stage 2 the full time must pass without one.
        for (var turn = 0; turn < 60 && !isAttacked; turn++)
        {
            _game.Wait(TimeSpan.FromSeconds(5));
            isAttacked = _game.With(player =>
                player.World.AllMarches().Any(march => march.Target == castle && march.Type == MarchType.Attack)
            );
        }
        Assert.Equal(dare, isAttacked);
    }

    [Fact]
    public void A_match_goes_on_while_the_game_is_closed()
    {
        var before = Homeland;
        Enter();
        // Thirty seconds away must leave the match running, and an hour more must finish it. The
        // kingdom is then compared with its state before Enter, and the player's place may be any
        // from 1 to 10.
        _game.Reopen(TimeSpan.FromSeconds(30));
        Assert.True(Castle.IsInArena);
        _game.Reopen(TimeSpan.FromHours(1));
        Assert.Equal(before, Homeland);
        Assert.InRange(Result().Position, 1, 10);
    }

    private static TroopSet Infantry(long count) => new() { [5] = new() { [TroopType.Infantry] = count } };

    /// <summary>
    /// The hero goes with every march built here, so a match could touch the Xp and Status that
    /// Homeland compares.
    /// </summary>
    private static object Order(MarchType type, Tile target, TroopSet troops) =>
        new
        {
            type,
            finishCoordinateX = target.X,
            finishCoordinateY = target.Y,
            troops,
            useHero = true,
        };

    /// <summary>
    /// Single fails unless exactly one closing report exists. The var pattern matches any value and
    /// serves just to name the details, so the default branch is never reached.
    /// </summary>
    private (int Position, int Points) Result() =>
        _game.With(player => player.PeekAll<Report>().Single(report => report.Type == "arenaClosed").Details)
            is var details
            ? ((int)details["position"]!, (int)details["points"]!)
            : default;

    private void Enter()
    {
        _game.Ask(UseItem, new { id = Ticket, troops = Infantry(3000) });
        Pass(11);
        Assert.True(Castle.IsInArena);
    }

    /// <summary>
    /// Moves the clock in steps of one second, so that what falls due on the way is handled at its
    /// own second and not after one long jump.
    /// </summary>
    private void Pass(int seconds)
    {
        for (var i = 0; i < seconds; i++)
            _game.Wait(TimeSpan.FromSeconds(1));
    }
}
