namespace Zund.Harness;

internal static class PacksGallery
{
    [Gallery(Saves.Midgame)]
    public static void Tabs(Play game)
    {
        game.Wait(2).Picture("Hud").OpenStore().Picture("Featured");
        foreach (var tab in (string[])["Promos", "Gold", "DailyDeals", "Subscriptions", "Resources"])
            game.Tap("StoreTab" + tab).Wait(1).Picture(tab);
        game.Tap("Buy").Picture("Checkout");
    }

    [Gallery(Saves.Midgame)]
    public static void Later(Play game)
    {
        game.BuyPack(101)
            .BuyPack(52)
            .BuyPack(121)
            .BuyPack(123)
            .BuyPack(103)
            .Jump(TimeSpan.FromHours(7))
            .LogIn()
            .Wait(20);
        game.OpenStore().Picture("Featured").Tap("StoreTabPromos").Wait(1).Picture("Promos");
        game.Tap("StoreTabGold").Wait(1).Picture("PrimeTime").Wheel("$4.99", -20).Picture("MostGold");
        game.Tap("StoreTabResources").Wait(1).Tap("PackCollect").Picture("Held").Wait(3);
        MobileStore.Instance.ManageSubscriptions();
        game.Picture("Renewal");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Promotion(Play game)
    {
        GameManager.Instance.uiScripts.uiPromoDisplay.ShowPromoPack(
            "pack_founder",
            (IAPStoreProductAssetBundle)Play.Pack(101)
        );
        game.Wait(1);
    }

    [Gallery(Saves.Midgame)]
    public static void ProductStore(Play game)
    {
        game.Wait(3);
        UIStorePanel.OpenProductStore();
        game.Wait(2).Picture("Shop");
        game.Tap("StoreViewDaily").Wait(1).Picture("Daily");
        GameManager.Instance.uiScripts.store.products.ScrollToPack(101);
        game.Tap("StoreViewShop")
            .Wait(2)
            .Picture("Promos")
            .Tap("PackMore", beside: "Founder's Hoard")
            .Picture("Details");
        game.Escape().Tap("StoreTabSubscriptions").Wait(1).Picture("Subscriptions");
    }

    /// <summary>The cards that no window uses any more.</summary>
    [Gallery(Saves.Midgame)]
    public static void OlderCards(Play game)
    {
        game.Wait(3);
        var deal = Node.With<UIDailyDealPack>();
        var winter = new Node("Winter").Add(new UIStoreIAPProductAssetBundle(isWinterPromo: true));
        var monthly = new Node("Monthly").Add(new UIStoreIAPProduct(PackTypeEnum.Subscription));
        game.Show(Theme.Screen("Store", null, Theme.List(deal, winter, monthly)));
        deal.Set(Play.Pack(112));
        winter.closeButton.Clicked.Add(winter.Node.Destroy);
        foreach (var (tile, id) in ((UIStoreIAPProduct, int)[])[(winter, 103), (monthly, 51)])
        {
            tile.Set(Play.Pack(id), () => Theme.Button("PackMore"));
            tile.buyButton.Node.Add<UIStorePackBuyButton>().Set(Play.Pack(id));
        }
    }

    [Gallery(Saves.Midgame)]
    public static void Artwork(Play game)
    {
        game.Wait(3);
        var pictures = Game
            .Instance.AllStorePacks.Values.Where(pack => pack.BundleName != "")
            .Select(pack =>
            {
                BundleManager.Instance!.LoadBundle(pack.BundleName);
                var frame = PackWidgets.Picture(out var image).Height(230);
                image.Sprite = PackArtwork.Of(pack.BundleName).Image;
                return frame;
            });
        game.Show(Theme.Page(null, Ui.Grid(2, 0).With(pictures).Margin(80, 0)));
    }
}
