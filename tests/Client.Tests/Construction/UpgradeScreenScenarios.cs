/*
 * Checks the page that upgrades a building and the window that lists requirements: red costs and
 * topping them up, payment in gold, refusals, missing buildings, a busy builder and the gains
 * promised. Scenarios reach the page through the ring, or through OpenCastle, which first
 * redefines the castle's next level so that times, costs and rewards are known. UpgradePlan
 * supplies expected prices where the game's real ones are used. Wallets are changed on the server
 * before the window that depends on them is opened, and a non-null IsBuildingType is awaited as
 * the sign that work has begun.
 */
using Zund.LocalServer;
using static tovo.City.BuildingsTypes;

namespace Zund.Client.Tests.Construction;

public class UpgradeScreenScenarios
{
    [Scenario]
    public void A_red_cost_is_topped_up_from_a_pack_and_the_buttons_appear()
    {
        using var game = Play.From(Saves.Midgame);
        var cost = UpgradePlan.For(game.Building(WALLS).building!).Costs[ResourcesTypes.WOOD];
        // Exactly 500 short, which is the quantity the resource window must preselect below.
        game.Server.With(player => player.Wallet.Stock[ResourceType.Wood] = cost - 500);

        game.TapBuilding(WALLS).Tap("Upgrade").ShouldShow("Click a red cost").ShouldNotShow("Upgrade Now");
        Assert.Equal(new Color(1, 0, 0), CostLabel().Color);

        game.Tap("Cost wood").Wait(0.5);
        var window = GameManager.Instance.uiScripts.uiResourcesAmount;
        Assert.Equal((ResourcesTypes.WOOD, 500u), (window.selectedResource, window.selectedQuantity));

        // Using the pack covers the gap, so the cost turns from red to green and the purchase
        // buttons come back without the page being reopened.
        game.Tap("Use").ShouldShow("Upgrade Now");
        Assert.Equal(new Color(0, 1, 0), CostLabel().Color);
        game.Tap("Start").WaitUntil(() => Game.Instance.IsBuildingType(WALLS) != null);

        // Finds the label anew each time, so the check doesn't rest on an object from before the
        // purchase.
        Label CostLabel() => game.Find("Cost wood").GetInChildren<Label>()!;
    }

    [Scenario]
    public void The_page_stays_until_a_large_price_is_agreed_to()
    {
        using var game = Play.From(Saves.Midgame);
        var price = UpgradePlan.For(game.Building(WALLS).building!).GoldCost;
        // One gold more than the price: a final balance of 1 shows that the price was taken once
        // and that the cancelled attempt cost nothing.
        game.Server.With(player => player.Wallet.Gold = price + 1);
        game.TapBuilding(WALLS).Tap("Upgrade");

        game.Tap("Upgrade Now").ShouldShow("GoldSpendConfirmationPopupText").Tap("Cancel").ShouldShow("Upgrade Now");
        game.Tap("Upgrade Now").Tap("Ok").ShouldShow("Walls Level 12").ShouldNotShow("Upgrade Now");
        Assert.Equal(1u, Game.Instance.GoldAmount);
    }

    [Scenario]
    public void A_refusal_leaves_the_page()
    {
        using var game = Play.From(Saves.Midgame);
        // The interceptor is set once the page is open, because it refuses every request from then
        // on.
        game.TapBuilding(WALLS).Tap("Upgrade").Server.Intercept = (_, _) => new Reply(Reply.Failure);
        game.Tap("Start")
            .ShouldShow("PleaseTryAgainLater")
            .Wait(5)
            .Tap("Upgrade Now")
            .ShouldShow("PleaseTryAgainLater");

        game.Server.Intercept = null;
        // The same page is used again without reopening, which proves that the refusals left its
        // buttons working.
        game.Wait(5).Tap("Start").Wait(1).ShouldNotShow("Upgrade Now").ShouldAgreeWithServer();
    }

    [Scenario]
    public void A_missing_building_is_selected_in_the_city_and_its_upgrade_pointed_at()
    {
        using var game = Play.From(Saves.Midgame);

        // The castle's next level needs walls of level 12, so "Go To" on that line must select the
        // walls.
        game.TapBuilding(CASTLE).Tap("Upgrade").Tap("Go To", beside: "Walls Level 12").Wait(1);
        Assert.Equal(WALLS, CityManager.instance!.selectedItem!.building!.Type);

        game.Tap("Upgrade").ShouldShow("Upgrade Now", "Guide Arrow");
        // The arrow comes from the missing requirement, and no quest guide may be started for it.
        Assert.Null(QuestHelper.Instance.QuestGuide);
    }

    [Scenario]
    public void The_buttons_follow_the_level_its_time_and_its_needs()
    {
        using var game = Play.From(Saves.NewPlayer);

        // The time alone would allow an instant upgrade, but the cost is beyond the player's
        // stock, so the button must stay hidden.
        OpenCastle(game, """{"time": 300, "resources": {"2": 99999999}}""").ShouldNotShow("Upgrade Instantly");

        // A level without costs must not inherit those of the last one shown.
        OpenCastle(game, """{"time": 300}""").ShouldShow("Upgrade Instantly").ShouldNotShow("Upgrade Now");
        // 300 seconds is the last duration offered instantly. At 301, shown as 05:01, the page
        // changes to the paid "Upgrade Now".
        OpenCastle(game, """{"time": 301}""").ShouldShow("Upgrade Now", "05:01").ShouldNotShow("Upgrade Instantly");

        // None of the three items is owned, hence 0/3, and a missing item withholds the purchase
        // button just as a missing resource does.
        OpenCastle(game, """{"time": 301, "requirements": {"items": [{"id": 601, "amount": 3}]}}""")
            .ShouldShow(" 0/3")
            .ShouldNotShow("Upgrade Now")
            .Tap("GetItem")
            .Wait(0.5);
        Assert.Same(GameManager.Instance.uiScripts.uiShowItems.Node, UIWindow.current);
        game.Tap("Close").ShouldShow("Requirements");

        // Tile -1 means the farm doesn't stand in the city yet, so the page offers to build it and
        // neither kind of immediate upgrade.
        UIWindowUpgradeBuilding.Open(BuildingFactory.make(FARM, -1));
        game.ShouldShow("Farm", "Build").ShouldNotShow("Upgrade Now").ShouldNotShow("Upgrade Instantly");
    }

    [Scenario]
    public void A_busy_builder_counts_down_offers_a_speed_up_and_gives_way_when_done()
    {
        using var game = Play.From(Saves.Midgame);
        game.TapBuilding(WALLS).Tap("Upgrade").Tap("Start").ShouldSound("StartBuilding").Wait(1);
        var timer = Game.Instance.GetFastestBuildTimer()!;

        // C# evaluates the call chain before the argument, so TimeLeft is read after the 5 seconds
        // have passed and the text has to match a running countdown.
        game.TapBuilding(UNIVERSITY).Tap("Upgrade").Wait(5).ShouldShow(Utils.FormatTime(timer.TimeLeft - 1));
        // With the builder busy, Start makes the tap sound and sends nothing; the one startUpgrade
        // counted below is that of the walls.
        game.Tap("Start").ShouldSound("Tap").Tap("Speed Up", beside: "Wait").Wait(1);
        Assert.Same(timer, UIWindowSpeedup.TimerPressed);
        Assert.Single(game.Sent("startUpgrade"));

        // What is finished at once takes no builder, and so waits for none.
        OpenCastle(game.Escape(), """{"time": 300}""").ShouldShow("Upgrade Instantly");
        game.ShouldNotShow("Construction in Progress:").Escape();

        // The page stays open while the timer runs out, so it has to notice the end by itself.
        game.TapBuilding(UNIVERSITY).Tap("Upgrade").ShouldShow("Construction in Progress:").Wait(timer.TimeLeft + 3);
        game.ShouldShow("Upgrade Now").ShouldNotShow("Construction in Progress:");
    }

    [Scenario]
    public void The_castle_passes_level_five_only_after_the_teleport_warning()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Set before OpenCastle, which defines the level after the present one: here the 900
        // seconds go to level 6.
        game.Building(CASTLE).building!.Level = 5;

        OpenCastle(game, """{"time": 900}""").Tap("Start").ShouldShow("Before You Upgrade").Tap("Cancel").Wait(1);
        Assert.Empty(game.Sent("startUpgrade"));

        // Refusing the upgrade keeps the city as it was, while the request is still recorded and
        // can be counted.
        game.Server.Intercept = (route, _) => route.EndsWith("startUpgrade") ? new Reply(Reply.Failure) : null;
        OpenCastle(game, """{"time": 900}""").Tap("Start").Tap("Ok").Wait(1);
        Assert.Single(game.Sent("startUpgrade"));
    }

    [Scenario]
    public void Gains_are_added_to_the_present_values_and_experience_counts_its_bonus()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Bonus 42 at 25 percent turns 1000 experience into the 1,250 expected below, so it must
        // arrive before the page is opened.
        game.Push("onRefreshBonuses", """{ "42": 25 }""");

        // March capacity shows the present 500 with the gain beside it. A reward without a known
        // name still gets a readable one: "oddPrize" becomes "Odd prize".
        OpenCastle(game, """{"time": 9, "rewards": {"xp": 1000, "extraMarchCapacity": 1500, "oddPrize": 2}}""")
            .ShouldShow("+1,250", "500 +1,500", "Odd prize");

        // A hero at the top level can gain no experience, so that line must vanish. The odd prize
        // is kept to show that the list of gains is still drawn.
        game.Push("onRefreshHero", $$"""{ "level": {{Game.Instance.HeroHandler.HeroMaxLevel}} }""").Escape();
        OpenCastle(game.Wait(1), """{"time": 9, "rewards": {"xp": 1000, "oddPrize": 2}}""")
            .ShouldShow("Odd prize")
            .ShouldNotShow(Game.Instance.ExperienceName);
    }

    [Scenario]
    public void The_requirements_window_lists_every_need_and_follows_a_purchase()
    {
        using var game = Play.From(Saves.Midgame);
        var walls = game.Building(WALLS).building!;
        var cost = UpgradePlan.For(walls).Costs[ResourcesTypes.WOOD];
        game.Server.With(player => player.Wallet.Stock[ResourceType.Wood] = cost - 500);
        // Lets the changed wallet reach the client before the window reads it.
        game.Frames(5);
        var window = GameManager.Instance.uiScripts.uiBuildingRequirements;

        window.ShowConstructionRequirements(walls);
        UIWindow.Show(window);
        game.ShouldShow("Castle Level 12");
        // The wood is still 500 short, so the window opens with its button disabled.
        Assert.False(game.Find<Button>("Upgrade").Interactable);

        // The line reads as owned over needed with thousands separators, so a cost of 12,000 would
        // be tapped as "11,500 / 12,000".
        game.Tap($"{cost - 500:n0} / {cost:n0}").Tap("Use").ShouldShow("Original time").Wait(1);
        game.Tap("Upgrade").ShouldSound("StartBuilding").WaitUntil(() => Game.Instance.IsBuildingType(WALLS) != null);

        game.Server.With(player => player.Wallet.Add(ResourceType.Wood, cost));
        // The same window now serves research. The march slot needs Troop Attack level 1, so
        // tapping that line leads to the prerequisite, and the running timer must carry its id
        // rather than the march slot's.
        window.ShowResearchRequirements(ResearchTypes.Type.Combat_MarchSlot);
        UIWindow.Show(window);
        game.Tap("Troop Attack Level 1").Wait(0.5).Tap("Research").WaitUntil(() => GameManager.isResearchInProgress);
        Assert.Equal((int)ResearchTypes.Type.Combat_TroopAttack, Game.Instance.ResearchTimer!.TypeId);
    }

    /// <summary>Opens the castle's next level, defined as given.</summary>
    private static Play OpenCastle(Play game, string level)
    {
        // Overwrites the entry after the castle's present level in the client's table, before the
        // page reads it. The server isn't told, so its own definition of the level stays as it
        // was.
        var castle = game.Building(CASTLE).building!;
        Game.Instance.Requirements.ConstructionRequirements.Buildings[CASTLE].Levels.Level[castle.Level + 1] =
            new BuildingLevel(JsonNode.Parse(level));
        UIWindowUpgradeBuilding.Open(castle);
        return game.Wait(0.5);
    }

    [Scenario]
    public void Pointing_at_a_building_from_the_requirements_window_leaves_a_working_city()
    {
        using var game = Play.From(Saves.Midgame);
        var window = GameManager.Instance.uiScripts.uiBuildingRequirements;
        window.ShowConstructionRequirements(game.Building(WALLS).building!);
        UIWindow.Show(window);
        game.Wait(1);

        window.HighlightOn(CASTLE, 12);

        // The window must be gone and the castle must answer a tap, which it couldn't if something
        // were left covering the city.
        game.Wait(1).ShouldNotShow("Original time").TapBuilding(CASTLE).ShouldShow("RingUpgrade");
    }
}
