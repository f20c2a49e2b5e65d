/*
 * Checks how timed boosts start, replace one another, end and reach the client. Tests start a
 * boost by using the first item of its category, then read the pushed totals, the state at log-in
 * or the messages received. Two small areas are plugged into the game to show that another area
 * can forbid a boost or report bonuses that the client adds by itself.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Tests;

public class BoostTests
{
    /// <summary>
    /// Refuses the peace shield from within the event that announces a started boost; other kinds
    /// pass.
    /// </summary>
    private sealed class WarArea : Area
    {
        public override void Register(Registry on) =>
            on.Event<BoostStarted>((_, boost) => Refusal.Require(boost.Kind != BoostKind.PeaceShield, "AtWar"));
    }

    private sealed class AdviserArea : Area
    {
        public override IEnumerable<KeyValuePair<BonusType, float>> ClientAddedBonuses(Player player) =>
            [new(BonusType.Construction, 100), new(BonusType.Research, 100)];
    }

    private static ItemDefinition ItemFor(string key) => ItemCatalogue.Of(BoostKind.Named(key).Category).First();

    private static void Start(TestGame game, string key) => game.Ask(ItemTests.Use, new { id = ItemFor(key).Id });

    /// <summary>
    /// Reads the total last pushed to the client, where bonuses are keyed by their number.
    /// </summary>
    private static int Total(TestGame game, BonusType type) => (int)game.LastPush("onRefreshBonuses")[$"{(int)type}"]!;

    [Fact]
    public void ABoostRaisesTheTotalIsReplacedNotLengthenedAndEnds()
    {
        using var folder = new TempFolder();
        using var game = new TestGame(Seed.Midgame, folder.Path);
        var before = Total(game, BonusType.Construction);

        Start(game, "constructionSpeed");
        game.Wait(TimeSpan.FromMinutes(30));
        // The second start comes after 30 minutes and the boost ends 60 minutes after that, at
        // minute 90. Minute 89 still shows 20, not 40, so neither the bonus nor the remaining time
        // is added up.
        Start(game, "constructionSpeed");
        game.Reopen(TimeSpan.FromMinutes(59));
        Assert.Equal(before + 20, Total(game, BonusType.Construction));
        Assert.Equal(
            """{"finishAt":"2030-03-04T13:30:00.000Z","bonus":20}""",
            game.Client.State["boosts"]!["constructionSpeed"]!.ToJsonString()
        );

        game.Wait(TimeSpan.FromMinutes(1));
        Assert.Equal(before, Total(game, BonusType.Construction));
    }

    /// <summary>
    /// Boosts are used from left to right, and a later one evicts its rivals: troopDefense ends
    /// troopAttack, while troopAttackDebuff leaves it running. The second text follows the order of
    /// the client's state, not that of use.
    /// </summary>
    [Theory]
    [InlineData("troopAttack troopDefense", "troopDefense")]
    [InlineData("troopAttack troopHealthDebuff troopAttackDebuff", "troopAttack troopAttackDebuff")]
    [InlineData("troopHealth troopDefenseDebuff marchSize antiScout", "antiScout marchSize")]
    [InlineData("antiScout peaceShield troopAttackDebuff", "peaceShield troopAttackDebuff")]
    public void RivalsAreEvicted(string used, string running)
    {
        using var game = new TestGame(Seed.Maxed);
        foreach (var key in used.Split(' '))
            Start(game, key);
        game.LogInAgain();
        Assert.Equal(running, string.Join(' ', game.Client.State["boosts"]!.AsObject().Select(boost => boost.Key)));
    }

    [Fact]
    public void TheClientHearsWhenTheShieldEndsOrIsDropped()
    {
        using var game = new TestGame(Seed.Midgame);
        Start(game, "peaceShield");
        game.Wait(ItemFor("peaceShield").Duration);
        Start(game, "peaceShield");
        game.With(player => player.DropPeaceShield());
        // No shield is left by now, so this call must send nothing: one message for the shield
        // that ran out and one for the dropped one make 2.
        game.With(player => player.DropPeaceShield());

        Assert.Equal(2, game.Client.Received.Count(message => message.Route == "onPeaceShieldExpired"));
    }

    [Fact]
    public void AnotherAreaCanForbidTheShield()
    {
        using var game = new TestGame(Seed.New, null, new WarArea());
        var shield = ItemFor("peaceShield").Id;

        Assert.Equal("AtWar", game.Refused(ItemTests.Use, new { id = shield }));
        // The refusal also undoes the use of the item, which is back in the bag.
        Assert.Equal(
            (1, false),
            game.With(player => (player.Get<Inventory>().Count(shield), player.HasBoost(BoostKind.PeaceShield)))
        );
    }

    [Fact]
    public void WhatTheClientAddsCountsForDurationsButIsNotPushed()
    {
        using var game = new TestGame(Seed.New, null, new AdviserArea());

        // The pushed total leaves out the 100, since the client would otherwise count it twice.
        Assert.Equal(0, Total(game, BonusType.Construction));
        // A bonus of 100 halves a duration. Construction rounds a half to the even number, 2.5 to
        // 2 and 3.5 to 4, while research drops the fraction and makes 3 of 3.5.
        Assert.Equal(
            (2, 4, 3),
            game.With(p => (p.ConstructionTime(5).Seconds, p.ConstructionTime(7).Seconds, p.ResearchTime(7).Seconds))
        );
    }
}
