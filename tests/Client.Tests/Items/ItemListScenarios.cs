/*
 * Covers the row-based item lists: the items window with its store, the resource window, the arena
 * lists and the reusable UseItemsHelper list. Windows are mostly opened directly through
 * UIWindow.Show or a script instead of by tapping through menus. The scenarios then use or buy
 * items, or let the server give some, and check that the open rows follow the counts. Rows are
 * UIItem components, whose Item and ItemKind tell what they currently show.
 */
using Zund.LocalServer.Items;

namespace Zund.Client.Tests.Items;

public class ItemListScenarios
{
    private const int Food = 11;
    private const int LargeFood = 12;

    private static GameManager Manager => GameManager.Instance;

    private static Item Get(int id) => Game.Instance.Items.GetItem(id)!;

    private static string Title(int id) => Get(id).GetTitle();

    private static Play OpenItems(Saves save)
    {
        var game = Play.From(save);
        UIWindow.Show(Manager.uiWindows.items);
        return game;
    }

    /// <summary>
    /// With 10,000 gold the question starts at a total of 5,000; with 100 gold it starts at 90.
    /// Spending 89 of 100 does not ask, so a share of half is not enough by itself. Zero of zero
    /// must not ask either.
    /// </summary>
    [Theory]
    [InlineData(4999, 10000, false)]
    [InlineData(5000, 10000, true)]
    [InlineData(89, 100, false)]
    [InlineData(90, 100, true)]
    [InlineData(0, 0, false)]
    public void LargePurchasesNeedConfirming(long total, long gold, bool asks) =>
        Assert.Equal(asks, GoldSpending.NeedsConfirmation(total, gold));

    [Scenario]
    public void ALargePurchaseAsksFirstAndTooLittleGoldOffersTheStore()
    {
        using var game = OpenItems(Saves.Midgame).Tap("ItemStore").Tap("ItemsTabTreasures");
        const int giantCrate = 804;
        var gold = Game.Instance.GoldAmount;

        game.Tap("GetItem", beside: Title(giantCrate)).Tap("Confirm");
        game.ShouldShow("GoldSpendConfirmationPopupText").Tap("Cancel");
        // The question comes before any request, so cancelling leaves nothing sent.
        Assert.Empty(game.Sent("purchaseItem"));

        game.Tap("GetItem", beside: Title(giantCrate)).Tap("Confirm").Tap("Ok");
        Assert.Equal((1, gold - 8500), (Get(giantCrate).Amount, Game.Instance.GoldAmount));
        Assert.Contains(
            "Owned: 1",
            game.Find<UIItem>(Title(giantCrate)).Node.GetAllInChildren<Label>().Select(l => l.Text)
        );

        // The first purchase took 8,500 gold, and what is left no longer covers a second, so the
        // store is offered instead of the confirmation.
        game.Tap("GetItem", beside: Title(giantCrate)).ShouldShow("NotEnoughGoldGoToStoreToPurchase");
    }

    [Scenario]
    public void OwnedRowsSurviveAUseAndOnlyTheSpentOneGoes()
    {
        using var game = OpenItems(Saves.NewPlayer).Tap("Resources");
        // The row objects are kept from before the uses. Checking these same objects later tells a
        // surviving row from one that was rebuilt.
        var (food, spent) = (game.Find<UIItem>(Title(Food)), game.Find<UIItem>(Title(LargeFood)));

        // The amount starts at all ten, so two taps on Minus use eight and leave 2. The single
        // large food below is used without a dialog.
        game.Tap("Use", beside: Title(Food)).Tap("Minus").Tap("Minus").Tap("Confirm");
        Assert.Equal(2, food.Item!.Amount);
        game.Tap("Use", beside: Title(LargeFood));

        Assert.Equal((true, false), (food.IsAlive(), spent.IsAlive()));
    }

    [Scenario]
    public void LeavingASectionClearsOnlyItsOwnMarkers()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.Server.With(player => player.Get<Inventory>().Give(new Dictionary<int, int> { [101] = 2, [211] = 1 }));
        game.Wait(1);
        UIWindow.Show(Manager.uiWindows.items);

        game.Tap("ItemsTabSpeedUps").ShouldShow("NewItem").Tap("Resources");
        // Leaving the speed-ups clears the marker of 101, while 211, which lies in another
        // section, keeps its own.
        Assert.Equal([211], GameManager.RecentItems.Keys);
        game.Tap("Back").ShouldShow("Inventory");
    }

    [Scenario]
    public void TheStoreScrollsToAnItemAndStopsSellingBookmarksAtTheCap()
    {
        using var game = Play.From(Saves.Midgame);
        var side = Game.Instance.Items.Catalogue.OfType<ItemChangePlayerSide>().First().GetTitle();
        var slots = Game.Instance.Items.Catalogue.OfType<ItemBookmark>().First();
        Game.Instance.BookmarksCapacity = 20;
        // At five slots per item, a capacity of 20 has room for four more.
        Assert.Equal(4, slots.MostToGet);
        (Game.Instance.BookmarksCapacity, Game.Instance.MaxBookmarksCapacity) = (45, 40);
        // A capacity already above the maximum, 45 of 40, must give 0 and not a negative number.
        Assert.Equal(0, slots.MostToGet);

        Manager.uiScripts.uiItems.ShowInStore(side);

        // The row's centre has to lie on the visible part of the screen, so being somewhere in the
        // list is not enough.
        Assert.InRange(game.Wait(1).Find(side).Widget.ScreenRect.Center.Y, 0, 1500);
        game.ShouldNotShow(slots.GetTitle());
    }

    [Scenario]
    public void TheResourceWindowListsOwnedItemsFirstAndFollowsAUse()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Set before the window is shown, because showing it fills the rows for the selected
        // resource.
        Manager.uiWindows.resourcesItems.Require<UIResourcesItems>().selectedResource = ResourcesTypes.WOOD;
        UIWindow.Show(Manager.uiWindows.resourcesItems);
        var rows = game.Find(Title(22)).Parent!;
        Assert.Equal([21, 22, 23], rows.Children.Take(3).Select(row => row.Require<UIItem>().Item!.IntegerId));

        game.Tap("Use", beside: Title(22));

        // The last owned one has been used, so the row under the same title now offers it for
        // gold.
        Assert.Equal(ItemKind.StoreItem, game.Find<UIItem>(Title(22)).ItemKind);
    }

    [Scenario]
    public void TheResourceWindowFollowsCountsThatChangeAfterItsLastUse()
    {
        using var game = Play.From(Saves.NewPlayer);
        UIWindow.Show(Manager.uiWindows.resourcesItems);
        // A use comes first and the server's gift afterwards: the window must go on listening to
        // counts once its own use is done.
        Manager.UseItem(Get(Food), 1);
        game.Wait(1);

        game.Server.With(player => player.Get<Zund.LocalServer.Items.Inventory>().Give(Food, 40));
        game.Wait(1);
        Assert.Equal(Get(Food).Amount, game.Find<UIItem>(Title(Food)).Item!.Amount);
    }

    [Scenario]
    public void TheUseListOffersNoMoreThanIsOwnedAndDropsWhatRunsOut()
    {
        using var game = Play.From(Saves.NewPlayer);
        var list = Node.With<UseItemsHelper>().In(Manager.uiWindows.windowHolder);
        // The list does not use items itself but reports item and count, so without this handler a
        // tap would change nothing.
        list.onUseItem += (item, count) => Manager.UseItem(item, (uint)count);
        list.Setup("heroStamina");
        // Seven are asked for but two are owned, so the button reads "x2", and using them empties
        // the list.
        list.EnableMultipleUse(Get(441), 7);

        game.Tap("x2").ShouldShow("NoItemsFound");
        Assert.Equal(0, Get(441).Amount);
    }

    [Scenario]
    public void ALongTitleFitsARowThatOffersSeveralUses()
    {
        using var game = Play.From(Saves.NewPlayer);
        // Forty owned are enough for the button to keep the full 7. The Spanish title and the
        // width of 850 make the row tight.
        game.Server.With(player => player.Get<Zund.LocalServer.Items.Inventory>().Give(434, 40));
        Localization.Language = "es";
        game.Wait(1);
        var list = Node.With<UseItemsHelper>().Width(850).In(Manager.uiWindows.windowHolder);
        list.Setup("commanderXp");
        list.EnableMultipleUse(Get(434), 7);

        game.ShouldShow("x7").ShouldLookRight();
    }

    [Scenario]
    public void TheArenaListFollowsItsItemsAlsoAfterAUse()
    {
        using var game = Play.From(Saves.NewPlayer);
        UIWindow.Show(Manager.uiWindows.battleRoyaleItems);
        Manager.UseItem(Get(11), 1);
        // Using a non-arena item must not bring it into this list, which stays empty until 911
        // arrives.
        game.Wait(1).ShouldShow("NoItemsFound");

        game.Server.With(player => player.Get<Zund.LocalServer.Items.Inventory>().Give(911));
        game.ShouldShow(Title(911)).ShouldNotShow("NoItemsFound");
    }

    [Scenario]
    public void TheArenasBoostListHasOnlyOwnedArenaItems()
    {
        using var game = Play.From(Saves.Midgame);
        game.Server.With(player => player.Get<Inventory>().Give(911));
        game.Wait(1);

        Manager.uiScripts.uiShowItems.ShowArenaBoostItems("troopAttackBooster");

        game.ShouldShow(Title(911));
        // Searches the whole stage, so a row for an item that is not owned, or from outside the
        // arena, would fail the comparison.
        Assert.Equal([911], Stage.Root.GetAllInChildren<UIItem>().Select(row => row.Item!.IntegerId));
    }
}
