/*
 * Gives the collect-gold and coupon windows, both typed as Node.
 */
namespace tovo.UI;

public sealed partial class UIWindows
{
    public Node collectGold => Window<UICollectGold>();
    public Node coupons => Window<UICoupon>();
}
