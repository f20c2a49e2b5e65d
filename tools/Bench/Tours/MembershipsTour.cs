/*
 * Opens the VIP screens, the gold shop with one of its items, and the black market.
 */
namespace Zund.Bench;

internal sealed class MembershipsTour : Tour
{
    /// <summary>
    /// GoldShopItem clicks whichever item display is found on the stage, so it depends on GoldShop
    /// having opened the shop just before.
    /// </summary>
    protected override Stop[][] Own =>
        [
            [Tap("Header Vip")],
            [
                new("GoldShop", UIMoreMenu.OpenItemsStoreExternal),
                new("GoldShopItem", () => Stage.Find<UIGoldShopItemDisplay>()!.OnClick()),
            ],
            [new("BlackMarket", UIBlackMarketBuilding.ShowBlackMarketWindow)],
            [Modal("ActivateVip", modals => modals.activateVipModal)],
        ];
}
