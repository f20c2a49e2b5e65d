namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIWindows
{
    public Node dailyRewardsModal => Window<UIDailyRewardsModal>();

    /// <summary>Showing it opens the pack store; see <see cref="UIStorePanel.OpenProductStore"/> for the other.</summary>
    public Node store => Window<UIStorePanel>();
    public Node promoDisplay => Window<UIPromoDisplay>();
}
