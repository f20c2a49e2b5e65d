/*
 * Fills the wide promotion card, replacing PromoCard's rows of contents with item cells that
 * scroll sideways. ShowContents runs only for a new pack, so a refresh of the same one leaves the
 * list alone.
 */
namespace tovo.Store;

/// <summary>The wide card at the head of the Promos tab.</summary>
public sealed partial class UIRegularPromoPack : PromoCard
{
    private Label _receiveLabel1 = null!;
    private Label _receiveLabel2 = null!;
    private List<StoreProductDisplay> _productOffering = [];

    protected override void ShowStyle(RarityStyle style) => _headerBackground.SpriteName = style.SmallHeader;

    protected override void ShowGoldLines(IAPStoreProduct product) =>
        (_receiveLabel1.Text, _receiveLabel2.Text) = (product.GoldReceived(), product.GoldValue());

    protected override void ShowContents(IAPStoreProduct product)
    {
        // Stored before the list is spawned, because OnItemRefresh looks up its entries here by
        // index.
        _productOffering = product.ProductOffering;
        _listWrapper.SetRefreshCallback(OnItemRefresh);
        _listWrapper.SpawnNewList(Cell, _productOffering.Count, 0);
    }

    private void OnItemRefresh(Node go, int index) => go.Require<UIMiniItemDisplay>().Set(_productOffering[index]);
}
