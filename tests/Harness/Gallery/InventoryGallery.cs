using Zund.LocalServer.Items;

namespace Zund.Harness;

internal static class InventoryGallery
{
    private static GameManager Manager => GameManager.Instance;
    private static ItemsHandler Items => Game.Instance.Items;

    [Gallery(Saves.Midgame)]
    public static void Tabs(Play game)
    {
        game.Tap("Items")
            .Picture("Resources")
            .Tap(Game.Instance.Items.GetItem(11)!.GetTitle())
            .Tap("Plus")
            .Tap("Plus")
            .Picture("Food")
            .Escape();
        game.Tap(Items.GetItem(801)!.GetTitle()).Picture("Chest").Escape();
        game.Server.With(player => player.Get<Inventory>().Give(102, 4));
        game.Tap("ItemsTabSpeedUps").Picture("SpeedUps");
        game.Tap("ItemsTabBoosters").Picture("Boosts").Tap(Items.GetItem(211)!.GetTitle()).Picture("Boost").Escape();
        game.Tap("ItemsTabOther").Picture("Other").Tap(Items.GetItem(520)!.GetTitle()).Picture("Rename").Escape();
        game.Tap(Items.GetItem(502)!.GetTitle()).Picture("Teleport").Escape();
        game.Tap("Resources").Tap("GetResources").Picture("ResourceItems");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Empty(Play game)
    {
        game.Server.With(player => player.Get<Inventory>().Spend(player.Get<Inventory>().Counts.ToDictionary()));
        game.Wait(1).Tap("Items");
    }

    [Gallery(Saves.Midgame)]
    public static void ItemsWindow(Play game)
    {
        game.Server.With(player => player.Get<Inventory>().Give(102, 4));
        UIWindow.Show(Manager.uiWindows.items);
        game.Picture("Special").Tap("ItemsTabSpeedUps").Picture("SpeedUps");
        game.Tap("ItemStore").Tap("ItemsTabTreasures").Picture("Store");
    }

    [Gallery(Saves.Midgame)]
    public static void Parts(Play game)
    {
        var offer = Node.With<UIItemBlackMarket>();
        var bargain = Items.GetStoreItem("205")!;
        (bargain.blackMarketPreviousGoldCost, bargain.GoldCost) = (bargain.GoldCost, bargain.GoldCost / 2);
        offer.SetOffer(bargain);
        var exclusive = Node.With<UIItemBlackMarket>();
        var rarity = Items.GetStoreItem("602")!;
        rarity.blackMarketIsExclussive = true;
        exclusive.SetOffer(rarity);
        var list = Node.With<UseItemsHelper>().Grow();
        list.Setup("commanderXp");
        list.EnableMultipleUse(Items.GetItem(431), 7);
        int[] prizes = [13, 104, 211, 661, 808];
        var tiles = Ui.Row(24)
            .With(prizes.Select(id => Node.With<UIMiniItemDisplay>().Do(tile => tile.Set(Items.GetItem(id)))));
        Node.With<UIMiniItemDisplay>().In(tiles).Set(new QuestTooltipItem(1500, 11));
        Theme.Screen("Items", null, offer, exclusive, tiles.Margin(0, 20), list).In(Manager.uiWindows.windowHolder);
    }

    [Gallery(Saves.Midgame)]
    public static void Boosts(Play game)
    {
        Manager.UseItem(Items.GetItem(205)!, 1);
        Manager.UseItem(Items.GetItem(211)!, 1);
        game.Wait(12).Push("onRefreshAllianceBonuses", """{ "allianceBonuses": { "9": 5, "13": 10 } }""");
        Game.Instance.AddActiveBoost(new Booster(2400, 20, "troopAttackDebuffBooster"));
        game.Picture("Button")
            .Tap("BoostersMenuTitle")
            .Picture("Menu")
            .Wheel("ActivateBoost", -40)
            .Picture("MenuEnd")
            .Tap("BonusOverview")
            .Picture("Overview");
    }

    [Gallery(Saves.Midgame)]
    public static void Arena(Play game)
    {
        foreach (var item in Items.Catalogue.Where(item => item.IsArenaItem).DistinctBy(item => item.GetTitle()))
            Items.RefreshOwnedItem($"{item.IntegerId}", 2);
        GameManager.RecentItems = [];
        GameManager.gameType = GameType.BattleRoyale;
        Game.Instance.AddArenaActiveBoost(new Booster(25, 25, "troopAttackBooster"));
        UIWindow.Show(Manager.uiWindows.boostsWindow);
        game.Picture("Boosts").Tap("ArenaItems").Picture("Items");
    }
}
