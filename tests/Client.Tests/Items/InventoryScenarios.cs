/*
 * Plays through the inventory window, its item dialog and the gold shop as a player would, by
 * tapping and typing on visible names. A scenario starts from a save, may change the server's
 * player through Server.With, then compares what the screen shows with the client's item counts.
 * The client state sits in the Game and GameManager singletons, which the helpers read anew at
 * each call. Server-side changes need frames, a wait or a new login before the client is checked.
 */
using Zund.LocalServer.Items;
using Zund.LocalServer.Store;

namespace Zund.Client.Tests.Items;

public class InventoryScenarios
{
    private const int Food = 11;
    private const int LargeFood = 12;
    private const int Minute = 101;
    private const int ProvisionsChest = 801;

    private static GameManager Manager => GameManager.Instance;
    private static ulong FoodStock => Game.Instance.getResource(ResourcesTypes.FOOD).Amount;

    /// <summary>
    /// Looks the item up again on each call, so an amount read after a use is the current one. An
    /// id without an entry would make the callers throw.
    /// </summary>
    private static Item Get(int id) => Game.Instance.Items.GetItem(id)!;

    private static string Title(int id) => Get(id).GetTitle();

    private static Play Open(Saves save = Saves.NewPlayer) => Play.From(save).Tap("Items");

    /// <summary>
    /// Inactive badges are searched too, so a tab whose badge is hidden can still be read. Single
    /// fails if the tab has none or several.
    /// </summary>
    private static int Badge(Play game, string tab) =>
        game.Find<Toggle>(tab).Node.GetAllInChildren<CounterBadge>(includeInactive: true).Single().Count;

    private static string CountOn(Play game, int id) => game.Find(Title(id)).GetInChildren<IconSlot>()!.Amount.Text;

    [Scenario]
    public void ThreeFoodItemsAreUsedFromTheirTile()
    {
        using var game = Open();
        var stock = FoodStock;

        // The amount starts at 1, so two taps on Plus make 3. Three items of 1,000 food add 3,000
        // to the stock, and the tile's count falls from 10 to 7.
        game.Tap(Title(Food)).Tap("Plus").Tap("Plus").Tap("Use");

        Assert.Single(Manager.uiLayers.Root.GetAllInChildren<UIMovingRewardObject>());
        game.ShouldShow("You received 3,000 Food.").ShouldNotShow("Amount Field");
        Assert.Equal(("7", stock + 3000), (CountOn(game, Food), FoodStock));
    }

    [Scenario]
    public void TheTypedAmountStaysWithinWhatIsOwned()
    {
        using var game = Open().Tap(Title(Food));
        var field = game.Find<TextField>("Amount Field");

        game.Type("Amount Field", "99");
        // Ten are owned, so 99 becomes 10 and Plus is disabled; further down, 0 becomes 1 and
        // Minus is disabled.
        Assert.Equal(("10", false), (field.Text, game.Find<Button>("Plus").Interactable));
        game.Type("Amount Field", "0");
        Assert.Equal(("1", false), (field.Text, game.Find<Button>("Minus").Interactable));
        // An empty field is not corrected to 1. It stays open for typing, and Use is disabled
        // meanwhile.
        game.Type("Amount Field", "");
        Assert.False(game.Find<Button>("Use").Interactable);

        game.Tap("UseAll").Tap("Use").ShouldNotShow("Amount Field");
        Assert.Equal(0, Get(Food).Amount);
    }

    [Scenario]
    public void AChestListsItsContentsAndItsYieldIsNewUntilSeen()
    {
        using var game = Open(Saves.Midgame);
        const int key = 660;
        const int gift = 808;
        game.Server.With(player => player.Get<Inventory>().Spend(new Dictionary<int, int> { [104] = 6 }));

        game.Tap(Title(gift)).ShouldShow("ChestContents", Title(key), Title(104)).Tap("Use");

        // Read before either tab is visited. Opening the speed-up tab then clears that tab's badge
        // and leaves the other at 2.
        Assert.Equal((1, 2), (Badge(game, "ItemsTabSpeedUps"), Badge(game, "ItemsTabOther")));
        Assert.Equal("2", CountOn(game, 62));
        game.Tap("ItemsTabSpeedUps").ShouldShow("NewItem", Title(104)).Wait(2).ShouldNotShow("NewItem");
        Assert.Equal((0, 2), (Badge(game, "ItemsTabSpeedUps"), Badge(game, "ItemsTabOther")));

        game.Tap("Close").Tap("Items");
        // A reopened window starts on Resources again, not on the tab that was last used.
        Assert.True(game.Find<Toggle>("Resources").IsOn);
    }

    [Scenarios]
    [InlineData(LargeFood, 0)]
    [InlineData(Food, 9)]
    public void TwoQuickTapsSpendOneItemAndARestartKeepsTheCount(int id, int left)
    {
        // The two rows cover a stock of one, where the item disappears, and a stock of ten, where
        // nine remain and a second use would be possible.
        using var game = Open().Tap(Title(id));
        // The position is taken before the first press because the second tap aims at the screen
        // point, whatever has become of the button by then.
        var use = game.Find("Use").Widget.ScreenRect.Center;

        game.PressAt(use);
        Input.ReleasePointer();
        game.Frames().TapAt(use).Wait(1);

        Assert.Single(game.Sent("useItem"));
        // Logging in after a relaunch reads the count afresh, which shows that the server also
        // spent one item and not two.
        game.Relaunch(again =>
        {
            again.LogIn();
            Assert.Equal(left, Get(id).Amount);
        });
    }

    [Scenario]
    public void AScreenThatOpensOnTheReplyOutlivesTheClosingDialog()
    {
        using var game = Open().Tap(Title(Food));
        game.PressAt(game.Find("Use").Widget.ScreenRect.Center);
        Input.ReleasePointer();
        game.Frames();

        // Opened after the press on Use but before the dialog has gone. The dialog's closing must
        // remove itself and not whichever screen is then on top.
        Manager.ScreenManager.Show<UIModalTextDisplay>().SetText("Your gifts");

        game.Wait(1).ShouldShow("Your gifts").ShouldNotShow("Amount Field").Escape();
        game.Tap("ItemsTabSpeedUps").ShouldNotShow("ItemsTabCommanders");
    }

    [Scenario]
    public void TheBadgeCountsOnlyWhatATileShows()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.With(player => player.Award(new Dictionary<int, int> { [2002] = 1, [Minute] = 2 }));
        game.Frames(3);
        // Both awards reach the client, yet 2002 gets no marker, since the badge would otherwise
        // count something the player cannot find on a tile.
        Assert.Equal([Minute], GameManager.RecentItems.Keys);
    }

    [Scenario]
    public void NothingCountsAsNewThatIsGoneAfterALogIn()
    {
        using var game = Play.From(Saves.Midgame).EnterArena();
        // Pushed straight to the client during the match. Coming home loads the items again, and
        // the marker for 903 has to go with them.
        game.Push("onRefreshItems", new { items = new Dictionary<string, int> { ["903"] = 2 } });
        Assert.Contains(903, GameManager.RecentItems.Keys);

        game.OutlastRivals().Tap("ArenaGoHome").Wait(2);

        Assert.DoesNotContain(903, GameManager.RecentItems.Keys);
    }

    [Scenario]
    public void APackOfBooksFromTheGoldShopBringsItsBooks()
    {
        using var game = Play.From(Saves.Maxed).Tap("Items");
        var books = Get(603).Amount;
        game.Tap("ItemStore").Tap("ItemsTabOther").Tap(Title(604)).Tap("Buy").Wait(1);
        // Buying is enough: the pack 604 is turned into 100 of item 603 without a separate use.
        Assert.Equal(books + 100, Get(603).Amount);
    }

    [Scenario]
    public void TheGoldShopOffersOnlyWhatCanStillDoSomething()
    {
        using var game = Play.From(Saves.Maxed).Tap("Items").Tap("ItemStore").Tap("ItemsTabOther");
        // With everything maxed these three are hidden. The block below lowers the hero, VIP and
        // bookmark state on the server, and the new login carries that to the client.
        game.ShouldNotShow(Title(421)).ShouldNotShow(Title(401)).ShouldNotShow(Title(653)).Escape().Escape();
        game.Server.With(player =>
        {
            player.Get<LocalServer.Heroes.Hero>().Level--;
            player.Get<Vip>().Level--;
            player.Get<BookmarkSlots>().Capacity = 40;
            player.Get<Inventory>().Spend(512, 250);
        });

        game.LogInAgain().Tap("Items").Tap("ItemStore").Tap("ItemsTabOther").ShouldShow(Title(421), Title(401));
        // Nine is typed but two are bought. At five slots apiece, two lift the capacity from 40 to
        // 50. The bought items are still unused, yet the shop stops offering more, so owned ones
        // count towards the limit.
        game.Tap(Title(512)).Type("Amount Field", "9").Tap("Buy").Wait(1);
        Assert.Equal(2, Get(512).Amount);
        game.Wait(5).ShouldNotShow(Title(512));
    }

    [Scenario]
    public void NoMoreVipPointsAreOfferedThanLeadToTheHighestLevel()
    {
        const int points = 403;
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player =>
        {
            (player.Get<Vip>().Level, player.Get<Vip>().Points) = (14, 185_001);
            // Tops the stock up to exactly ten, whatever the save held, which the later counts
            // rely on.
            player.Get<Inventory>().Give(points, 10 - player.Get<Inventory>().Count(points));
            player.Wallet.AddGold(100_000);
        });

        // The ten already owned exceed the three still needed, so the shop hides this item while
        // it goes on offering the smaller one.
        game.Wait(1)
            .Tap("Items")
            .Tap("ItemStore")
            .Tap("ItemsTabOther")
            .ShouldShow(Title(402))
            .ShouldNotShow(Title(points));
        game.Escape().Tap("ItemsTabOther").Tap(Title(points)).Tap("UseAll");
        // UseAll stops at three of the ten, the number that reaches the highest level.
        Assert.Equal(3, game.Find<TextField>("Amount Field").Number);

        game.Escape().Escape().Tap("Header Vip").Tap("Get Points").Wait(1).Tap("GetAndUse", beside: Title(402));
        game.Type("Amount", "99");
        Assert.Equal(15, game.Find<TextField>("Amount").Number);
        game.Press(Key.Enter).Escape().Tap("Use", beside: Title(points)).Tap("Confirm").Wait(1);
        // Ten owned less the three used leaves 7, and the level has moved from 14 to 15.
        Assert.Equal((7, 15u), (Get(points).Amount, Game.Instance.VipState.Value!.Level));
        game.ShouldShow("VIP Level 15").ShouldNotShow("GetAndUse");
        game.Escape().ShouldShow("Days in a row").ShouldNotShow("Come back tomorrow");
    }

    [Scenario]
    public void NoMoreExperienceIsOfferedThanLeadsToTheHighestLevel()
    {
        const int book = 422;
        using var game = Play.From(Saves.Midgame).GiveItems(book, 10).GiveItems(244, 1);
        game.Server.With(player =>
        {
            var lord = player.Get<LocalServer.Heroes.Hero>();
            (lord.Level, lord.Xp) = (Game.Instance.HeroHandler.HeroMaxLevel - 1, 0);
            // Starts at zero experience one level below the top and adds all but 1,500 of what the
            // last level takes, so exactly 1,500 are missing.
            lord.AddXp((long)Game.Instance.HeroHandler.GetLevelExperienceCap(lord.Level + 1) - 1500);
        });
        game.LogInAgain();

        Manager.uiScripts.uiItems.ShowInStore(Title(book));
        game.Wait(1).ShouldNotShow(Title(book)).Tap("My Items").Wait(1).Tap("Use", beside: Title(book)).Wait(1);
        // Ten books are owned, but two already cover the missing 1,500.
        Assert.Equal(2, game.Find<TextField>("Amount").Number);

        game.Escape().Escape().Wait(1).Tap("Header Experience").Wait(1);
        Assert.Equal(1500, game.Find<TextField>("Amount").Number);
        game.Type("Amount", "99999").Press(Key.Enter).Wait(1);
        // 99,999 was typed and confirmed with Enter, and the field falls back to 1,500, with Plus
        // disabled at that limit.
        Assert.Equal(1500, game.Find<TextField>("Amount").Number);
        Assert.False(game.Find<Button>("Plus").Interactable);
        game.Tap("Confirm").Wait(3).ShouldRecover().Tap("BoostersMenuTitle");
        game.ShouldShow("gatheringSpeedBoosterTitle").ShouldNotShow("lordXpBoosterTitle");
    }

    [Scenario]
    public void ABuilderItemLeadsToTheHutAndBack()
    {
        using var game = Open().Tap("ItemsTabOther").Tap(Title(652)).Tap("GoToItemScreen");
        Assert.Equal("Builders Hut", Manager.ScreenManager.Current!.Node.Name);
        // The inventory must be out of the way while the hut is open. The first Escape below
        // returns to it with the same item still selected.
        Assert.Null(Manager.ScreenManager.Showing<UIWindowInventory>());

        game.Escape().ShouldShow(Title(652)).Escape().Tap("Items").ShouldShow(Title(Food));
    }

    [Scenario]
    public void EachKindGetsItsActionAndItsFlights()
    {
        using var game = Play.From(Saves.NewPlayer);
        (int Id, ItemAction Action, int Flights)[] cases =
        [
            (Food, ItemAction.MultipleUse, 3),
            (211, ItemAction.SingleUse, 0),
            (Minute, ItemAction.None, 0),
            (660, ItemAction.Information, 0),
            (502, ItemAction.None, 0),
            (503, ItemAction.SingleUse, 0),
            (ProvisionsChest, ItemAction.Pack, 5),
            (833, ItemAction.Pack, 6),
            (421, ItemAction.None, 0),
            (441, ItemAction.MultipleUse, 0),
        ];
        // Flights are asked for a count of 3. Food gives three, one per item used, while the
        // chests give 5 and 6, so for packs the number does not simply follow the count.
        Assert.Equal(cases, cases.Select(c => (c.Id, Get(c.Id).BagAction, ItemFeedback.Flights(Get(c.Id), 3).Count())));
    }

    [Scenario]
    public void WhateverOffersAnAmountCanBeUsedTwoAtATime()
    {
        using var game = Play.From(Saves.Maxed);
        // Level 1 leaves room for experience and VIP points, which a maxed player could not use.
        // One item per server category is then tried.
        game.Server.With(player => player.Get<LocalServer.Heroes.Hero>().Level = player.Get<Vip>().Level = 1);
        var offered = Enum.GetValues<ItemsHandler.ItemCategory>()
            .SelectMany(Game.Instance.Items.GetMyItems)
            .Where(item => item.BagAction is ItemAction.MultipleUse or ItemAction.Pack)
            .DistinctBy(item => item.ServerCategory)
            .ToList();
        foreach (var item in offered)
        {
            Manager.UseItem(item, 2);
            game.Wait(1);
            // The listed item keeps the amount from before the use, while Get returns the current
            // one; they must differ by two. The category on both sides names the culprit when this
            // fails.
            Assert.Equal((item.ServerCategory, item.Amount - 2), (item.ServerCategory, Get(item.IntegerId).Amount));
        }
    }

    [Scenario]
    public void EveryOwnedItemOpensAndFits()
    {
        using var game = Open(Saves.Maxed).Tap(Title(Food));
        // One dialog serves all items, so leftovers from the previous item would also show up in
        // the layout check.
        var dialog = game.Find<UIModalItemInformation>("Amount Field");
        foreach (
            var item in Enum.GetValues<InventoryView>()
                .SelectMany(ServiceLocator.Get<UIWindowInventory>()!.GetItemsList)
        )
        {
            dialog.ShowItemInfo(item);
            game.Frames().ShouldLookRight();
        }
    }

    [Scenario]
    public void TheTilesFadeInAndStayAtTheirTopUntilThen()
    {
        using var game = Play.From(Saves.Maxed);
        var screen = GameManager.Instance.ScreenManager.Show<UIWindowInventory>();
        var entrance = screen.Node.GetAllInChildren<ListEntrance>(includeInactive: true).Single().Node;
        // A height of 200 makes the list short enough to scroll.
        var (list, panel) = (entrance.Height(200).Require<ScrollView>(), entrance.Require<Panel>());

        game.Wait(0.3);
        list.ScrollToEnd();
        game.Frames();
        // While the tiles are still transparent, scrolling to the end must have no effect. After
        // the longer wait the same call moves the list.
        Assert.Equal((0, 0), (panel.Alpha, list.Position.Y));

        game.Wait(1);
        list.ScrollToEnd();
        game.Frames();
        Assert.Equal((1, true), (panel.Alpha, list.Position.Y > 0));
    }
}
