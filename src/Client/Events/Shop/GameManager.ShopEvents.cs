/*
 * Sends a trade to the server and brings the shop window up to date. When the trade is accepted,
 * the player's tokens are reset and one purchase is counted on the local offer; any answer leads
 * to a forced reload. RefreshShopEventWindow reaches the same reload with changed token counts.
 */
namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Does nothing while another trade waits for its reply.</summary>
    public void ShopEventTrade(int eventId, int shopItemId) =>
        Server.Ask(
            this,
            response => m_RequestManager.ShopEventTrade(response, eventId, shopItemId),
            accepted: _ =>
            {
                Game.Instance.Items.ResetPlayerTokens();
                // The shop or the offer may not be found, and then no purchase is counted.
                var offers = Game.Instance.ShopEvents.Find(shop => shop.ID == eventId)?.ShopItems;
                offers?.Find(offer => offer.ID == shopItemId)?.UpdateOnPurchase(1);
            },
            refused: Server.Explain,
            answered: _ => ReloadShopEventWindow(force: true),
            loader: true,
            once: nameof(ShopEventTrade)
        );

    /// <summary>A token that has run out regroups the offers.</summary>
    private void RefreshShopEventWindow(JsonNode? counts) =>
        ReloadShopEventWindow(
            force: counts
                .Members()
                .Any(count => count.Value.AsInt() == 0 && Game.Instance.Items.GetItem(count.Key) is ItemToken)
        );

    private void ReloadShopEventWindow(bool force)
    {
        // A window that is hidden or was never made is left alone, because it builds its rows when
        // it is enabled.
        if (uiLayers.Windows.Existing<UIShopEventWindow>() is { Node.ActiveInHierarchy: true } window)
            window.ReloadItemsAfterPurchase(force);
    }
}
