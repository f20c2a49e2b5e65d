namespace Zund.Harness;

public static class MembershipsGallery
{
    [Gallery(Saves.Midgame)]
    public static void Renewing(Play game)
    {
        game.OpenStore("StoreTabSubscriptions")
            .Picture("Offer")
            .Tap("Subscription Info")
            .Picture("Details")
            .Tap("Buy")
            .Pay();
        game.Wait(4).ShouldRecover().Picture("Hud").Tap("HudSubscription").Picture("Chest").Tap("PackCollect").Wait(4);
        game.OpenStore("StoreTabSubscriptions").Picture("Held").Tap("PackMore").Picture("Running");
        game.Tap("SubscriptionUnsubscribe").Picture("Unsubscribe").Tap("SubscriptionManage");
        game.Tap("BillingCancelSubscription").Tap("Close").Wait(1).Picture("Cancelled");
    }

    [Gallery(Saves.Midgame)]
    public static void Monthly(Play game) => game.BuyPack(51).Wait(4).Tap("HudSubscription").Picture();

    [Gallery(Saves.Midgame)]
    public static void HeldElsewhere(Play game)
    {
        game.BuyPack(52).StartNewAccount().Wait(2);
        GameManager.Instance.BuyPackage(Play.Pack(52));
        game.Wait(1).Picture();
    }

    [Gallery(Saves.Midgame)]
    public static void InProductStore(Play game)
    {
        game.Wait(3);
        GameManager.Instance.uiScripts.store.products.SetView(UIStoreProducts.ViewType.Subscription);
        UIStorePanel.OpenProductStore();
        game.Wait(2).Picture("Promo");
        GameManager.Instance.uiModals.autoRenewableSubscriptionInfoModal.Show();
        game.Picture("Info").ShouldRecover().BuyPack(52).Wait(4);
        UIStorePanel.OpenProductStore();
        game.Wait(2).Picture("Running");
    }

    [Gallery(Saves.Midgame)]
    public static void Vip(Play game)
    {
        game.Tap("Header Vip").Wait(1).Picture("Inactive").Escape();
        GameManager.Instance.LaunchActivateVIPWindow();
        game.Picture("Activate");
    }

    [Gallery(Saves.Maxed)]
    public static void ActiveVip(Play game) => game.Tap("Header Vip").Wait(1);

    [Gallery(Saves.Midgame)]
    public static void GoldShop(Play game)
    {
        game.OpenMore("MoreMenuGoldShop").Wait(1).Picture().Tap("ItemsTabSpeedUps").Wait(1);
        game.Tap(Game.Instance.Items.GetStoreItem("104")!.GetTitle()).Picture("Item");
    }

    [Gallery(Saves.Midgame)]
    public static void BlackMarket(Play game)
    {
        game.TapBuilding(BuildingsTypes.BLACK_MARKET).Wait(1).Picture("City").Tap("Info").Wait(1).Picture();
    }
}
