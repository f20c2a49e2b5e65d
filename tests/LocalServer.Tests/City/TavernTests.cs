/*
 * Checks the tavern's chests, its knights and the castle skins, each through its route, with the
 * inventory and the pushed bonuses as evidence. Each test that plays makes its own game and moves
 * its clock to reach the end of a waiting time, a service or a skin. Bonuses are compared with a
 * value read at the start, so other sources in the seed do not matter.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Construction;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Tests;

public class TavernTests
{
    private const string Collect = "city.lootCratesHandler.collect";
    private const string Hire = "city.cityHandler.hireKnight";
    private const string Wear = "city.cityHandler.useSkin";

    private static int Count(TestGame game, int id) => game.With(player => player.Get<Inventory>().Count(id));

    /// <summary>
    /// Reads the last bonuses pushed to the client, under the number of the type. It shows what the
    /// client was told, so a change that is not pushed would go unseen here.
    /// </summary>
    private static int Total(TestGame game, BonusType type) => (int)game.LastPush("onRefreshBonuses")[$"{(int)type}"]!;

    /// <summary>
    /// Nothing is asserted about the item itself: the test passes when Get returns for each prize
    /// id without throwing.
    /// </summary>
    [Fact]
    public void EveryPrizeIsInTheCatalogue() =>
        Assert.All(
            TavernTable.Instance.Chests.Values.SelectMany(chest => chest.Prizes),
            prize => ItemCatalogue.Get(prize.Id)
        );

    [Fact]
    public void FreeOpeningsAreSpacedOutRunOutAndRenewAtMidnight()
    {
        using var game = new TestGame();
        JsonNode crate = null!;
        // Each of the five openings is followed at once by a refused one, then by the ten minutes
        // that make the next one free.
        for (var opening = 0; opening < 5; opening++)
        {
            crate = game.Ask(Collect, new { type = 1 })["lootCrate"]!;
            Assert.Equal("ServerChestNotFree", game.Refused(Collect, new { type = 1 }));
            game.Wait(TimeSpan.FromMinutes(10));
        }

        var midnight = new DateTimeOffset(2030, 3, 5, 0, 0, 0, TimeSpan.Zero);
        // After the fifth opening the reply already shows 0 claimed and names midnight as the next
        // time.
        Assert.Equal((0, midnight.ToUnixTimeSeconds()), ((int)crate["claimed"]!, (long)crate["availableAt"]!));
        // Ten minutes have passed since the fifth opening, so it is the day's limit that refuses
        // this one, not the spacing.
        game.Refused(Collect, new { type = 1 });
        game.Refused(Collect, new { type = 3 });

        // Within the last second, as a client's countdown ends: this is tomorrow's first opening, not today's again.
        game.Wait(midnight - game.Clock.GetUtcNow() - TimeSpan.FromSeconds(0.5));
        Assert.Equal(1, (int)game.Ask(Collect, new { type = 1 })["lootCrate"]!["claimed"]!);
        // The opening just before midnight starts the usual spacing as well, so another right
        // after it is refused.
        game.Refused(Collect, new { type = 1 });
    }

    [Fact]
    public void AKeyGivesExactlyItsLootAndLeavesTheFreeOpening()
    {
        using var game = new TestGame(Seed.Midgame);
        // ToDictionary takes a copy, which the opening cannot change. The used key must vanish
        // from the counts, not stay with 0, or the two dictionaries would differ.
        var expected = game.With(player => player.Get<Inventory>().Counts.ToDictionary());
        expected.Remove(661);

        var loot = game.Ask(ItemTests.Use, new { id = 661 })["loot"]!.AsArray();
        // Amounts are added up because a prize may be owned already or come twice: two prizes of 5
        // on top of 3 give 13.
        foreach (var (id, amount) in loot.Select(prize => (int.Parse((string)prize!["id"]!), (int)prize["amount"]!)))
            expected[id] = expected.GetValueOrDefault(id) + amount;

        Assert.Equal(4, loot.Count);
        Assert.Equal(expected, game.With(player => player.Get<Inventory>().Counts.ToDictionary()));
        game.Refused(ItemTests.Use, new { id = 661 });
        // The key opened a chest without using up the free opening, which is still granted.
        game.Ask(Collect, new { type = 2 });
    }

    [Fact]
    public void OneKnightServesAtATimeAndHisBonusEndsWithHim()
    {
        using var game = new TestGame(Seed.Midgame);
        var before = Total(game, BonusType.TroopAttack);

        game.Refused(Hire, new { knightId = "4" });
        game.Ask(Hire, new { knightId = "1" });
        game.Refused(Hire, new { knightId = "2" });
        Assert.Equal(before + 10, Total(game, BonusType.TroopAttack));

        // Eight hours end the first knight's service. His 10 points go with him, and the next
        // knight can be hired.
        game.Wait(TimeSpan.FromHours(8));
        Assert.Equal(before, Total(game, BonusType.TroopAttack));
        game.Ask(Hire, new { knightId = "2" });
    }

    [Fact]
    public void OnlyTemporarySkinsAreSpentAndARefusalKeepsTheOneWorn()
    {
        using var game = new TestGame(Seed.Midgame);
        var defense = Total(game, BonusType.TroopDefense);

        game.Ask(Wear, new { itemId = "2000" });
        // Neither item can be worn now. The check below shows that both refusals left the first
        // skin's bonus of 5 in force.
        game.Refused(Wear, new { itemId = "2002" });
        game.Refused(Wear, new { itemId = "660" });
        Assert.Equal((0, defense + 5), (Count(game, 2000), Total(game, BonusType.TroopDefense)));
        game.Wait(TimeSpan.FromDays(7));
        Assert.Equal(defense, Total(game, BonusType.TroopDefense));

        // This skin is not used up: one is still in the inventory after it is put on, and the
        // login data gives no end for it.
        game.With(player => player.Get<Inventory>().Give(2002));
        game.Ask(Wear, new { itemId = "2002" });
        game.LogInAgain();
        Assert.Equal("""{"itemId":"2002"}""", game.Client.State["activeSkin"]!.ToJsonString());
        Assert.Equal(1, Count(game, 2002));

        game.With(player => player.Get<Inventory>().Give(2000));
        game.Ask(Wear, new { itemId = "2000" });
        game.Wait(TimeSpan.FromDays(7));
        // When the seven days of the temporary skin are over, the castle goes back to the lasting
        // skin worn before it.
        Assert.Equal(2002, game.With(player => player.Get<SkinsArea.CastleSkin>().ItemId));

        // A request without an item takes the skin off.
        game.Ask(Wear);
        game.LogInAgain();
        Assert.Null(game.Client.State["activeSkin"]);
    }
}
