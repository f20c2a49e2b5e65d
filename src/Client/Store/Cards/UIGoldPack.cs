/*
 * Shows one gold product in a row, with a picture that grows with the amount. Set hands the
 * product to Take in either case but redraws only for a different object; as RefreshStorePacks
 * builds new objects, each rebuild leads to a redraw.
 */
namespace tovo.Store;

/// <summary>A row of the Gold tab.</summary>
public sealed partial class UIGoldPack : PackCard<IAPStoreProduct>
{
    /// <summary>The gold at which the picture changes to a larger hoard.</summary>
    private static readonly int[] HoardSizes = [1_000, 2_500, 5_000, 10_000, 25_000];

    private Label _title = null!;
    private Label _subtitle = null!;
    private SuperScrollListWrapper _listWrapper = null!;
    private Image _hoard = null!;
    private Node _multiplierSeal = null!;
    private Label _multiplier = null!;

    /// <summary>
    /// Counts the thresholds reached, plus one: 999 gives gold_hoard_1, 5,000 reaches three and
    /// gives gold_hoard_4, and 25,000 or more gives gold_hoard_6.
    /// </summary>
    public static string PictureFor(int gold) => $"gold_hoard_{HoardSizes.Count(size => gold >= size) + 1}";

    public override void Set(IAPStoreProduct product)
    {
        // Compared before Take receives the new product, while the field still holds the previous
        // one.
        var isShown = ReferenceEquals(product, _currentProduct);
        Take(product);
        if (isShown)
            return;
        _title.Text = Utils.FormatNumber(product.GoldAmount);
        _subtitle.Text = product.GoldWorth == 0 ? "" : product.GoldValue();
        _hoard.SpriteName = PictureFor(product.GoldAmount);
        _multiplierSeal.SetActive(product.PrimeTimeMultiplier > 1);
        _multiplier.Text = $"×{product.PrimeTimeMultiplier}";
        FitContents(product.ProductOffering.Count);
        UIStorePackItemListing.List(_listWrapper, product);
    }
}
