namespace tovo.Core;

public partial class GameManager
{
    private Routine? _shopEventTrade;

    /// <summary>Does nothing while another trade waits for its reply.</summary>
    public void ShopEventTrade(int eventId, int shopItemId)
    {
        if (_shopEventTrade is null or { IsDone: true })
            _shopEventTrade = StartRoutine(IShopEventTrade(eventId, shopItemId));
    }

    private IEnumerator IShopEventTrade(int eventId, int shopItemId)
    {
        var response = new Response();
        BlockUI();
        yield return m_RequestManager.ShopEventTrade(response, eventId, shopItemId);
        // The push with the new counts came first, but may still wait its turn.
        while (WaitingTasks > 0)
            yield return null;
        if (response.Succeeded)
        {
            Game.Instance.Items.ResetPlayerTokens();
            var offers = Game.Instance.ShopEvents.Find(shop => shop.ID == eventId)?.ShopItems;
            offers?.Find(offer => offer.ID == shopItemId)?.UpdateOnPurchase(1);
        }
        else
            UINotification.Instance.ShowRefusal(response);
        ReloadShopEventWindow(force: true);
        UnBlockUI();
    }

    /// <summary>A token that has run out regroups the offers.</summary>
    private void RefreshShopEventWindow(JsonNode? counts) =>
        ReloadShopEventWindow(
            force: counts
                .Members()
                .Any(count => count.Value.AsInt() == 0 && Game.Instance.Items.GetItem(count.Key) is ItemToken)
        );

    private void ReloadShopEventWindow(bool force)
    {
        if (uiLayers.Windows.Existing<UIShopEventWindow>() is { Node.ActiveInHierarchy: true } window)
            window.ReloadItemsAfterPurchase(force);
    }
}
