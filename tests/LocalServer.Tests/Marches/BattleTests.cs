/*
 * Checks the outcome of battles, mostly by calling Battle.Fight with fighters built by Army, a
 * target and a seed, with no game running. The result depends on those arguments alone, so fixed
 * seeds make the tests repeatable. The raid test then carries a result on into a TestGame: it is
 * settled, the victim is plundered and a report is filed, in that order. The last test looks at
 * how reports are stored and counted.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Battles;
using Zund.LocalServer.City;
using Zund.LocalServer.Reports;
using static Zund.LocalServer.City.TroopType;

namespace Zund.LocalServer.Tests;

public sealed class BattleTests
{
    public static TheoryData<int> Tiers => [1, 2, 3, 4, 5];

    [Theory]
    [MemberData(nameof(Tiers))]
    public void Each_kind_beats_those_it_counters_and_each_tier_the_one_below(int tier)
    {
        foreach (var (kind, countered) in BattleTable.Instance.Counters)
        {
            // Both sides have 1000 soldiers of one tier, and the countered kind attacks, so the
            // win comes from the counter and not from numbers.
            foreach (var other in countered)
                Assert.Equal(Winner.Defender, Duel(Army(1, other, tier), Army(2, kind, tier)).Winner);
            // 1000 of a tier beat 1150 of the tier below. Tier 1 has none below it and is left
            // out.
            if (tier > 1)
                Assert.Equal(Winner.Attacker, Duel(Army(1, kind, tier), Army(2, kind, tier - 1, 1150)).Winner);
        }
    }

    /// <summary>
    /// The favoured side attacks with 1000 against 1050 of the same troops. A bonus of 25 that
    /// applies turns the fight; one that does not leaves the larger defender the winner. So a
    /// cavalry bonus does nothing for infantry, a monster bonus works against a fort but not a
    /// player, and a rally bonus needs a rally.
    /// </summary>
    [Theory]
    [InlineData(BonusType.TroopAttack, true)]
    [InlineData(BonusType.TroopDefense, true)]
    [InlineData(BonusType.TroopHealth, true)]
    [InlineData(BonusType.TroopAttackDebuff, true)]
    [InlineData(BonusType.TroopDefenseDebuff, true)]
    [InlineData(BonusType.TroopHealthDebuff, true)]
    [InlineData(BonusType.InfantryAttack, true)]
    [InlineData(BonusType.InfantryDefense, true)]
    [InlineData(BonusType.InfantryHealth, true)]
    [InlineData(BonusType.InfantryHealthDebuff, true)]
    [InlineData(BonusType.CavalryAttack, false)]
    [InlineData(BonusType.MonsterAttack, false)]
    [InlineData(BonusType.MonsterAttack, true, BattleTarget.Fort)]
    [InlineData(BonusType.RallyTroopAttack, false)]
    [InlineData(BonusType.RallyTroopAttack, true, BattleTarget.Wonder, true)]
    public void A_bonus_that_applies_wins_against_a_somewhat_larger_army(
        BonusType bonus,
        bool applies,
        BattleTarget target = BattleTarget.Player,
        bool isRally = false
    )
    {
        var favoured = Army(1, Infantry, 2) with { Bonuses = new() { [bonus] = 25 } };
        // Twenty seeds, so that the outcome does not hang on one lucky roll.
        for (var seed = 0; seed < 20; seed++)
        {
            var result = Battle.Fight([favoured], [Army(2, Infantry, 2, 1050)], target, seed, isRally);
            Assert.Equal(applies ? Winner.Attacker : Winner.Defender, result.Winner);
        }
    }

    [Fact]
    public void The_strongest_debuff_on_a_side_weakens_the_whole_enemy()
    {
        // A head with 30 and an ally with 10 fight exactly like 0 and 30. Were debuffs added up,
        // it would be 40 against 30 and the rounds would differ.
        Assert.Equal(Fight(headBrings: 30, ally: 10), Fight(headBrings: 0, ally: 30));
        // Guards the line above: if debuffs had no effect at all, these would be equal too.
        Assert.NotEqual(Fight(headBrings: 30, ally: 10), Fight(headBrings: 10, ally: 10));

        static List<BattleRound> Fight(float headBrings, float ally) =>
            Battle
                .Fight(
                    [Cursing(1, headBrings), Cursing(2, ally)],
                    [Army(3, Infantry, 2, 2000)],
                    BattleTarget.Player,
                    seed: 1
                )
                .Rounds;

        static Fighter Cursing(int id, float percent) =>
            Army(id, Infantry, 2) with
            {
                Bonuses = new() { [BonusType.TroopDefenseDebuff] = percent },
            };
    }

    [Fact]
    public void Any_battle_is_repeatable_and_accounts_for_every_soldier()
    {
        // A fixed seed gives the same 300 battles on each run, so a failure can be repeated.
        var random = new Random(5);
        for (var seed = 0; seed < 300; seed++)
        {
            var (attackers, defenders) = (RandomSide(random), RandomSide(random));
            var target = (BattleTarget)random.Next(5);
            var result = Battle.Fight(attackers, defenders, target, seed);
            // Fights again with the same fighter objects, so a Fight that altered its input would
            // show up here. The second result is also written out, read back and written once
            // more, which proves that storing loses nothing.
            var again = Document.Write(Battle.Fight(attackers, defenders, target, seed))!;

            Assert.Equal(Document.Write(result), Document.Write(new Document(again).Copy<BattleResult>()));
            ShouldAddUp(result.Attacker, result.Defender, result.Rounds.Sum(round => round.AttackersFallen));
            ShouldAddUp(result.Defender, result.Attacker, result.Rounds.Sum(round => round.DefendersFallen));
        }
    }

    [Fact]
    public void An_empty_castle_falls_without_a_round_and_a_monster_leaves_no_wounded()
    {
        // One soldier is enough against an empty troop set, and the list of rounds stays empty.
        var walkover = Duel(Army(1, Siege, 1, 1), new Fighter(2, []));
        Assert.Equal((Winner.Attacker, 0), (walkover.Winner, walkover.Rounds.Count));

        var hunt = Battle.Fight(
            [Army(1, Ranged, 1) with { Beds = 999 }],
            [Army(0, Ranged, 1, 600)],
            BattleTarget.Monster,
            1
        );
        // The beaten side's 600 are counted as dead to the last one, and the attackers, who have
        // 999 beds, lose nobody for good.
        Assert.Equal((600, 0), (hunt.Defender.Head.Dead.Total, hunt.Attacker.Head.Dead.Total));
        Assert.InRange(hunt.Rounds.Count, 3, 10);
    }

    [Fact]
    public void A_raid_moves_the_wounded_and_the_unprotected_stock_and_is_reported()
    {
        using var game = new TestGame(Seed.Midgame);
        var (aldric, brenna) = (game.Lord("Aldric").Id, game.Lord("Brenna").Id);
        var percent = game.With(player =>
        {
            var (world, home) = (player.World, player.Get<Army>().Home);
            var victim = world.GetPlayer(aldric);
            var led = Fighter.Of(player, home, new Leader(18));
            Assert.True(led.Bonuses.Values.Sum() >= Fighter.Of(player, home).Bonuses.Values.Sum());
            // Brenna's fighter is given 1000 cavalry by the helper instead of her own troops; her
            // id still links him to her name in the report.
            var result = Battle.Fight(
                [led, Fighter.Of(world.GetPlayer(brenna), Army(brenna, Cavalry, 1).Troops)],
                [Fighter.Of(victim, victim.Get<Army>().Home)],
                BattleTarget.Player,
                seed: 1,
                isRally: true
            );
            // Until this call the losses stand only in the result; Settle carries them into the
            // world.
            result.Settle(world);
            Assert.Equal(result.Defender.Head.Wounded.Total, victim.Get<Army>().Wounded.Total);

            // Measured after settling and before plundering, as both sums serve as the baseline
            // below.
            var (stock, exposed) = (victim.Wallet.Stock.Values.Sum(), Loot.Exposed(victim).Values.Sum());
            // Silver is exposed in full: no part of it is protected.
            Assert.Equal(victim.Wallet.Amount(ResourceType.Silver), Loot.Exposed(victim)[ResourceType.Silver]);
            // Two loads are plundered in one go and give one haul each, 8001 together. The second
            // call, with a load far beyond the stock, takes just the remaining exposed goods and
            // leaves the protected part.
            var loot = Loot.Plunder(victim, 7001, 1000);
            Assert.Equal([7001, 1000], loot.Select(haul => haul.Values.Sum()));
            Assert.Equal(exposed - 8001, Loot.Plunder(victim, 1_000_000_000)[0].Values.Sum());
            Assert.Equal(stock - exposed, victim.Wallet.Stock.Values.Sum());
            // Describes the first plunder, not the second, hence 8001 as the loss in the report.
            player.FileReport("rally", result.Describe(world, victim.Profile.Castle, loot));
            return led.Bonuses.Values.Sum();
        });

        var details = game.LastPush("onNewReport")["report"]!["details"]!;
        var (attacker, defender) = (details["attacker"]!, details["defender"]!);
        Assert.Equal(("attacker", "Player"), ((string)details["winner"]!, (string)details["targetType"]!));
        Assert.Equal(("RVN", 18), ((string)defender["allianceAcronym"]!, (int)attacker["hero"]!["level"]!));
        Assert.Equal("Brenna", (string)attacker["members"]![1]!["player"]!["name"]!);
        // Bonuses are percentages in the game and fractions in the report, so the sum is divided
        // by 100.
        Assert.Equal(percent / 100, attacker["bonuses"]!.AsObject().Sum(bonus => (float)bonus.Value!), 0.001f);
        Assert.Equal(8001, defender["resourcesLost"]!.AsObject().Sum(share => (int)share.Value!));
    }

    [Fact]
    public void Reports_are_bounded_and_the_unread_count_stays_true()
    {
        using var game = new TestGame();
        // Files two more than are kept, so numbers 1 and 2 drop out and the list starts at 3.
        for (var number = 1; number <= Filing.MostReports + 2; number++)
            game.With(player => player.FileReport("gather", new { number }));
        // Another lord's report must not reach this client, or the last push compared below would
        // be his.
        game.Lord("Hob").With(lord => lord.FileReport("gather", new { }));

        var reports = game.Ask("city.cityHandler.getReports")["reports"]!.AsArray();
        Assert.Equal(
            Enumerable.Range(3, Filing.MostReports),
            reports.Select(report => (int)report!["details"]!["number"]!)
        );
        Assert.True(JsonNode.DeepEquals(reports[^1], game.LastPush("onNewReport")["report"]));
        Assert.Equal("onRefreshUnreadMessages", game.Client.Received[^2].Route);

        // One kept report is marked as read without telling the client; the count pushed at the
        // next login must reflect it.
        game.With(player => player.Find<Report>(50)!.Read = true);
        game.LogInAgain();
        Assert.Equal(Filing.MostReports - 1, (int)game.LastPush("onRefreshUnreadMessages")["unreadReports"]!);
    }

    /// <summary>
    /// Ties the totals together: those fallen in the rounds are the lost plus the slightly wounded,
    /// and what one side killed or injured equals the other side's dead or wounded.
    /// </summary>
    private static void ShouldAddUp(SideResult side, SideResult enemy, long fallenInRounds)
    {
        Assert.Equal(fallenInRounds, side.Members.Sum(member => member.Lost.Total + member.SlightlyWounded.Total));
        Assert.Equal(enemy.Sum(member => member.Dead).Total, side.Members.Sum(member => member.Killed));
        Assert.Equal(enemy.Sum(member => member.Wounded).Total, side.Members.Sum(member => member.Injured));
        foreach (var member in side.Members)
        {
            Assert.InRange(member.Wounded.Total, 0, member.Fighter.Beds);
            // The slightly wounded are still among the survivors, so they can never outnumber
            // them.
            Assert.InRange(member.SlightlyWounded.Total, 0, member.Survivors.Total);
        }
    }

    /// <summary>
    /// One to three fighters with consecutive ids from 0 or 1, and 0 to 499 beds.
    /// </summary>
    private static List<Fighter> RandomSide(Random random) =>
        [
            .. from id in Enumerable.Range(random.Next(2), random.Next(1, 4))
            select new Fighter(id, RandomTroops(random)) { Beds = random.Next(500) },
        ];

    /// <summary>
    /// Picks 0 to 4 kinds, possibly the same one twice, with sizes from 0 up to 999,999. Empty
    /// armies and lopsided fights are therefore among the cases.
    /// </summary>
    private static TroopSet RandomTroops(Random random)
    {
        TroopSet troops = [];
        foreach (var troop in random.GetItems([.. TroopTable.All], random.Next(5)))
            troops.Add(troop, random.Next((int)Math.Pow(10, random.Next(7))));
        return troops;
    }

    private static Fighter Army(int playerId, TroopType kind, int tier, long size = 1000)
    {
        TroopSet troops = [];
        troops.Add(TroopTable.Of(tier, kind), size);
        return new Fighter(playerId, troops);
    }

    private static BattleResult Duel(Fighter attacker, Fighter defender) =>
        Battle.Fight([attacker], [defender], BattleTarget.Player, seed: 1);
}
