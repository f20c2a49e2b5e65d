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

    // TODO(store): autoRenewableSubscriptionDetails, while showAutoRenewableSubscription
    private Node DetailsPane => productDetails;

    // TODO(store): SetSubscription, which sets showAutoRenewableSubscription and hands on to autoRenewableSubscriptionDetails
    public void SetProduct(IAPStoreProduct product, string windowTitle, bool isAutoRenewableSubscription)
    {
        showAutoRenewableSubscription = isAutoRenewableSubscription;
        // TODO(store): an auto-renewable product goes to autoRenewableSubscriptionDetails.SetProduct, as MoreDetails
        productDetails.SetProduct(product, windowTitle);
    }

    public void ShowDetailsWindow() => UIWindow.Show(DetailsPane, hideLauncherWindow: false);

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
        products.SetActive(false);
        (showProducts, showAutoRenewableSubscription) = (true, false);
    }
}
