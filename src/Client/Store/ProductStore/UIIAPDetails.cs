/*
 * Shows one chosen pack in full, with a button to buy it. SetProduct has to come before the view
 * is enabled, because OnEnabled fills the name, picture and rows from the pack and returns early
 * without one. UpdateTimer then repeats until OnDisabled, which forgets the pack and gives the
 * store back its list and title.
 */
namespace tovo.Store;

/// <summary>Everything that one pack of the product store contains.</summary>
public sealed partial class UIIAPDetails : View
{
    private IAPStoreProduct? selectedProduct;
    private Node grid = null!;
    private Label priceLabel = null!;
    private Button buyButton = null!;
    private Label packName = null!;
    private Label title = null!;
    private Label _soldOut = null!;
    private Image _picture = null!;

    public void SetProduct(IAPStoreProduct sp, string windowTitle)
    {
        selectedProduct = sp;
        (priceLabel.Text, title.Text) = (sp.Price, windowTitle);
    }

    public void BuyProduct()
    {
        if (selectedProduct != null)
            GameManager.Instance.BuyPackage(selectedProduct);
    }

    public void UpdateTimer()
    {
        // A missing offer counts as unavailable. Button and heading are tested apart, so a pack
        // that is neither available nor sold out shows neither.
        buyButton.SetActive(selectedProduct?.CurrentOffer is { IsAvailable: true });
        _soldOut.SetActive(selectedProduct is { IsSoldOut: true });
    }

    protected override void OnEnabled()
    {
        if (selectedProduct is not { } pack)
            return;
        GameManager.Instance.LogEnterMoreDetailsStorePack(pack.ProductBackEndId);
        // A subscription without gold is named by its validity: 30 days with 0 gold gives
        // Validity(), 30 days with 100 gold gives PackName.
        packName.Text = pack is { DaysSubscription: > 0, GoldAmount: 0 } ? pack.Validity() : pack.PackName;
        _picture.Sprite =
            PackArtwork.Of((pack as IAPStoreProductAssetBundle)?.BundleName ?? "").Image
            ?? Sprites.Get("store_treasury");
        Repeat(UpdateTimer, 0.001, 1);
        grid.With(pack.ProductOffering.Select(UIPromoPackItemListing.Of));
    }

    protected override void OnDisabled()
    {
        CancelInvoke(UpdateTimer);
        selectedProduct = null;
        grid.DestroyChildren();
        if (GameManager.isShuttingDown)
            return;
        var store = GameManager.Instance.uiScripts.store;
        store.showProducts = true;
        if (store.products.currentWindowTitle is { Length: > 0 } listTitle)
            store.title.Text = listTitle;
    }
}
