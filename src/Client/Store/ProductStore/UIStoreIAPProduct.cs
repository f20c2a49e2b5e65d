/*
 * Fills a pack's tile and runs its countdown. Set writes the price, the title, the picture or
 * subscription texts and the rewards, then starts a repeating UpdateTimeLeft if the product has a
 * timer. That update marks the product unavailable once its time is up, and hides the buy button
 * and the timer. The repeat stops when the tile is disabled and starts again when it is enabled.
 */
namespace tovo.Store;

/// <summary>A pack's tile in the product store. The list binds its buy and "More" buttons.</summary>
/// <param name="layout">The kind of pack that the tile is laid out for.</param>
public partial class UIStoreIAPProduct(PackTypeEnum layout) : View
{
    private const int MostRows = 5;

    /// <summary>
    /// Bonus percent by the product's back-end id: id "3" puts 150 on the ribbon. An id that isn't
    /// listed leaves the ribbon as it was.
    /// </summary>
    private static readonly Dictionary<string, int> BonusByBackEndId = new()
    {
        ["2"] = 50,
        ["3"] = 150,
        ["6"] = 200,
        ["8"] = 180,
        ["10"] = 160,
        ["12"] = 250,
        ["13"] = 300,
    };

    protected IAPStoreProduct? storeProduct;
    protected Label timerLabel = null!;
    protected Node rewardsGrid = null!;

    private Label titleLabel = null!;
    private Label priceLabel = null!;
    private Label bonusLabel = null!;
    private Node bonusDisplay = null!;
    private Label subscriptionTitleLabel = null!;
    private Label expirationLabel = null!;
    private Label infoLabel = null!;
    private Image _picture = null!;

    public Button buyButton { get; private set; } = null!;

    /// <summary>Null unless the pack has more rows than the tile shows.</summary>
    public Button? moreButtonScript { get; private set; }

    /// <summary>
    /// The other layouts list the whole offering and take no bonus from the table.
    /// </summary>
    private bool CutsRows => layout is PackTypeEnum.Normal or PackTypeEnum.Special;

    /// <param name="moreButton">Makes the row that leads to the rest of the contents.</param>
    public virtual void Set(IAPStoreProduct product, Func<Button> moreButton)
    {
        storeProduct = product;
        (priceLabel.Text, titleLabel.Text) = (product.Price, product.PackName);
        if (product.PackType == PackTypeEnum.Subscription)
            ShowSubscription(product);
        else
            _picture.SpriteName = UIGoldPack.PictureFor(product.GoldAmount);
        if (CutsRows && BonusByBackEndId.TryGetValue(product.ProductBackEndId ?? "", out var percent))
            ShowBonus(percent);

        rewardsGrid.DestroyChildren();
        rewardsGrid.With(
            product.ProductOffering.Take(CutsRows ? MostRows : int.MaxValue).Select(UIPromoPackItemListing.Of)
        );
        // Counts the rows just made: an offering of 8 gives 5 rows, and 5 < 8 adds the button as a
        // last row. An offering of 5 gives 5 rows and no button.
        moreButtonScript = rewardsGrid.ChildCount < product.ProductOffering.Count ? moreButton().In(rewardsGrid) : null;

        timerLabel.Node.Parent!.SetActive(product.HasTimer);
        if (!product.HasTimer)
            return;
        UpdateTimeLeft();
        StartRepeatingUpdateTimeLeft();
    }

    public void StartRepeatingUpdateTimeLeft()
    {
        // Both Set and OnEnabled come here, so the old repeat is cancelled first, or two would run
        // at once.
        CancelInvoke(UpdateTimeLeft);
        Repeat(UpdateTimeLeft, 0.001, 1);
    }

    public void UpdateTimeLeft()
    {
        var product = storeProduct!;
        timerLabel.Text = Utils.FormatTime(product.TimeLeft);
        if (product.TimeLeft < 1)
        {
            // Comes before the flag is cleared, so an override runs ahead of that change.
            OnTimeUp();
            product.IsAvailable = false;
        }
        buyButton.SetActive(product.IsAvailable);
        timerLabel.Node.Parent!.SetActive(product.IsAvailable);
    }

    public void CheckSubscriptionStatus(string? productId)
    {
        // The event can name another product, whose change must not touch this tile's button.
        if (storeProduct != null && storeProduct.ProductId == productId)
            buyButton.SetActive(storeProduct.IsAvailable);
    }

    protected virtual void OnTimeUp() { }

    protected void ShowBonus(int percent)
    {
        bonusDisplay.SetActive(true);
        bonusLabel.Text = $"+{PackTexts.BonusLine($"{percent}")}";
    }

    protected override void OnEnabled()
    {
        if (storeProduct is { HasTimer: true })
            StartRepeatingUpdateTimeLeft();
        WhileEnabled(IAPStoreProduct.offerStatusChanged.Subscribe(CheckSubscriptionStatus));
    }

    protected override void OnDisabled() => CancelInvoke(UpdateTimeLeft);

    private void ShowSubscription(IAPStoreProduct product)
    {
        titleLabel.Text = Localization.Get(
            "SubscriptionPackTitle1",
            ("DAILY_GOLD", Utils.FormatNumber(product.GoldAmount))
        );
        // SpecialTitle is a stem, which "Tease" and "Title" complete to the keys of two texts.
        subscriptionTitleLabel.Term = product.SpecialTitle + "Tease";
        expirationLabel.Term = product.SpecialTitle + "Title";
        infoLabel.Text = product.SubscriptionTotal();
    }
}
