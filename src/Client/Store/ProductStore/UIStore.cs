/*
 * Switches the older store between its list of products and a details pane in a window. A caller
 * first hands a product or subscription to SetProduct or SetSubscription, which also picks the
 * pane, and then shows it with ShowDetailsWindow or by opening the store with showProducts off.
 * Closing the store puts both flags back to their defaults.
 */
namespace tovo.Store;

/// <summary>The older store: three views of one list of products. Its panes of details are windows of their own.</summary>
public sealed partial class UIStore : View
{
    private Label subscriptionDetail = null!;

    public UIStoreProducts products { get; private set; } = null!;
    public Label title { get; private set; } = null!;
    public UIStoreTabButton[] tabButtons { get; private set; } = [];
    public UIIAPDetails productDetails => GameManager.Instance.uiLayers.Windows.Get<UIIAPDetails>();

    /// <summary>False has the next opening go straight to the details.</summary>
    public bool showProducts { get; set; } = true;
    public bool showAutoRenewableSubscription { get; set; }

    private static UIAutoRenewableSubscriptionDetails SubscriptionDetails =>
        GameManager.Instance.uiScripts.autoRenewableSubscriptionDetails;

    /// <summary>
    /// Follows the flag left by the last SetProduct or SetSubscription, so one of them must run
    /// before the pane is shown.
    /// </summary>
    private Node DetailsPane => showAutoRenewableSubscription ? SubscriptionDetails.Node : productDetails;

    public void SetProduct(IAPStoreProduct product, string windowTitle, bool isAutoRenewableSubscription)
    {
        showAutoRenewableSubscription = isAutoRenewableSubscription;
        if (isAutoRenewableSubscription)
            SubscriptionDetails.SetProduct(product, windowTitle, AutoRenewableSubscriptionShowType.MoreDetails);
        else
            productDetails.SetProduct(product, windowTitle);
    }

    public void SetSubscription(
        Subscription subscription,
        string windowTitle,
        AutoRenewableSubscriptionShowType showType
    )
    {
        showAutoRenewableSubscription = true;
        SubscriptionDetails.SetSubscription(subscription, windowTitle, showType);
    }

    public void ShowDetailsWindow() => UIWindow.Show(DetailsPane, hideLauncherWindow: false);

    /// <summary>
    /// Reads the list's selected view, so it must run after that view has changed.
    /// </summary>
    public void SetSubscriptionDetail() =>
        subscriptionDetail.SetActive(products.SelectedViewType == UIStoreProducts.ViewType.Subscription);

    protected override void OnEnabled()
    {
        title.Term = "Store";
        products.SetActive(showProducts);
        if (showProducts)
            SetSubscriptionDetail();
        else
            UIWindow.Show(DetailsPane);
    }

    protected override void OnDisabled()
    {
        title.Term = "Store";
        // The flags reset below last for one opening: the next one shows the list unless a caller
        // sets them anew.
        products.SetActive(false);
        (showProducts, showAutoRenewableSubscription) = (true, false);
    }
}
