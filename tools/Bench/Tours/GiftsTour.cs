/*
 * Opens the secret gift by a tap, and the coupons, daily rewards and friends' gold by direct
 * calls.
 */
namespace Zund.Bench;

internal sealed class GiftsTour : Tour
{
    /// <summary>
    /// The last two stops bind their objects as soon as this list is built, so the manager and its
    /// scripts must exist by then.
    /// </summary>
    protected override Stop[][] Own =>
        [
            [Tap("Secret Gift")],
            [new("Coupons", () => UIWindow.Show(Manager.uiWindows.coupons))],
            [new("DailyRewards", Manager.ShowDailyRewardModal)],
            [new("FriendGold", Scripts.uiCollectGoldButton.OpenCollectWindow)],
        ];
}
