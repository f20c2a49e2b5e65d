/*
 * Walks through the orders a player can give for the lord, his gear, chests and commanders while
 * the server's replies are held back. A scenario taps its way to a button and hands over to Order,
 * which gives the order, leaves the screen, lets the reply come or breaks the link, and checks
 * that one request went out and both sides agree. Since the screen has been left, the next step
 * starts again from OpenLord, OpenCommander or the header.
 */
using Zund.LocalServer.Heroes;

namespace Zund.Client.Tests.Heroes;

/// <summary>Each order is given twice and its screen left before the reply, which then comes late or never.</summary>
public class HeroSlowLinkScenarios
{
    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLordsSkillsStaminaAndPresets(bool linkBreaks)
    {
        using var game = Play.From(Saves.Midgame).ResearchPresets(1);
        game.OpenLord().Tap("LordSkills").Tap("Troop_Attack_1").Tap("Add Point");
        // Leaving the screen is what sends the chosen points, so Escape is the order here and
        // there is no button to tap twice.
        Order(game, linkBreaks, "useHeroSkillPoints", () => game.Escape());
        game.OpenLord().Tap("LordSkills").Tap("ResetSkills");
        Order(game, linkBreaks, "useItem", "Ok");
        game.Tap("Header Profile").Tap("Refill Stamina");
        Order(game, linkBreaks, "useItems", "Use");
        game.OpenLord().Tap("LordPresets").Tap("hi_helmet").Tap("Equip").Tap("PresetSave");
        Order(game, linkBreaks, "presetsHandler.save", "Ok");
        game.OpenLord().Tap("Preset Shortcut 1");
        Order(game, linkBreaks, "useItem", "Ok");
        game.OpenLord().Tap("LordPresets").Tap("Reset Preset");
        Order(game, linkBreaks, "useItem", "Ok");
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLordsGear(bool linkBreaks)
    {
        using var game = Play.From(Saves.Maxed);
        game.OpenLord().Tap("hi_helmet");
        Order(game, linkBreaks, "heroHandler.equip", "Equip");
        game.OpenLord().Tap("hi_helmet").Tap("Upgrade");
        Order(game, linkBreaks, "upgradeEquipment", "StartUpgrade");
        game.OpenLord().Tap("supply_slot1").Tap("Equip", beside: "Salt Pork");
        Order(game, linkBreaks, "equipSupply", "Continue");
        game.OpenLord().Tap("supply_slot1");
        Order(game, linkBreaks, "unequipSupply", "TakeOffGear");
        game.Wait(TimeSpan.FromMinutes(11)).OpenLord().Tap("supply_slot1").Tap("Details", beside: "Salt Pork");
        game.Tap("Upgrade");
        Order(game, linkBreaks, "upgradeSupply", "StartUpgrade");
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void AChest(bool linkBreaks)
    {
        using var game = Play.From(Saves.NewPlayer).GiveItems(834, 2).Tap("Items").Tap("Mason's Chest");
        Order(game, linkBreaks, "useItem", "Use");
    }

    [Scenarios]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCommanders(bool linkBreaks)
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders).GiveItems(732, 10).GiveItems(433, 1);
        game.OpenCommander(3);
        Order(game, linkBreaks, "create", "RecruitText");
        game.OpenCommander(1).Tap("Talent 2").Tap("CommanderTalentExchange").Tap("Missing Parts");
        Order(game, linkBreaks, "useItem", "Confirm Exchange");
        game.OpenCommander(1).Tap("Talent 2");
        Order(game, linkBreaks, "upgradeTalent", "Upgrade");
        // However large the grant, the commander stands at level 20 of 30 after the promotion
        // items, as the check below shows.
        game.Server.With(player => player.GrantCommanderXp(1, 9_000_000));
        game.OpenCommander(1).Tap("CommanderPromote").Tap("Use").Wait(6);
        Order(game, linkBreaks, "useItem", "Use Several");
        game.OpenCommander(1).ShouldShow("Level 20/30").Tap("SkillsText").Tap("Troop_Attack_1").Tap("SkillSetMax");
        Order(game, linkBreaks, "useHeroSkillPoints", () => game.Escape());
    }

    [Scenario]
    public void PartsThatArriveAfterTheExchangeHasClosedAreShown()
    {
        using var game = Play.From(Saves.Midgame, LeadersArea.Commanders).OpenCommander(1).Tap("Talent 2");
        // The reply is held back before the exchange is confirmed, so the talent still reads 8 /
        // 10 once the exchange is closed. When the reply gets through, the open window must change
        // to 10 / 10 by itself.
        game.Tap("CommanderTalentExchange").Tap("Missing Parts").Server.Lags = true;
        game.Tap("Confirm Exchange").Escape().Wait(1).ShouldShow("8 / 10").Server.Lags = false;
        game.ShouldShow("10 / 10");
    }

    /// <summary>
    /// For orders given by a button: the double tap comes while the reply is held back, so the
    /// second tap meets an order that is still open.
    /// </summary>
    private static void Order(Play game, bool linkBreaks, string route, string button) =>
        Order(game, linkBreaks, route, () => game.TapTwice(button));

    private static void Order(Play game, bool linkBreaks, string route, Action give)
    {
        // A scenario can use the same route several times, as with useItem, so the count is taken
        // relative to this moment.
        var earlier = game.Sent(route).Count;
        game.Server.Lags = true;
        give();
        game.Escape().Wait(2);
        // The server stops while it still holds the reply, so the client cannot receive it.
        // Clearing Lags first would let it through and make both cases the same.
        if (linkBreaks)
            game.Server.Stop();
        game.Server.Lags = false;
        game.Wait(2);
        if (linkBreaks)
            game.Server.Restart();
        // The last wait stands before the count, so a repeat that is sent late is counted too.
        game.ShouldRecover().ShouldAgreeWithServer().Wait(6);
        // The route is part of both tuples only so that a failure names the order concerned.
        Assert.Equal((route, earlier + 1), (route, game.Sent(route).Count));
    }
}
