/*
 * Checks the player's profile window and the boosts overlay, mostly by changing state on the
 * client or the server and reading the texts and controls that result. Each scenario starts its
 * own game from a save. Controls found early are kept and read again later, so these checks also
 * require the window to update them in place.
 */
using Zund.LocalServer.Heroes;
using Reply = Zund.LocalServer.Reply;

namespace Zund.Client.Tests.Heroes;

public class ProfileScenarios
{
    [Scenario]
    public void TheProfileSumsTheTroopsAndTheFreeBeds()
    {
        using var game = Play.From(Saves.Midgame);
        var beds = HealSelection.Beds;
        Game.Instance.UserTroopsData.UpdateFromJson(JsonNode.Parse("""{"3":{"1":1000},"1":{"3":500}}"""));
        // One troop entry takes every bed and 20 more, so the free beds read -20. The 5 under "9"
        // must be left out, or the figure would be -25.
        Game.Instance.UserInjuredTroops = JsonNode.Parse($$$"""{"1":{"1":{{{beds + 20}}}},"9":{"1":5}}""");

        game.Tap("Header Profile").Wait(1);

        game.ShouldShow("25,000", "1,500", $"-20/{beds:n0}", $"ID:{Game.Instance.User.Id}");
    }

    [Scenario]
    public void AStaminaItemFillsTheBarAndCountsDownOnlyWhenItWasUsed()
    {
        using var game = Play.From(Saves.NewPlayer).Tap("Header Profile").Tap("Refill Stamina").Wait(1);
        // Held across the refusal and the first use, so the same row has to show the new count.
        var count = game.Find("Stamina Item 441").GetInChildren<IconSlot>()!.Amount;
        game.Server.Intercept = (_, _) => new Reply(Reply.Failure);
        // The refused use changes neither the stamina nor the count of 2.
        game.Tap("Use").Wait(1).Tap("Ok").ShouldShow("10,000/10,000");
        Assert.Equal("2", count.Text);

        game.Server.Intercept = null;
        // An item adds 1,000 and may take the stamina over its limit.
        game.Tap("Use").Wait(1).ShouldShow("11,000/10,000");
        Assert.Equal("1", count.Text);

        // The last item is now used, so its row gives way to the offer of the gold shop.
        game.Tap("Use").Wait(1).ShouldShow("12,000/10,000", "GoToGoldShop").ShouldNotShow("Stamina Item 441");
        game.ShouldAgreeWithServer();

        // Goes on into an item of the shop, then back out step by step. The refill window must
        // reappear with the profile still beneath it.
        game.Tap("GoToGoldShop").Wait(1).Tap(Game.Instance.Items.GetItem(11)!.GetTitle()).Wait(1).Escape().Wait(1);
        game.Escape().Wait(1).ShouldShow("StaminaRefillHint");
        Assert.NotNull(GameManager.Instance.ScreenManager.Showing<UnityUIPlayerPofile>());
    }

    [Scenario]
    public void ANewLevelIsAnnouncedAndThePortraitBeckonsUntilItsPointsAreSpent()
    {
        using var game = Play.From(Saves.NewPlayer).Tap("Header Profile").Wait(2);
        var portrait = game.Find("Open Lord").GetInChildren<UIHeroDisplay>()!;
        Assert.False(portrait.IsAnimating);

        // The refresh has stopped at full stamina.
        game.Server.With(player => player.SpendStamina(5_000));
        game.Wait(1);
        // 5,000 of 10,000 leaves half a bar, with a small tolerance for rounding.
        Assert.Equal(0.5f, portrait.Node.GetInChildren<ProgressBar>()!.Value, 0.01f);

        game.Server.With(player => player.GrantXp(100));
        game.Wait(2).ShouldShow("Level 2", "+2", "+27").Tap("Continue");
        Assert.True(portrait.IsAnimating);

        // The tree is still open at this point: spending the last points is enough to stop the
        // beckoning, without leaving the page.
        game.Tap("Open Lord").Tap("LordSkills").Tap("Troop_Attack_1").Tap("SkillSetMax").Wait(1.1);
        Assert.False(portrait.IsAnimating);
        // Wherever the animation is stopped, the portrait must return to its natural size.
        Assert.Equal(Vector3.One, portrait.Node.LocalScale);
        game.Escape().Wait(1).ShouldShow("No skill points to spend");
    }

    [Scenario]
    public void TheBoostsMergeGearIntoTheSkillRowsAndListTheRestOnce()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.LoadConfig(
            """
            {"heroEquipment":{"1":{"11":{"id":11,"type":"Helmet","group":"set1","maxLevel":1,
              "levels":{"1":{"bonuses":{"35":7,"9":2.5,"42":4}}}}}},
             "supplies":{"1":{"id":1,"maxLevel":1,"levels":{"1":{"bonuses":{"9":1}}}}}}
            """
        );
        var state = Game.Instance;
        // Supplies end at a time in Unix seconds: the first still has 600 seconds to run, the
        // second ran out a second ago.
        var now = (int)(state.CurrentUtcTime - DateTime.UnixEpoch).TotalSeconds;
        state.HeroCurrentEquipment.InitCurrentEquipmentItems([new EquipmentItemState().Init(11, 1, 1, true, 1)]);
        state.HeroCurrentSupplies.ReloadEquipment([
            new SuppliesItemState().Init(1, 1, 1, 1, now + 600),
            new SuppliesItemState().Init(1, 1, 1, 2, now - 1),
        ]);
        state.HeroHandler.Hero.UpdateSkillPoints((int)HeroSkillTypes.Type.March_Speed, 1);
        state.HeroHandler.Hero.UpdateSkillPoints((int)HeroSkillTypes.Type.March_Speed_2, 1);

        var overlay = GameManager.Instance.uiScripts.buildingInformationOverlay;
        overlay.ShowHeroBoosts();

        var values = overlay.Node.GetAllInChildren<UIDetailRow>().Select(row => row.rightValues[0].Text).ToList();
        Assert.Equal(10 + 22 + 1, values.Count);
        // The helmet's 2.5 joins the March Speed skills in the 9.5% row instead of getting a row
        // of its own, while its 7 and 4 show up once each. The other 30 rows stay at 0%.
        Assert.Equal(["7%", "9.5%", "4%"], values.Where(value => value != "0%"));
    }
}
