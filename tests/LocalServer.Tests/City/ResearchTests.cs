/*
 * Checks how researches are paid for, timed, refused and finished, in the shared slot or at once
 * for gold. xUnit makes a new instance of the class for each case, so each starts from its own
 * maxed game with its researches cleared. Order writes the request with zero as the client's price
 * and time, while the expected values come from ResearchTable, ResearchTime and InstantBuild.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Tests;

public sealed class ResearchTests : IDisposable
{
    private const string Start = "city.researchHandler.start";
    private const string Instant = "city.researchHandler.instantResearch";

    private readonly TestGame _game = new(Seed.Maxed);

    /// <summary>
    /// With no research done, level 1 is the next level of each, while the rest of the maxed town
    /// stays in place to meet other requirements.
    /// </summary>
    public ResearchTests() => _game.With(player => player.Get<Town>().Researches.Clear());

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_research_is_paid_for_survives_a_log_in_and_ends_with_its_level()
    {
        var step = ResearchTable.Step(ResearchType.AdvancedVault, 1);
        var (food, time) = _game.With(player =>
            (player.Wallet.Amount(ResourceType.Food), player.ResearchTime(step.Seconds))
        );

        _game.Ask(Start, Order(ResearchType.AdvancedVault, 1));
        Assert.Equal(
            food - step.Cost[ResourceType.Food],
            _game.With(player => player.Wallet.Amount(ResourceType.Food))
        );

        // Ten seconds pass before the login, so the timer pushed then must show the full time less
        // 10. A research of 600 seconds would show 590.
        _game.Wait(TimeSpan.FromSeconds(10));
        _game.LogInAgain();
        var timer = _game.LastPush("onRefreshResearchTimer");
        Assert.Equal(
            (34, 1, (int)time.TotalSeconds - 10),
            ((int)timer["type"]!, (int)timer["level"]!, (int)timer["time_left"]!)
        );

        // This waits the whole time again although ten seconds are already gone, so the timer is
        // certain to have ended.
        _game.Wait(time);
        _game.LastPush("onFinishResearchTimer");
        Assert.Equal(1, (int)_game.LastPush("onRefreshResearches")["34"]!);
    }

    [Fact]
    public void The_slot_takes_one_research_but_gold_finishes_another_at_the_servers_price()
    {
        // This research fills the slot. Another can then not be started, and the running one
        // cannot be bought, but a different one can still be finished at once for gold.
        _game.Ask(Start, Order(ResearchType.Construction, 1));
        var (gold, time) = _game.With(player =>
            (player.Wallet.Gold, player.ResearchTime(ResearchTable.Step(ResearchType.AdvancedVault, 1).Seconds))
        );

        Assert.Equal("ServerAlreadyInProgress", _game.Refused(Start, Order(ResearchType.AdvancedVault, 1)));
        Assert.Equal("ServerAlreadyInProgress", _game.Refused(Instant, Order(ResearchType.Construction, 1)));
        _game.Ask(Instant, Order(ResearchType.AdvancedVault, 1));

        // The order named a gold cost of 0, yet the full price for the server's research time has
        // to be gone.
        Assert.Equal(gold - InstantBuild.GoldFor((int)time.TotalSeconds), _game.With(player => player.Wallet.Gold));
        Assert.Equal(1, (int)_game.LastPush("onRefreshResearches")["34"]!);
    }

    [Fact]
    public void A_free_finish_sends_one_last_refresh_and_then_the_end()
    {
        _game.Ask(Start, Order(ResearchType.Construction, 1));
        _game.Ask("city.cityHandler.useFreeSpeedUp");

        Assert.Equal(0, (int)_game.LastPush("onRefreshResearchTimer")["time_left"]!);
        // The first refresh comes from the start and the second, with no time left, from the free
        // finish. The end must follow that second refresh.
        Assert.Equal(
            ["onRefreshResearchTimer", "onRefreshResearchTimer", "onFinishResearchTimer"],
            _game.Client.Received.Select(message => message.Route).Where(route => route.EndsWith("ResearchTimer"))
        );
    }

    [Fact]
    public void Commanders_research_nothing_that_serves_only_the_lord_and_need_none_of_it()
    {
        // The shared game is not limited to the commanders' area, so this test needs one of its
        // own.
        using var game = new TestGame(Seed.Maxed, null, LeadersArea.Commanders);
        game.With(player => player.Get<Town>().Researches.Clear());

        Assert.Null(game.Client.Config["researches"]!["48"]);
        Assert.Equal("RequirementsNotMet", game.Refused(Start, Order(ResearchType.SuppliesActiveTime, 1)));
        Assert.Equal(
            ["49", "50", "51"],
            game.Client.Config["researches"]!["53"]!["1"]!["requirements"]!["researches"]!
                .AsObject()
                .Select(need => need.Key)
        );
        // The start is accepted although the researches were cleared, so no earlier research is
        // needed for it here.
        game.Ask(Start, Order(ResearchType.TroopAttack2, 1));
    }

    /// <summary>
    /// Construction at level 2 skips a level and at level 0 is not a step up, since nothing has
    /// been researched. Each case must fail on both routes, so paying gold opens no way round the
    /// rules.
    /// </summary>
    [Theory]
    [InlineData(ResearchType.Pikemen, 1)]
    [InlineData(ResearchType.Construction, 2)]
    [InlineData(ResearchType.Construction, 0)]
    [InlineData(ResearchType.UnlockSupplySlot, 1)]
    [InlineData((ResearchType)99, 1)]
    public void Only_the_next_level_of_an_open_research_is_served(ResearchType type, int level)
    {
        _game.Refused(Start, Order(type, level));
        _game.Refused(Instant, Order(type, level));
    }

    [Fact]
    public void A_short_purse_or_store_buys_nothing()
    {
        // Gold is emptied for the instant route and silver for the timed one, as the two draw on
        // different means. A resource missing from the stock counts as none.
        _game.With(player => player.Wallet.SpendGold(player.Wallet.Gold));
        _game.Refused(Instant, Order(ResearchType.AdvancedVault, 1));

        _game.With(player => player.Wallet.Stock.Remove(ResourceType.Silver));
        _game.Refused(Start, Order(ResearchType.AdvancedVault, 1));
    }

    /// <summary>
    /// Numbers are sent as strings. The zero cost and time are claims that the server must not act
    /// on.
    /// </summary>
    private static object Order(ResearchType type, int level) =>
        new
        {
            researchType = $"{(int)type}",
            level = $"{level}",
            goldCost = "0",
            realTime = "0",
        };
}
