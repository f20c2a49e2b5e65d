/*
 * Checks how commanders are recruited, gain experience, are promoted and add power, and which
 * requests are refused. Each test has a game of its own and nothing is shared between them. Except
 * for the last, they start from the Midgame seed with the area set to Commanders, where experience
 * goes to the commanders in place of the hero. Level 20 is the first cap, and using ten of item
 * 751 lifts it.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Tests;

public class CommanderTests
{
    private const string Recruit = "city.commanderHandler.create";
    private const string Upgrade = "city.commanderHandler.upgradeTalent";
    private const string Use = "city.cityHandler.useItem";

    [Theory]
    [InlineData(Recruit, """{"commanderId":"99","talent":"1"}""", "ServerInvalidRequest")]
    [InlineData(Recruit, """{"commanderId":"5","talent":"2"}""", "ServerInvalidRequest")]
    [InlineData(Recruit, """{"commanderId":"1","talent":"1"}""", "ServerAlreadyRecruited")]
    [InlineData(Recruit, """{"commanderId":"5","talent":"1"}""", "ServerNotEnoughItems")]
    [InlineData(Upgrade, """{"commanderId":"5","talent":"1"}""", "ServerInvalidRequest")]
    [InlineData(Upgrade, """{"commanderId":"1","talent":"3"}""", "RequirementsNotMet")]
    [InlineData(Upgrade, """{"commanderId":"1","talent":"2"}""", "ServerNotEnoughItems")]
    [InlineData(Use, """{"id":"431","commanderId":3}""", "ServerInvalidRequest")]
    [InlineData(Use, """{"id":"752","commanderId":1}""", "ServerInvalidRequest")]
    [InlineData(Use, """{"id":"751","commanderId":1}""", "RequirementsNotMet")]
    [InlineData(Use, """{"id":"701","talentPartId":741}""", "ServerInvalidRequest")]
    [InlineData(Use, """{"id":"701","talentPartId":431}""", "ServerInvalidRequest")]
    public void WhatCannotBeDoneIsRefused(string route, string body, string term)
    {
        using var game = new TestGame(Seed.Midgame, null, LeadersArea.Commanders);
        // A refusal must cost nothing: the total number of items is compared before and after. The
        // sum would not show one item being swapped for another.
        var before = Stock();

        Assert.Equal(term, game.Refused(route, JsonNode.Parse(body)));
        Assert.Equal(before, Stock());

        int Stock() => game.With(player => player.Get<Inventory>().Counts.Values.Sum());
    }

    [Fact]
    public void LevelsStopAtTheCapUntilThePromotion()
    {
        using var game = new TestGame(Seed.Midgame, null, LeadersArea.Commanders);
        // Far more experience than the levels up to the cap can take. The next grant returns 0,
        // the amount used, since the commander can take no more.
        game.With(player => player.GrantCommanderXp(1, 9_000_000));
        Assert.Equal(0, game.With(player => player.GrantCommanderXp(1, 100)));
        game.With(player => player.Get<Inventory>().Give(751, 1));

        Assert.Equal("ServerHighestLevel", game.Refused(Use, new { id = "431", commanderId = 1 }));
        // Eleven medals are one more than the promotion takes, and the request fails as a whole;
        // ten are accepted. The one given above tops up what the seed already holds.
        Assert.Equal(
            "ServerTooManyMedals",
            game.Refused(
                Use,
                new
                {
                    id = "751",
                    commanderId = 1,
                    amount = 11,
                }
            )
        );
        game.Ask(
            Use,
            new
            {
                id = "751",
                commanderId = 1,
                amount = 10,
            }
        );

        var pushed = game.LastPush("onRefreshCommander");
        // Promotion alone does not raise the level: it stays at 20 with 0 xp, while the rank
        // becomes 3 and talent 3 opens at 1.
        Assert.Equal(
            (20, 0, 3, 1),
            ((int)pushed["level"]!, (int)pushed["xp"]!, (int)pushed["rank"]!, (int)pushed["talents"]!["3"]!)
        );
    }

    [Fact]
    public void WhatAnItemTeachesBeyondTheCapWaitsForThePromotion()
    {
        using var game = new TestGame(Seed.Midgame, null, LeadersArea.Commanders);
        game.With(player =>
        {
            var (level, required) = (player.Get<Commanders>().Find(1)!.Level, HeroTable.Instance.RequiredXp);
            // Adds up the experience for each level still missing up to 20, less one point. From
            // level 12, for example, that is the sum for levels 13 to 20, leaving the commander a
            // single point short of the cap.
            player.GrantCommanderXp(1, Enumerable.Range(level + 1, 20 - level).Sum(next => required.At(next)) - 1);
            player.Get<Inventory>().Give(434, 1);
            player.Get<Inventory>().Give(751, 1);
        });

        game.Ask(Use, new { id = "434", commanderId = 1 });
        Assert.Equal(20, game.With(player => player.Get<Commanders>().Find(1)!.Level));
        game.Ask(
            Use,
            new
            {
                id = "751",
                commanderId = 1,
                amount = 10,
            }
        );
        // No further experience is given after item 434, so a level above 20 can come only from
        // what that item taught beyond the cap and was kept.
        Assert.True(game.With(player => player.Get<Commanders>().Find(1)!.Level) > 20);
    }

    [Fact]
    public void UnderCommandersExperienceGoesToTheHighestWhoCanRiseAndAddsPower()
    {
        using var game = new TestGame(Seed.Midgame, null, LeadersArea.Commanders);
        var power = game.With(player => player.Power);

        // What the first has no use for is not lost on the second.
        var lessons = Enumerable.Range(13, 8).Sum(level => HeroTable.Instance.RequiredXp.At(level)) + 100;
        // The sum covers levels 13 to 20 and takes the first commander from 12 to the cap; the
        // other 100 points pass to the second. GrantXp returns the amount used, which must be all
        // of it.
        Assert.Equal(lessons, game.With(player => player.GrantXp(lessons)));
        game.With(player => player.GrantXp(9_000_000));

        Assert.Equal([20, 20], game.With(player => player.Get<Commanders>().Recruited.ConvertAll(one => one.Level)));
        // The hero has gained nothing from either grant.
        Assert.Equal(18, game.With(player => player.Get<Hero>().Level));
        var table = HeroTable.Instance.TotalPower;
        // Both commanders rose from 12 to 20, so the power grows by twice the difference between
        // those two entries of the table.
        Assert.Equal(power + 2 * (table.At(20) - table.At(12)), game.With(player => player.Power));
    }

    [Fact]
    public void TheCastleBringsACommander()
    {
        using var game = new TestGame(Seed.New);

        game.With(player =>
        {
            var buildings = player.Get<Town>().Buildings;
            var (tile, castle) = buildings.Single(building => building.Value.Type == BuildingType.Castle);
            // The level is written into the town before the event is raised, so that whatever
            // answers the event finds a castle that is already at level 6.
            buildings[tile] = castle with { Level = 6 };
            player.Raise(new BuildingFinished(BuildingType.Castle, 6));
        });

        Assert.Equal(
            [1, 2],
            game.With(player => player.Get<Commanders>().Recruited.ConvertAll(commander => commander.Id))
        );
    }
}
