/*
 * Plays through the HUD of a running game: header counters, footer menus, tooltips, flying
 * rewards, marches and the layout at several screen shapes. A scenario starts from a saved player,
 * changes the state through the server, the game objects or taps, lets simulated time pass, and
 * then reads texts, windows and screen rectangles. Many steps depend on what the step before left
 * open, so their order carries meaning. The waits around counters and flights are chosen to look
 * before, during or after an animation.
 */
namespace Zund.Client.Tests;

public sealed class HudScenarios
{
    /// <summary>
    /// These properties look the instance up on each use, so they also give the current one after
    /// the game has been initialized again.
    /// </summary>
    private static GameManager Manager => GameManager.Instance;
    private static GameHeader Header => UIManager.Instance.GameHeader;
    private static GameFooter Footer => UIManager.Instance.GameFooter;
    /// <summary>
    /// Reads the text on display, which can lag behind the amount in the model while a rise is
    /// waiting.
    /// </summary>
    private static string Food => Header.Counters[0].Text;

    /// <summary>
    /// Names to look up inside the header for the overlap check. They must match the node names
    /// there, because a lookup that finds nothing is used as if it had succeeded.
    /// </summary>
    private static readonly string[] HeaderParts =
    [
        "Header Profile",
        "Header Vip",
        "Header Power",
        "Header Gold",
        "Clock",
    ];

    [Scenario]
    public void The_header_shows_the_player_and_counts_to_each_new_amount()
    {
        using var game = Play.From(Saves.Midgame).Wait(2.5);
        var user = Game.Instance.User;
        game.ShouldShow(
            "VIP 4",
            "12k",
            "400k",
            Utils.FormatNumber(user.Power),
            "avatar_102",
            $"UTC {Clock.UtcNow:dd/MM HH:mm}"
        );

        game.Server.With(player => player.Wallet.AddGold(500));
        game.ShouldShow("12.5k");

        var food = Game.Instance.getResource(ResourcesTypes.FOOD)!.AmountProperty;
        food.Value = 600_000;
        // A rise is held back: after 1.4 seconds the old 400k still stands, and by 2.2 seconds the
        // new amount has arrived.
        game.Wait(1.4);
        Assert.Equal("400k", Food);
        game.Wait(0.8);
        Assert.Equal("600k", Food);

        // A rise that is still waiting must not land on top of a later fall, or of a return to what is shown.
        for (var round = 0; round < 2; round++)
        {
            // The first round starts with 600k on display, so 100,000 is a fall; the second starts
            // at 100k, so it is a return to the shown amount. The last look comes 3.1 seconds
            // after the rise, well past the time a rise takes to arrive.
            food.Value = 900_000;
            game.Wait(0.5);
            food.Value = 100_000;
            game.Wait(0.6);
            Assert.Equal("100k", Food);
            game.Wait(2);
            Assert.Equal("100k", Food);
        }

        // The fill runs from 0.64 when empty to 0.89 when full: half gives 0.64 + 0.25 * 0.5 =
        // 0.765. A capacity of zero counts as empty and must not lead to a division by it.
        foreach (var (amount, capacity, fill) in new[] { (50, 100, 0.765f), (100, 100, 0.89f), (5, 0, 0.64f) })
        {
            game.Push("onRefreshStamina", new { amount, capacity });
            Assert.Equal(fill, Header.StaminaBar.FillAmount, 0.001f);
        }

        game.Tap("Header Iron");
        Assert.Equal(Manager.uiWindows.resourcesItemsQuantity, UIWindow.current);
        // The tap must both open the window and choose the resource it stands for.
        Assert.Equal(ResourcesTypes.IRON, Manager.uiScripts.uiResourcesAmount.SelectedResource);
    }

    [Scenario]
    public void The_footer_counts_news_and_opens_its_menus()
    {
        using var game = Play.From(Saves.Midgame);
        // The items badge adds up the amounts, 2 + 1 = 3, not the two entries. The mail badge adds
        // reports, conversations and system messages: 2 + 5 + 0 = 7.
        GameManager.RecentItems = new() { [11] = 2, [21] = 1 };
        GameManager.UpdateCompletedQuests.Value = 4;
        (Game.Instance.UnreadReports, Game.Instance.UnreadConversations) = (2, 5);
        Game.Instance.UnreadSystemMessages = 0;
        Assert.Equal(
            (3, 4, 7),
            (
                Footer.itemsButton.NotificationCount,
                Footer.missionsButton.NotificationCount,
                WindowGameOverlay.Instance.MailButton.NotificationCount
            )
        );

        game.ShouldNotShow("Commanders").Tap("Items").ShouldShow("Inventory").Tap("Close").Wait(1);
        game.Tap("MoreButton").ShouldShow("MoreMenuOptions").ShouldNotShow("GoogleAchievements").Tap("MoreMenuPrivacy");
        Assert.Equal([Constants.PRIVACY_POLICY_URL], game.Browser.Opened);

        // Escape closes only the about window and leaves the menu beneath it open; Close then ends
        // the menu too, and the city view is the current window again.
        game.Tap("MoreMenuAbout")
            .ShouldShow("Version: 1.0.0+1")
            .Escape()
            .ShouldShow("MoreMenuAbout")
            .Tap("Close")
            .Frames(2);
        game.ShouldNotShow("MoreMenuAbout");
        Assert.Equal(Manager.uiWindows.cityView, UIWindow.current);

        // Hidden buttons must refuse taps as well as vanish, and ShowUI has to bring both back.
        UIManager.Instance.HideUI();
        Assert.Throws<PlayException>(() => game.Tap("MoreButton"));
        UIManager.Instance.ShowUI();
        // The barracks open as a screen and not as a window, so the current window is still the
        // city view while the screen manager has a current screen.
        game.Tap("MoreButton").Tap("MoreMenuBarracks").Wait(1);
        Assert.Equal(Manager.uiWindows.cityView, UIWindow.current);
        Assert.NotNull(Manager.ScreenManager.Current);
    }

    [Scenario]
    public void The_view_switches_both_ways()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Kept to tell the two views apart: the main camera must differ on the map and be this
        // very one after the return.
        var cityCamera = Camera.Main;
        game.Tap("Kingdom").Wait(1).ShouldShow("Coordinates", "kingdom_view_icon").ShouldNotShow("HudBuild");
        Assert.NotEqual(cityCamera, Camera.Main);
        // Opening and closing a menu must lead back to the map, not to the city.
        game.Tap("MoreButton").Tap("Close").ShouldShow("Coordinates");

        game.Tap("City").Wait(1).ShouldShow("HudBuild", "world_view_icon").ShouldNotShow("Coordinates");
        Assert.Equal(cityCamera, Camera.Main);

        // Starting again from the map must not carry the map over: after logging in the player is
        // in the city.
        game.Tap("Kingdom").Wait(1);
        Manager.ReInitGame();
        game.LogIn().Wait(1).ShouldShow("HudBuild", "world_view_icon").ShouldNotShow("Coordinates");
    }

    [Scenarios]
    [InlineData(Align.BottomLeft, TooltipOrientation.BottomLeft, false)]
    [InlineData(Align.TopLeft, TooltipOrientation.TopLeft, false)]
    [InlineData(Align.BottomRight, TooltipOrientation.BottomRight, true)]
    [InlineData(Align.TopRight, TooltipOrientation.TopRight, true)]
    public void A_tooltip_stays_on_the_screen_until_a_tap_elsewhere(
        Align corner,
        TooltipOrientation expected,
        bool mirrored
    )
    {
        using var game = Play.From(Saves.NewPlayer);
        // The right corners are tried on a mirrored screen, so the tooltip has to choose its side
        // from where the reward really appears.
        Screen.Mirrored = mirrored;
        var reward = ShowReward(corner, QuestReward.Gold);
        game.Tap(reward).Wait(0.3).ShouldShow("1,500 Gold", "GoldPack");

        var box = game.Find("Tooltip").Widget.ScreenRect;
        Assert.Equal(expected, Manager.uiScripts.UiTooltipModal.Orientation);
        // Testing the lowest and highest corner is enough to prove that the whole box lies on the
        // screen.
        Assert.True(Screen.Rect.Contains(box.Min) && Screen.Rect.Contains(box.Max), $"{box} leaves the screen");
        Assert.True(Vector2.Distance(box.Center, reward.Node.Widget.ScreenRect.Center) < 320);

        // A tap on the tooltip itself leaves it open. The middle of the screen lies outside it for
        // each corner, so the second tap closes it.
        game.TapAt(box.Center).ShouldShow("1,500 Gold");
        game.TapAt(Screen.Size / 2).ShouldNotShow("1,500 Gold");
    }

    [Scenario]
    public void A_tooltip_says_its_text_once()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Tap(ShowReward(Align.BottomLeft, QuestReward.AlliancePoints)).Wait(0.3);
        // Single fails on two equal texts as well as on none, so a tooltip that gave the same
        // words as title and description would be caught.
        Assert.Single(game.Texts, "1,500 Alliance Points");
    }

    [Scenarios]
    [InlineData("en")]
    [InlineData("ar")]
    public void A_collected_reward_flies_to_its_counter(string language)
    {
        using var game = Play.From(Saves.NewPlayer);
        Localization.Language = language;
        // Setting the language is followed by a forced check of the reading direction, and two
        // frames let the layout settle before positions are compared.
        Manager.CheckIfRTL(forceRefresh: true);
        game.Frames(2);
        var reward = ShowReward(Align.BottomLeft, QuestReward.Food);
        // The trigger must be on the node before OnCollect, which is what sets the icon flying.
        reward.Node.Add<UIMovingRewardTrigger>();
        reward.OnCollect();
        var icon = Manager.uiComponents.overlayHolder.GetInChildren<UIMovingRewardObject>()!.Node;
        Assert.True(Vector2.Distance(icon.Widget.ScreenRect.Center, reward.Node.Widget.ScreenRect.Center) < 1);

        var counter = Header.Counters[0].Icon.Node;
        // The counter changes its scale when the reward arrives, so this waits for the landing
        // without relying on the length of the flight. At that moment the icon must be on the
        // counter.
        game.WaitUntil(() => counter.LocalScale != Vector3.One);
        Assert.True(Vector2.Distance(icon.Widget.ScreenRect.Center, counter.Widget.ScreenRect.Center) < 1);
        game.Wait(0.5);
        Assert.Equal((false, Vector3.One), (icon.Active, counter.LocalScale));

        // The same icon node serves the next flight, so it has to be active and fully opaque again
        // after having been put away.
        reward.OnCollect();
        Assert.Equal((true, 1), (icon.Active, icon.Require<Panel>().Alpha));
        // Resizing in mid flight moves the counter, and the icon must still land on it where it is
        // now, not where it was at the start.
        game.Wait(0.3).Resize(16, 9).WaitUntil(() => counter.LocalScale != Vector3.One);
        Assert.True(Vector2.Distance(icon.Widget.ScreenRect.Center, counter.Widget.ScreenRect.Center) < 1);

        // The second flight has to be over before the icon is used a third time, now with the
        // sprite of another reward.
        game.Wait(2);
        var points = ShowReward(Align.BottomRight, QuestReward.AlliancePoints);
        points.Node.Add<UIMovingRewardTrigger>();
        points.OnCollect();
        Assert.Equal("alliance_points", icon.GetInChildren<Image>()!.SpriteName);
    }

    [Scenario]
    public void A_right_to_left_language_mirrors_the_hud_and_taps_still_land()
    {
        using var game = Play.From(Saves.Midgame);
        // The switch button starts in the left quarter of the screen and must end in the right
        // one, so the later check cannot pass on a layout that never moved.
        Assert.True(Footer.SwitchViewButton.Widget.ScreenRect.Center.X < Screen.Width / 4);
        Localization.Language = "ar";
        Manager.CheckIfRTL(forceRefresh: true);
        game.Wait(3);
        Assert.True(Footer.SwitchViewButton.Widget.ScreenRect.Center.X > Screen.Width * 3 / 4);

        // Tapping a bare position near the lower left corner proves that hit testing is mirrored
        // along with the drawing: the more button is now there.
        game.TapAt(new Vector2(110, 90)).ShouldShow("MoreMenuOptions").Tap("Close");
        game.Tap("Kingdom").Wait(1).ShouldShow("Coordinates");
    }

    [Scenario]
    public void A_pop_up_answers_once_and_a_march_needs_a_free_slot()
    {
        using var game = Play.From(Saves.NewPlayer);
        List<UIPopupState> answers = [];
        var question = Node.With<UIPopUp>().In(Manager.uiComponents.uiModalHolder);
        question.SetClickDelegate(answers.Add);
        // Both taps fall outside the question. The first cancels it, and the second, coming while
        // it may still be closing, must add no further answer.
        game.Frames(2).TapAt(new Vector2(40, 400)).TapAt(new Vector2(40, 500)).Wait(1);
        Assert.Equal([UIPopupState.CANCEL], answers);
        Assert.False(question.IsAlive());

        var selections = 0;
        // With a slot free the selection runs at once. With the capacity at 0 a scout still goes,
        // making two, while the other kind is refused with a message and its callback is not run.
        UIManager.Instance.OnUserTryCreateMarch(() => selections++, MarchPanelWindowScript.CreateMarchType.Other, null);
        Game.Instance.ActiveMarchesCapacity = 0;
        UIManager.Instance.OnUserTryCreateMarch(() => selections++, MarchPanelWindowScript.CreateMarchType.Scout, null);
        UIManager.Instance.OnUserTryCreateMarch(() => selections++, MarchPanelWindowScript.CreateMarchType.Other, null);
        game.ShouldShow("No March Available");
        Assert.Equal(2, selections);
    }

    [Scenario]
    public void A_blocked_area_takes_no_taps_and_leaves_the_others_alone()
    {
        using var game = Play.From(Saves.NewPlayer);
        WindowGameOverlay.Instance.BlockBottomArea(true);
        // Blocking the bottom area must stop the build and mail buttons, yet leave the boosters,
        // which lie elsewhere, open to taps.
        Assert.Throws<PlayException>(() => game.Tap(WindowGameOverlay.Instance.BuildButton));
        Assert.Throws<PlayException>(() => game.Tap("Mail"));
        game.Tap("BoostersMenuTitle").Tap("Close");

        WindowGameOverlay.Instance.BlockBottomArea(false);
        game.Tap(WindowGameOverlay.Instance.BuildButton);
        Assert.True(UIManager.Instance.BuildMenu!.IsOpen);
    }

    [Scenario]
    public void The_stamina_bolt_refills_the_bar_from_the_items_of_a_grown_city()
    {
        using var game = Play.From(Saves.Midgame);
        var gold = Game.Instance.GoldAmount;
        game.Tap("Header Stamina").Tap("Confirm").Wait(1);
        var stamina = Game.Instance.HeroHandler.Stamina!;
        // The amount may exceed the capacity, since items are used up whole. Unchanged gold shows
        // that the refill was paid with items.
        Assert.Equal((true, gold), (stamina.Amount >= stamina.Capacity, Game.Instance.GoldAmount));
    }

    /// <summary>
    /// Places a reward of 1500 near the given corner, with a margin that keeps it off the edge, and
    /// fills it in before it joins the modal holder.
    /// </summary>
    private static UIMiniRewardsDisplay ShowReward(Align corner, QuestReward kind)
    {
        var reward = Node.With<UIMiniRewardsDisplay>().Align(corner).Margin(20, 130);
        reward.Set(new(1500, kind));
        return reward.In(Manager.uiComponents.uiModalHolder);
    }

    [Scenarios]
    [InlineData(false, 9, 16)]
    [InlineData(true, 9, 16)]
    [InlineData(false, 16, 9)]
    [InlineData(true, 16, 9)]
    [InlineData(false, 4, 3)]
    [InlineData(true, 4, 3)]
    [InlineData(true, 5, 4)]
    [InlineData(true, 10, 9)]
    public void Nothing_overlaps_when_all_its_parts_show_at_once(bool onMap, int width, int height)
    {
        using var game = Play.From(Saves.Midgame).Resize(width, height);
        // One march goes out and one comes in, so that the march panel and the incoming warning
        // both take up room.
        game.Order(March.Type.Attack, game.CastleOf("Morgause"));
        game.Lord("Aldric").Attacks();
        if (onMap)
            game.OpenMap();
        game.Wait(2).ShouldShow("HudIncoming").UnfoldOffers().Frames();
        var hud = WindowGameOverlay.Instance;
        // The menu of the view that is not showing is left out, as its buttons never share the
        // screen with the others.
        var otherView = onMap ? hud.CityMenu : hud.KingdomMenu;
        var buttons = hud
            .Node.GetAllInChildren<FooterButton>(includeInactive: true)
            .Select(button => button.Node)
            .Where(button => !button.IsWithin(otherView) && !button.IsWithin(hud.IncomingMarchButton))
            .ToList();
        // Activating a button is not enough if something above it is hidden, so the loop climbs to
        // the HUD node and switches on each step. It ends there because the buttons were all found
        // beneath that node.
        foreach (var button in buttons)
            for (var node = button; node != hud.Node; node = node.Parent!)
                node.SetActive(true);

        Node[] parts =
        [
            .. buttons,
            hud.Queue,
            hud.MissionsPanel,
            .. onMap ? [hud.MapIndicators] : Array.Empty<Node>(),
            UIManager.Instance.ChatPreview,
            game.Find("March Panel"),
            .. Header.Counters.Select(counter => counter.Node),
            .. HeaderParts.Select(name => Header.Node.FindDeep(name)!),
            Footer.SwitchViewButton,
            .. Footer.Node.GetAllInChildren<FooterButton>().Select(button => button.Face),
        ];

        // Each part is compared only with those after it, so no part meets itself and no pair is
        // reported twice. The names in the result tell which two collide.
        Assert.Empty(
            from first in parts.Index()
            from second in parts.Skip(first.Index + 1)
            where first.Item.Widget.ScreenRect.Overlaps(second.Widget.ScreenRect)
            select $"{first.Item.Name} and {second.Name}"
        );
    }

    [Scenario]
    public void NoButtonMovesBesideTheOpenMail()
    {
        using var game = Play.From(Saves.Midgame).Resize(1600, 900);
        game.Lord("Brenna").Does("askForHelp");
        var helpAll = game.ShouldShow("HudHelpAll").Find("HudHelpAll").Widget;
        // The place is taken before the mail opens. Opening it hides the mail button, and the
        // remaining button must not slide into the gap on this wide screen.
        var place = helpAll.ScreenRect;
        game.OpenMail().ShouldNotShow("HudMail");
        Assert.Equal(place, helpAll.ScreenRect);
    }
}
