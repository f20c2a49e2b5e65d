/*
 * Checks the calendar of events, the scoring and prizes of players and alliances, the war with the
 * neighbouring kingdom, the token fair and the leaderboards. Each test starts a Midgame world on a
 * temporary folder and moves its clock to the event it needs, either by a fixed time or with
 * AwaitStartOf. Deeds are then scored directly, raised as game events or done by a real march, and
 * the outcome is read from pushes, reports and a fresh Contest. Reopen stands for time spent with
 * the game closed, whereas Wait lets it pass with the game running.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;
using Zund.LocalServer.Events;
using Zund.LocalServer.Items;
using Zund.LocalServer.Map;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Tests;

public sealed class EventTests : IDisposable
{
    private const string Trade = "city.eventHandler.collectShopItems";
    private const string Board = "city.leaderboardHandler.getLeaderboard";
    private const int CommonToken = 670;
    private const int RareToken = 671;

    private readonly string _folder = Directory.CreateTempSubdirectory("zund-").FullName;
    private readonly TestGame _game;

    public EventTests() => _game = new TestGame(Seed.Midgame, WorldSize.Few, _folder);

    private DateTimeOffset Now => _game.Clock.GetUtcNow();

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_solo_and_a_royale_event_always_run_and_the_others_come_each_week()
    {
        // Four weeks are sampled hour by hour, 672 samples in chunks of 168. At each hour the solo
        // and royale events together must number two, and within each chunk every kind of event
        // must turn up at least once.
        foreach (var week in Enumerable.Range(0, 4 * 7 * 24).Select(hour => Now.AddHours(hour)).Chunk(7 * 24))
        {
            var kinds = week.Select(hour => Calendar.Running(hour).Select(scored => scored.Kind).ToList()).ToList();
            Assert.All(
                kinds,
                running => Assert.Equal(2, running.Count(kind => kind is EventKind.Solo or EventKind.Royale))
            );
            Assert.Equal(Enum.GetValues<EventKind>(), kinds.SelectMany(running => running).Distinct().Order());
        }
    }

    [Fact]
    public void Each_threshold_pays_once_and_the_rank_is_paid_while_the_game_is_closed()
    {
        _game.With(player => player.Score("trainTier", 100_000, level: 2));
        _game.With(player => player.Score("trainTier", 1, level: 1));
        // The total fits 8 points for each unit at level 2 and 2 at level 1: 100,000 x 8 + 1 x 2 =
        // 800,002.
        Assert.Equal(800_002, (long)_game.LastPush("onRefreshEvent")["points"]!);
        // Prizes for a threshold carry no rank, so three nulls mean three thresholds. The score is
        // raised twice, yet each of them has paid once.
        Assert.Equal([null, null, null], Reports("eventPrize").Select(details => (int?)details["rank"]));

        _game.Reopen(TimeSpan.FromDays(1));

        Assert.Equal(1, (int)Reports("eventPrize")[^1]["rank"]!);
        Assert.Equal(1, Count(64));
        var history = _game.Ask("city.cityHandler.getEventsHistory")["events"]!.AsArray();
        Assert.Equal(("train", "Rowena"), ((string?)history[0]!["type"], (string?)history[0]!["winners"]![0]!["name"]));
        // The fourth report is the prize for the rank, added to the three for the thresholds when
        // the event ended during the day away.
        Assert.Equal((3, 4), (history.Count, Reports("eventPrize").Count));
    }

    [Fact]
    public void What_the_lords_scored_in_an_event_stays_the_same_however_late_it_is_settled()
    {
        var scored = Calendar.Running(Now).First();
        _game.Wait(scored.FinishAt - Now);
        // Ranked at the very finish and again sixty days later. Ranked builds a new Contest each
        // time, so the scores have to come out the same from the world's state and not from a kept
        // result.
        var ranked = Ranked();
        _game.Wait(TimeSpan.FromDays(60));
        Assert.Equal(ranked, Ranked());

        List<(int, long)> Ranked() => _game.With(player => new Contest(player.World, scored).RankPlayers());
    }

    [Fact]
    public void An_event_that_begins_after_the_log_in_is_announced_at_midnight()
    {
        // The player stays logged in past midnight, so the new event can reach him by push alone,
        // with 0 points. The castle that is finished next must already score in it, and a later
        // log-in must show those points too.
        _game.Wait(TimeSpan.FromDays(1));
        _game.With(player => player.Raise(new BuildingFinished(BuildingType.Castle, 3)));
        Assert.Equal(0, (long)_game.LastPush("onNewDay")["event"]!["points"]!);
        Assert.True((long)_game.LastPush("onRefreshEvent")["points"]! > 0);

        _game.LogInAgain();

        Assert.True((long)_game.Client.State["event"]!["points"]! > 0);
    }

    [Fact]
    public void Allies_score_as_time_passes_and_only_a_member_who_has_scored_shares_their_prizes()
    {
        _game.Wait(TimeSpan.FromDays(3.4));
        Assert.True((long)_game.LastPush("onRefreshAllianceEventPoints")["points"]! > 0);
        // Points made by allies alone earn this player nothing, as he has not scored yet.
        Assert.Empty(Reports("allianceEventPrize"));

        var rule = Calendar.Announced(EventKind.Alliance, Now)!.Rules[0];
        // Taking deed and level from the event's first rule keeps the score valid whichever
        // alliance event the calendar has on. Ten million is enough to pass all its thresholds.
        _game.With(player => player.Score(rule.Deed, 10_000_000, rule.From));

        var members = _game.Ask("city.allianceHandler.eventMembers")["members"]!.AsArray();
        Assert.Equal("Rowena", (string?)members[0]!["name"]);
        // The alliance's pushed total must equal the sum over its members, the player's own points
        // included.
        Assert.Equal(
            members.Sum(m => (long)m!["points"]!),
            (long)_game.LastPush("onRefreshAllianceEventPoints")["points"]!
        );
        _game.Wait(TimeSpan.FromDays(1));
        // Three thresholds without a rank, then first place once the event is over.
        Assert.Equal([null, null, null, 1], Reports("allianceEventPrize").Select(details => (int?)details["rank"]));
    }

    [Fact]
    public void What_a_member_reaches_is_paid_to_the_others_at_once()
    {
        _game.Wait(TimeSpan.FromDays(3.4));
        var rule = Calendar.Announced(EventKind.Alliance, Now)!.Rules[0];
        var ally = _game.With(player => player.World.CreatePlayer(Seed.Midgame).Id);
        // A single point makes the ally one who has scored, and so entitles him to a share.
        _game.With(player => player.World.GetPlayer(ally).Score(rule.Deed, 1, rule.From));

        _game.With(player => player.Score(rule.Deed, 10_000_000, rule.From));

        // No time passes between the player's score and this look at the ally's reports, so the
        // prize must be paid in the course of scoring.
        var reports = _game.With(player => player.World.GetPlayer(ally).PeekAll<Report>());
        Assert.Contains(reports, report => report.Type == "allianceEventPrize");
    }

    [Fact]
    public void Prizes_that_allies_reached_while_a_member_was_away_greet_him_on_his_return()
    {
        _game.Wait(TimeSpan.FromHours(14));
        var rule = Calendar.Announced(EventKind.Alliance, Now)!.Rules[0];
        // The one point earns a share but reaches no threshold, as the empty list confirms. What
        // arrives after the two days away is therefore the work of allies.
        _game.With(player => player.Score(rule.Deed, 1, rule.From));
        Assert.Empty(Reports("allianceEventPrize"));

        _game.Reopen(TimeSpan.FromDays(2));
        _game.Wait(TimeSpan.FromSeconds(10));

        Assert.NotEmpty(Reports("allianceEventPrize"));
    }

    [Fact]
    public void A_member_is_told_of_the_next_alliance_event_and_of_a_new_alliances()
    {
        _game.Wait(TimeSpan.FromDays(7));
        Assert.Equal(1, Announcements());
        // The id has to be read before Leave, after which the player has no alliance to ask.
        var alliance = _game.With(player => player.PeekAlliance()!.Id);
        _game.With(player => player.Leave());
        _game.With(player => player.Join(player.World.Find<Alliance>(alliance)!));
        _game.Wait(TimeSpan.FromHours(1));
        // The count stays at one: on joining, the event comes with onRefreshEvents and not as a
        // second announcement.
        Assert.Equal(1, Announcements());
        Assert.NotNull(_game.LastPush("onRefreshEvents")["allianceEvent"]);

        int Announcements() => _game.Client.Received.Count(message => message.Route == "onRefreshAllianceEvent");
    }

    [Theory]
    [InlineData("gatherResources", MarchType.Gather, SiteKind.Field)]
    [InlineData("defeatMonsters", MarchType.AttackMonster, SiteKind.Monster)]
    [InlineData("killTroops", MarchType.Attack, SiteKind.Castle)]
    public void A_march_scores_in_the_event_for_its_errand(string activity, MarchType errand, SiteKind target)
    {
        // The tuple is filled from left to right, so the clock has reached the event before the
        // rival's castle is looked up.
        var (scored, rival) = (AwaitStartOf(activity), _game.Lord("Aldric").Summary.Castle);

        _game.With(player =>
        {
            var sites = player.World.Land.Near(player.Profile.Castle, 20);
            var tile = target == SiteKind.Castle ? rival : sites.First(site => site.Kind == target).Tile;
            player.SendMarch(errand, tile, player.Detach());
        });
        // Three hours are meant for the march to arrive and do its errand; the points are then
        // worked out anew for the event found above.
        _game.Wait(TimeSpan.FromHours(3));

        Assert.True(_game.With(player => new Contest(player.World, scored).PointsOf(player.Id)) > 0);
    }

    [Fact]
    public void A_kill_event_opens_the_border_and_its_end_brings_the_castle_home()
    {
        // The same request is refused in peace and accepted in war, so the border makes the
        // difference and not the item or the tile.
        var teleport = TeleportAbroad(_game, 502);
        Assert.Equal("ServerOtherKingdom", _game.Refused("city.cityHandler.useItem", teleport));
        var war = AwaitStartOf("killTroops");
        WageWar(_game, teleport, war);

        // A settler's teleport leads there in peace too, and then for good.
        using var newcomer = new TestGame();
        // The start found in the first game serves the second as well, because the calendar goes
        // by the time alone.
        newcomer.Wait(war.StartAt - newcomer.Clock.GetUtcNow());
        WageWar(newcomer, TeleportAbroad(newcomer, 501), war);

        static object TeleportAbroad(TestGame game, int item)
        {
            game.With(player => player.Get<Inventory>().Give(item));
            var abroad = game.With(player => player.World.Land.PlaceForNewcomer(Kingdom.Neighbour));
            return new
            {
                id = item,
                amount = 1,
                destination = new { abroad.X, abroad.Y },
            };
        }

        // Uses the teleport during the war, then moves to its finish. By then the castle must be
        // home again and the pass that let it abroad must be gone.
        static void WageWar(TestGame game, object teleport, ScoredEvent war)
        {
            game.Ask("city.cityHandler.useItem", teleport);
            Assert.Equal(Kingdom.Neighbour.Id, game.With(player => player.Profile.KingdomId));
            game.Wait(war.FinishAt - game.Clock.GetUtcNow());
            Assert.Equal(
                (Kingdom.Home.Id, null),
                game.With(player => (player.Profile.KingdomId, player.Find<KingdomPass>()))
            );
        }
    }

    [Fact]
    public void Tokens_are_found_and_traded_only_while_the_fair_is_open_and_the_rest_are_exchanged()
    {
        var eventId = Fair.At(Now).Id;
        // The seed's tokens are spent first, so that the zero below proves that gathering finds
        // none while the fair is closed.
        _game.With(player => player.Get<Inventory>().Spend(CommonToken, player.Get<Inventory>().Count(CommonToken)));
        Gather(times: 10);
        Assert.Equal((0, "ServerFairIsClosed"), (Count(CommonToken), _game.Refused(Trade, new { eventId, id = 1 })));
        _game.Wait(TimeSpan.FromDays(1));
        Assert.Equal("ServerNotEnoughItems", _game.Refused(Trade, new { eventId, id = 8 }));
        var rare = Count(RareToken);
        // A thousand gatherings of 100 come to 100,000, the same as the one large gathering in the
        // other game. Both must yield 50 common and 2 rare tokens, so finds follow the total
        // amount and not the number of gatherings or the way it is split.
        Gather(times: 1000, amount: 100);
        Assert.NotEmpty(Reports("shopEventRewards"));
        using (var other = new TestGame(Seed.Midgame))
        {
            other.Wait(TimeSpan.FromDays(1));
            int[] tokens = [CommonToken, RareToken];
            int[] Owned() => other.With(player => Array.ConvertAll(tokens, player.Get<Inventory>().Count));
            var before = Owned();
            other.With(player => Gather(player, times: 1, amount: 100_000));
            Assert.Equal([50, 2], Owned().Zip(before, (now, then) => now - then));
            Assert.Equal([50, 2 + rare], tokens.Select(Count));
        }
        // Now the tokens suffice for offer 8, and they leave enough that the second attempt fails
        // for being sold out and not for want of tokens.
        _game.With(player => player.Get<Inventory>().Give(new Dictionary<int, int> { [CommonToken] = 500, [671] = 9 }));

        _game.Ask(Trade, new { eventId, id = 8 });

        Assert.Equal("ServerSoldOut", _game.Refused(Trade, new { eventId, id = 8 }));
        _game.Refused(Trade, new { eventId, id = 21 });
        _game.Refused(Trade, new { eventId = eventId - 1, id = 1 });
        // The remaining tokens are exchanged one for one into item 11 when the fair is over: the
        // expected stock is what there was plus the tokens left.
        var (left, food) = (Count(CommonToken), Count(11));
        _game.Reopen(TimeSpan.FromDays(30));
        Assert.Equal((0, food + left), (Count(CommonToken), Count(11)));
        Assert.Single(Reports("shopEventExchange"));
    }

    [Fact]
    public void The_eight_boards_are_ranked_and_follow_what_the_player_does()
    {
        // 400 gatherings of the default 500,000 make 200 million, which must lift the player to
        // the top of the gathering board.
        Gather(times: 400);

        var leaders = _game.Ask(Board + "s").AsObject();

        Assert.Equal((8, "Rowena"), (leaders.Count, (string?)leaders["playersByResourcesGathered"]!["name"]));
        foreach (var (type, leader) in leaders)
        {
            // The two routes must agree: each board's rows run from high to low, and the first has
            // the value that the summary gives for its leader.
            var values = _game.Ask(Board, new { type })["rows"]!.AsArray().Select(row => (long)row!["value"]!).ToList();
            Assert.Equal(values.OrderDescending(), values);
            Assert.Equal((long)leader!["value"]!, values[0]);
        }
        _game.Refused(Board, new { type = "playersByLuck" });
    }

    [Fact]
    public void A_player_below_the_first_hundred_gets_his_own_row_as_well()
    {
        using var crowded = new TestGame(Seed.New, WorldSize.Full);
        crowded.With(player => player.Profile.MonstersKilled = 1);

        var rows = crowded.Ask(Board, new { type = "playersByMonstersKilled" })["rows"]!.AsArray();

        // With a single kill the player ranks below the first hundred of a full world, so his own
        // row, id 1, follows as the 101st.
        Assert.Equal((101, 1), (rows.Count, (int)rows[^1]!["id"]!));
    }

    /// <summary>
    /// Looks at the running events once a day, from tomorrow up to four weeks ahead, and moves the
    /// clock to the start of the first with this activity. First throws if there is none.
    /// </summary>
    private ScoredEvent AwaitStartOf(string activity)
    {
        var next = Enumerable
            .Range(1, 28)
            .SelectMany(day => Calendar.Running(Now.AddDays(day)))
            .First(scored => scored.Activity == activity);
        _game.Wait(next.StartAt - Now);
        return next;
    }

    private int Count(int item) => _game.With(player => player.Get<Inventory>().Count(item));

    /// <summary>
    /// Keeps the order of PeekAll; callers rely on the latest report being last.
    /// </summary>
    private List<JsonNode> Reports(string type) =>
        _game.With(player => player.PeekAll<Report>().Where(r => r.Type == type).Select(r => r.Details).ToList());

    private void Gather(int times, int amount = 500_000) => _game.With(player => Gather(player, times, amount));

    /// <summary>
    /// Raises the event without a real march. March is null, so this holds only while nothing that
    /// listens to FieldGathered needs it. The field is of level 1, yields food and lies on the
    /// castle's own tile.
    /// </summary>
    private static void Gather(Player player, int times, int amount)
    {
        var field = new Site(player.Profile.Castle, SiteKind.Field, Level: 1, (int)ResourceType.Food);
        for (var i = 0; i < times; i++)
            player.Raise(new FieldGathered(March: null!, field, amount));
    }
}
