using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Tests;

public sealed class LordsTests
{
    private static readonly Ranking ByWaves = new(player => player.Get<WavingArea.Waver>().Waves, p => p.IsLord);

    private sealed class WavingArea : Area
    {
        public sealed record Waver
        {
            public int Waves { get; set; }
        }

        public override void Register(Registry on)
        {
            on.Route("wave", Wave);
            on.Summary(player => player.Get<Waver>() with { });
            on.LordDeed(
                "wave",
                TimeSpan.FromSeconds(5),
                Lords.Allies,
                (lord, human) => lord.Ask("wave", new { to = human.Id })
            );
            on.LordDeed(
                "squander",
                TimeSpan.FromSeconds(5),
                Lords.Rivals,
                (lord, _) => lord.Wallet.SpendGold(int.MaxValue)
            );
        }

        private static void Wave(Request request)
        {
            request.Player.Get<Waver>().Waves++;
            request.World.Push(request.Int("to"), "onWave", new { request.Player.Profile.Name });
        }
    }

    [Fact]
    public void The_full_world_has_distinct_lords_in_alliances_of_every_status()
    {
        using var game = new TestGame(Seed.Maxed, WorldSize.Full);
        var everyone = game.Server.InWorld(world => world.Summaries.ToList());
        var alliances = game.Server.InWorld(world => world.PeekAll<Alliance>());

        Assert.Equal(201, everyone.DistinctBy(player => player.Name.ToLowerInvariant()).Count());
        Assert.Equal(201, everyone.DistinctBy(player => player.Castle).Count());
        Assert.Equal(["closed", "join", "open"], alliances.Select(alliance => alliance.Status).Distinct().Order());
        Assert.Equal(8, alliances.Count);
        Assert.Contains(everyone, player => player.AllianceId == 0);
        Assert.Contains(everyone, player => player.Castle.KingdomId == Kingdom.Neighbour.Id);
        foreach (var alliance in alliances)
        {
            var members = everyone.FindAll(player => player.AllianceId == alliance.Id);
            Assert.Equal(alliance.MemberIds.Order(), members.Select(member => member.Id));
            Assert.Single(members, member => member.AllianceRank == Membership.LeaderRank);
        }
    }

    [Fact]
    public void A_lord_grows_unsaved_until_something_happens_to_him_and_grows_on_afterwards()
    {
        using var folder = new TempFolder();
        using var game = new TestGame(Seed.New, folder.Path);
        var id = game.Lord("Aldric").Id;
        bool IsSaved() => game.Server.InWorld(world => world.PeekPlayer<Profile>(id) is not null);
        var young = game.Lord("Aldric").Summary;

        game.Reopen(TimeSpan.FromDays(30));
        var grown = game.Lord("Aldric").Summary;
        Assert.True(grown.CastleLevel > young.CastleLevel && grown.Power > young.Power);
        Assert.Equal(grown.Power, game.Lord("Aldric").With(lord => lord.Power + lord.Get<Builders>().Hired.Count));
        Assert.False(IsSaved());

        game.Lord("Aldric").With(lord => lord.Get<Army>().Home.Clear());
        game.Reopen(TimeSpan.Zero);
        Assert.True(IsSaved());
        Assert.True(game.Lord("Aldric").Summary.Power < grown.Power);

        game.Wait(TimeSpan.FromDays(1));
        Assert.True(game.Lord("Aldric").Summary.Power >= grown.Power);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_was_away_for_a_month_still_finds_neighbours_whom_he_can_beat_in_a_new_world(bool isNew)
    {
        const int hisCastle = 8;
        using var folder = new TempFolder();
        using var game = new TestGame(Seed.New, WorldSize.Full, folder.Path);
        game.Server.InWorld(world => world.Set(world.Peek<Founding>()! with { HasIdlers = isNew }));
        game.Reopen(TimeSpan.FromDays(30));

        var below = game.Server.InWorld(world => world.Lords.Count(lord => lord.CastleLevel < hisCastle));
        Assert.InRange(below, isNew ? 50 : 0, isNew ? 80 : 5);
    }

    [Fact]
    public void Lords_act_when_asked_or_let_and_only_for_a_human_who_is_there()
    {
        using var game = new TestGame(Seed.Midgame, null, new WavingArea());
        int Waves() => game.Server.InWorld(world => world.Lords.Sum(lord => lord.Get<WavingArea.Waver>().Waves));
        game.Wait(TimeSpan.FromMinutes(1));
        Assert.Equal(0, Waves());

        game.Lord("Aldric").Does("wave");
        Assert.Equal("Aldric", (string)game.LastPush("onWave")["name"]!);

        game.Server.LordsAct = true;
        game.Wait(TimeSpan.FromSeconds(5));
        game.Wait(TimeSpan.FromDays(1));
        Assert.Equal(3, Waves());
        var waver = game.Lord((string)game.LastPush("onWave")["name"]!).Summary;
        Assert.Equal((int)game.Client.User["allianceId"]!, waver.AllianceId);

        game.Client.Link.disconnect();
        game.Wait(TimeSpan.FromMinutes(1));
        Assert.Equal(3, Waves());
    }

    [Fact]
    public void Boards_follow_what_is_committed_and_the_growth_of_lords()
    {
        using var game = new TestGame(Seed.Midgame, null, new WavingArea());
        void ShouldBeSorted() =>
            game.Server.InWorld(world =>
                Assert.Equal(world.Summaries.OrderByDescending(player => player.Power), world.Board(Ranking.ByPower))
            );
        int? RankOf(Ranking ranking, int id) => game.Server.InWorld(world => world.RankOf(ranking, id));
        ShouldBeSorted();

        game.With(player => player.Wallet.AddPower(1_000_000_000));
        Assert.Throws<Refusal>(() =>
            game.Lord("Hob")
                .With(lord =>
                {
                    lord.Wallet.AddPower(2_000_000_000);
                    lord.Wallet.SpendGold(int.MaxValue);
                })
        );
        Assert.Equal(1, RankOf(Ranking.ByPower, 1));
        game.Wait(TimeSpan.FromDays(40));
        ShouldBeSorted();

        Assert.Null(RankOf(ByWaves, 1));
        game.Lord("Farouk").Asks("wave", new { to = 1 });
        Assert.Equal(1, RankOf(ByWaves, game.Lord("Farouk").Id));
    }

#if DEBUG
    [Fact]
    public void Changing_what_was_only_peeked_at_fails_the_test_that_does_it()
    {
        var game = new TestGame();
        game.Server.InWorld(world => world.Peek<Alliance>(1)!.Name = "Never saved");
        Assert.Contains("Alliance/1", Assert.Throws<InvalidOperationException>(game.Dispose).Message);
    }
#endif

    [Fact]
    public void Reading_about_players_loads_none_and_keyed_state_is_listed_with_the_changes_under_way()
    {
        using var game = new TestGame(Seed.Midgame);
        game.Server.InWorld(world =>
        {
            Assert.Equal("Rowena", world.FindSummary("rowena")!.Name);
            Assert.Same(world.Summary(1), world.Summary(1));
            Assert.Equal(21, world.Summaries.Count());
            Assert.Empty(world.TouchedPlayers);

            world.Remove<Alliance>(2);
            world.Get<Alliance>(10).Id = 10;
            Assert.Equal([1, 3, 4, 10], world.PeekAll<Alliance>().Select(alliance => alliance.Id));
        });
    }
}
