namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>One of the packs on offer, as the client now holds it.</summary>
    public static IAPStoreProduct Pack(int id) =>
        Game.Instance.InAppPurchaseStoreItems.Single(pack => pack.ProductBackEndId == $"{id}");

    /// <summary>Opens the pack store from the HUD on a tab, such as "StoreTabGold", and lets it fade in.</summary>
    public Play OpenStore(string tab = "StoreTabFeatured") => Tap("Store").Tap(tab).Wait(1.2);

    /// <summary>Brings every gift and offer of the HUD into sight.</summary>
    public Play UnfoldOffers() => Stage.Find<FoldingOffers>() is { IsFolded: true } ? Tap("More Offers") : this;

    /// <summary>Pays on the billing sheet, and waits until the client has taken in what the server made of it.</summary>
    public Play Pay() =>
        Tap("BillingBuy")
            .WaitUntil(() =>
                !IAPStoreManager.Instance.IsTransactionInProgress && GameManager.Instance.WaitingTasks == 0
            )
            .Frames(2);

    /// <summary>Buys a pack without going through the store's windows.</summary>
    public Play BuyPack(int id)
    {
        GameManager.Instance.BuyPackage(Pack(id));
        return Pay();
    }
}
