/*
 * Checks how the lord's skill points are spent, which leader a reset item may reach, and how
 * experience and stamina behave. The tests on skill points rely on the 9 free points of the
 * Midgame seed. Requests go through the spending and item routes, and the result is read from the
 * hero or from the last push.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Tests;

public class SkillTests
{
    private const string Spend = "city.cityHandler.useHeroSkillPoints";
    private const string UseItem = "city.cityHandler.useItem";

    /// <summary>
    /// Five levels in each of two skills cost 10 points, one more than the 9 available. A level of
    /// -1 may not pay for another skill, although that sum is 0. Skill 8 is refused beside two
    /// levels of skill 6.
    /// </summary>
    [Theory]
    [InlineData("{}", "ServerInvalidRequest")]
    [InlineData("""{"61":"1"}""", "ServerInvalidRequest")]
    [InlineData("""{"1":"-1","2":"1"}""", "ServerInvalidRequest")]
    [InlineData("""{"1":"6"}""", "ServerHighestLevel")]
    [InlineData("""{"1":"5","2":"5"}""", "ServerNotEnoughSkillPoints")]
    [InlineData("""{"6":"2","8":"1"}""", "RequirementsNotMet")]
    public void PointsThatCannotBeSpentAreRefused(string skills, string term)
    {
        using var game = new TestGame(Seed.Midgame);

        Assert.Equal(term, game.Refused(Spend, new { skills = JsonNode.Parse(skills) }));
        Assert.Equal(9, game.With(player => player.Get<Hero>().FreeSkillPoints));
    }

    [Fact]
    public void ASkillAndItsRequirementMayComeTogether()
    {
        using var game = new TestGame(Seed.Midgame);

        // Skill 8 comes first although it needs skill 6, so requirements are judged on the whole
        // request. Four levels leave 5 of 9 points.
        game.Ask(Spend, new { skills = JsonNode.Parse("""{"8":"1","6":3}""") });

        Assert.Equal(5, (int)game.LastPush("onRefreshHero")["sp"]!);
    }

    [Fact]
    public void AResetReachesOnlyTheLeaderThatItsItemIsFor()
    {
        using var game = new TestGame(Seed.Midgame);

        game.Refused(UseItem, new { id = "530", isArenaHero = true });
        game.Refused(UseItem, new { id = "534", commanderId = 99 });
        game.Ask(UseItem, new { id = "132", isArenaHero = false });

        Assert.Equal(9, game.With(player => player.Get<Hero>().FreeSkillPoints));
    }

    [Fact]
    public void EarnedExperienceGetsTheBoostAndStaminaCannotBeOverspent()
    {
        using var game = new TestGame(Seed.Midgame);
        var boost = Items.ItemCatalogue.Of("lordXpBooster").First();
        game.With(player => player.Get<Items.Inventory>().Give(boost.Id, 1));
        game.Ask(UseItem, new { id = boost.Id });

        // With a base of 100, the booster's percentage can be added as it is. The range leaves
        // room for other experience bonuses.
        Assert.InRange(game.With(player => player.GrantXp(100)), 100 + boost.BonusValue, 300);

        // Brings stamina to exactly 500, so that 501 is one too many.
        game.With(player => player.SpendStamina(player.Get<Hero>().Stamina - 500));
        Assert.Equal(500, game.With(player => player.Get<Hero>().Stamina));
        Assert.Throws<Refusal>(() => game.With(player => player.SpendStamina(501)));
    }
}
