/*
 * Gives callers of UIScripts the daily rewards window and the game overlay's promo button.
 */
namespace tovo.UI;

// What nothing calls now.
public sealed partial class UIScripts
{
    public UIDailyRewardsModal uiDailyRewardsModal => Window<UIDailyRewardsModal>();
    public UIEventPackButton eventPackButton => WindowGameOverlay.Instance.PromoButton;
}
