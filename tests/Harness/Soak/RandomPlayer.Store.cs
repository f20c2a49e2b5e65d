/*
 * Runs errands in the store and around subscriptions, VIP and free rewards. VisitStore backs out
 * of what is open, unfolds the offers, may read the terms, and then picks an errand. Errands are
 * chains of Walk, whose result decides whether the next step makes sense. Those about a
 * subscription use Holds and Subscribe to buy the pack first if it is not active.
 */
namespace Zund.Harness;

// The store, the subscriptions, VIP and the free rewards.
internal sealed partial class RandomPlayer
{
    /// <summary>
    /// Pack ids: the key in PlayerSubscriptions and, written as text, the ProductBackEndId of the
    /// store's offer.
    /// </summary>
    private const int MonthlyChest = 51;
    private const int Charter = 52;

    private void VisitStore()
    {
        BackOut();
        if (Stage.Find<FoldingOffers>() is { IsFolded: true })
            Walk("More Offers");
        // Comes before the main errand, which may buy a subscription and so end the state this
        // needs.
        if (Game.Instance.PlayerSubscriptions.Count == 0 && _game.Shows("Subscription Button") && Chance(0.6))
            TakeOneOf(ReadCharterTerms);
        TakeOneOf(
            RedeemCoupon,
            CollectFriendGold,
            StartWithPromotion,
            OpenCharterChest,
            CancelCharter,
            OpenMonthlyChest,
            OpenVip,
            MissVip,
            OpenGoldShop,
            VisitBlackMarket
        );
    }

    /// <summary>
    /// A pack that was never bought yields null and so false, just like one that is no longer
    /// active.
    /// </summary>
    private static bool Holds(int packId) =>
        Game.Instance.PlayerSubscriptions.GetValueOrDefault(packId) is { IsActive: true };

    private void RedeemCoupon()
    {
        // The last stop is the input field, so that the code typed next goes into it.
        if (!Walk("MoreButton", "MoreMenuCoupons", "CouponPlaceholder"))
            return;
        Input.Type(OneOf("longlivezund", "fullgranary", "nosuchcode"));
        Walk("CouponRedeem");
    }

    private void CollectFriendGold()
    {
        // The account is linked only the first time. The two seconds let the log-in finish before
        // the screens are closed.
        if (!AccountManager.IsFbAuthentificated)
        {
            Walk("MoreButton", "MoreMenuConnectivity", "ConnectToFacebook", "LinkAccountButton", "Alex Marsh");
            Linger(seconds: 2);
            BackOut();
        }
        // The gift must be sent before the walk, or there might be nothing to collect.
        Arrange(() => _game.Lord("Brenna").Does("friendGold"));
        Walk("Friend Gold");
    }

    /// <summary>No button leads to the promotion: every second start of the program opens with it.</summary>
    private void StartWithPromotion()
    {
        Preferences.SetInt(IAPStoreManager.StartCountKey, 2);
        RiskingLogIn?.Invoke();
        GameManager.Instance.InitGame();
        // Waits in steps of a second, 20 at most, and stops as soon as the promotion is up.
        for (var second = 0; second < 20 && !UIPromoDisplay.IsCurrent; second++)
            Linger(seconds: 1);
        // Written whether or not the promotion came, so that later starts count on from 1.
        Preferences.SetInt(IAPStoreManager.StartCountKey, 1);
    }

    /// <summary>Only a newcomer's button leads to the older store, which has the terms.</summary>
    private void ReadCharterTerms() => Walk("Subscription Button", "StoreTabSubscriptions", "Subscription Terms");

    private void CancelCharter()
    {
        // Buys only what is not yet held; if the purchase fails, there is nothing to cancel.
        if (Holds(Charter) || Subscribe(Charter))
            Walk("Store", "StoreTabSubscriptions", "Subscription Info", "SubscriptionUnsubscribe");
    }

    private void OpenCharterChest() => OpenChestOf(Charter);

    private void OpenMonthlyChest() => OpenChestOf(MonthlyChest);

    private void OpenChestOf(int packId)
    {
        if (!Holds(packId) && !Subscribe(packId))
            return;
        // The button opens the first chest that waits.
        if (Walk("Subscription Button") && Chance(0.5) && Walk("PackCollect"))
            Walk("Subscription Button");
    }

    private bool Subscribe(int packId)
    {
        if (Game.Instance.InAppPurchaseStoreItems.Find(pack => pack.ProductBackEndId == $"{packId}") is not { } offer)
            return false;
        GameManager.Instance.BuyPackage(offer);
        // The result tells whether the buy button was reached. The four seconds give the purchase
        // time to arrive before the caller goes on.
        var isPaid = Walk("BillingBuy");
        Linger(seconds: 4);
        return isPaid;
    }

    private void OpenVip() => Walk("Header Vip");

    private void MissVip() => Walk("Missions", "VipQuests");

    private void OpenGoldShop() => Walk("MoreButton", "MoreMenuGoldShop");

    private void VisitBlackMarket()
    {
        // Does nothing in a city without this building. Info belongs to the building, so TapOn has
        // to select it first.
        var buildings = CityManager.instance.GetItemInstances().Values;
        if (
            buildings.FirstOrDefault(item => item.building?.Type == BuildingsTypes.BLACK_MARKET) is { } market
            && TapOn(market)
        )
            Walk("Info");
    }
}
