/*
 * Checks which leader's skills count for the city, and how items meant for the other kind of
 * leader are exchanged. LeadersArea decides whether the lord or the commanders lead, and most
 * theories run under both. Each test writes skills or items straight into the player's state, then
 * compares harvest rates, bonuses or item counts with what it read before.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Heroes;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;

namespace Zund.LocalServer.Tests;

public class LeaderEffectTests
{
    private const int Food = 1;
    private const int Construction = 3;
    private const int TrapBuilding = 15;
    private const int TrapAttack = 18;
    private const int AllResources = 44;
    private const int Capacity = 49;

    [Theory]
    [InlineData(Leaders.Lord)]
    [InlineData(Leaders.Commanders)]
    public void SkillsRaiseTheHarvestAndGuardTheCastle(Leaders leaders)
    {
        using var game = new TestGame(Seed.Midgame, null, new LeadersArea(leaders));
        // Empties the skills that the seed may have brought, so that the first reading is a
        // baseline without them.
        Learn([]);
        var (rates, guard) = (Rates(), Guard());

        Learn(
            new()
            {
                [Food] = 5,
                [AllResources] = 1,
                [Capacity] = 2,
                [TrapBuilding] = 3,
                [TrapAttack] = 4,
            }
        );

        // Food at 5 and AllResources at 1 bring 13 together, and Capacity at 2 brings a tenth more
        // room. The traps count one point per level for the guard: 4 attack and 3 defense.
        Assert.Equal(rates with { Bonus = rates.Bonus + 13, Capacity = rates.Capacity * 110 / 100 }, Rates());
        Assert.Equal((guard.Attack + 4, guard.Defense + 3), Guard());

        City.Harvest.Rates Rates() => game.With(player => player.Get<City.Harvest>(ResourceType.Food).Current);

        (float Attack, float Defense) Guard()
        {
            var bonuses = game.With(player => Fighters.AtHome(player).Bonuses);
            return (
                bonuses.GetValueOrDefault(BonusType.TroopAttack),
                bonuses.GetValueOrDefault(BonusType.TroopDefense)
            );
        }

        void Learn(Dictionary<int, int> levels) =>
            game.With(player =>
            {
                // Under commanders the skills go to commander 2 alone, who must be among those the
                // seed has recruited.
                var skills =
                    leaders == Leaders.Lord ? player.Get<Hero>().Skills : player.Get<Commanders>().Find(2)!.Skills;
                // Learn replaces the skills and does not add to them, so the empty call above and
                // the full one do not mix.
                skills.Clear();
                foreach (var (skill, level) in levels)
                    skills[skill] = level;
            });
    }

    [Theory]
    [InlineData(Leaders.Lord, 0)]
    [InlineData(Leaders.Commanders, 7)]
    public void OnlyTheBestLeadingCommanderServesTheCity(Leaders leaders, int gain)
    {
        using var game = new TestGame(Seed.Midgame, null, new LeadersArea(leaders));
        var before = Speed();

        // Each commander gets a different level, 5 plus the id. The expected gain of 7 is
        // therefore commander 2's level by itself; a sum over several commanders would be larger.
        // Under the lord the same skills add nothing.
        game.With(player => player.Get<Commanders>().Recruited.ForEach(c => c.Skills[Construction] = 5 + c.Id));

        Assert.Equal(before + gain, Speed());

        float Speed() => game.With(player => player.EffectiveBonus(BonusType.Construction));
    }

    [Theory]
    [InlineData(Leaders.Lord, 823, 833)]
    [InlineData(Leaders.Commanders, 833, 823)]
    public void TheOtherLeadersChestArrivesAsOneOfUse(Leaders leaders, int given, int received)
    {
        using var game = new TestGame(Seed.New, null, new LeadersArea(leaders));

        game.With(player => player.Get<Inventory>().Give(given, 2));

        var items = game.LastPush("onRefreshItems")["items"]!;
        // The exchange happens as the item is given. The push must name both ids, the given one at
        // 0 and the received one at 2.
        Assert.Equal((0, 2), ((int)items[$"{given}"]!, (int)items[$"{received}"]!));
    }

    [Fact]
    public void WhatAnOlderGameExchangedStaysAsItIs()
    {
        using var game = new TestGame(Seed.New);

        game.With(player => player.Get<Inventory>().Give(530, 2));
        // Writes the record of an exchange directly, as a save could hold it, with the two
        // received items already in the bag. Reading the counts must not turn them back into 534.
        game.With(player => player.Get<Inventory>().Exchanged[534] = 2);

        Assert.Equal((0, 2), game.With(player => (Count(player, 534), Count(player, 530))));

        static int Count(Player player, int id) => player.Get<Inventory>().Count(id);
    }
}
