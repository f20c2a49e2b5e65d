namespace tovo.Store;

/// <summary>Draws the desktop store's sheets above the game: the payment, and the page of subscriptions.</summary>
public sealed partial class BillingSheet(DesktopBilling billing) : Component
{
    private Node? _sheet;

    /// <summary>For the back key.</summary>
    public static bool DismissIfShowing()
    {
        if (IAPStoreManager.Instance.Get<BillingSheet>() is not { _sheet: not null } shown)
            return false;
        shown.Dismiss();
        return true;
    }

    protected override void OnEnabled() =>
        WhileEnabled(() => billing.Changed += Refresh, () => billing.Changed -= Refresh);

    private static IAPStoreProductAssetBundle? PackOf(string productId) =>
        Game.Instance.AllStorePacks.Values.FirstOrDefault(pack => pack.ProductId == productId);

    /// <summary>The game's own name for a pack is translated, which the store's is not.</summary>
    private string TitleOf(string productId) =>
        PackOf(productId)?.SpecialTitle is { } stem && Localization.TryGet(stem + "Title", out var title)
            ? title
            : billing.Products.FirstOrDefault(product => product.Definition.Id == productId)?.Title ?? productId;

    private void Dismiss() => billing.Dismiss();

    private void Refresh()
    {
        _sheet?.DetachAndDestroy();
        var content =
            billing.Checkout is { } product ? Checkout(product)
            : billing.IsManagingSubscriptions ? Subscriptions()
            : null;
        _sheet = content == null ? null : Sheet(content).In(Node);
    }
}
