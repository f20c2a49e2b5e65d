namespace Zund.Harness;

[WithoutOpener(typeof(UIDailyRewardsModal))]
public static class GiftsGallery
{
    [Gallery(Saves.NewPlayer)]
    public static void Daily(Play game)
    {
        game.Minimise(TimeSpan.FromDays(1)).LogIn();
        GameManager.Instance.ShowDailyRewardModal();
        game.Picture("Series").Escape();
        game.OpenStore("StoreTabDailyDeals").Picture().Tap("DailyRewardDouble").Wait(2).Picture("Video");
        game.Wait(3).Picture("Doubled").Wait(3).Picture("Collected");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Secret(Play game) =>
        game.UnfoldOffers().Tap("Secret Gift").Picture("Closed").Wait(125).Picture("Open");

    [Gallery(Saves.NewPlayer)]
    public static void Coupon(Play game) =>
        game.OpenMore("MoreMenuCoupons").Type("CouponPlaceholder", "longlivezund").Tap("CouponRedeem").Picture();

    [Gallery(Saves.Maxed)]
    public static void Friends(Play game)
    {
        game.ReceiveFriendGold(3)
            .TapGround()
            .Picture("Hud")
            .UnfoldOffers()
            .Tap("Friend Gold")
            .Wait(1)
            .Picture("Collect");
        game.Escape().TapBuilding(BuildingsTypes.GOLD_MINE).Tap("Details");
        game.Wait(1).Tap("FriendSendGold").Picture("Mine").ShouldRecover().Tap("Friend Gold");
        game.Tap("FriendGoldCollectAll").Wait(1).Picture("Give").Tap("FriendGoldGiftAll").Wait(1).Picture("Invite");
    }
}
