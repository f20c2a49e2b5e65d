namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node dailyRewardsModal => Window<UIDailyRewardsModal>();
    public Node collectGold => Window<UICollectGold>();
    public Node coupons => Window<UICoupon>();
}
