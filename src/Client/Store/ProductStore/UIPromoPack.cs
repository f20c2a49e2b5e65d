/*
 * Runs a promotion card from the loading of its bundle to the end of its offer. Set starts ISet,
 * which waits for the bundle, then stores config and storeProduct and fills the card. Separately,
 * OnEnabled starts WaitForStoreProduct, which waits for storeProduct and then begins the countdown
 * in UpdateTimer. While the card is enabled, FollowOffer moves it on to the product's current
 * offer, and CheckPromoStatus updates the buy button. A derived card can replace ShowContents and
 * IsAutoRenewable.
 */
namespace tovo.Store;

/// <summary>A promotion in the product store, in the colours that its bundle gives it.</summary>
/// <param name="isFullscreen">There is room for eight rows of contents instead of three.</param>
public partial class UIPromoPack(bool isFullscreen = false) : View
{
    private PromoPackConfig? config;
    /// <summary>
    /// Null until ISet has seen the bundle loaded, which is what WaitForStoreProduct waits on. It
    /// is never set back to null, so the countdown can rely on it.
    /// </summary>
    private IAPStoreProductAssetBundle? storeProduct;
    private string promoPackNameID = "";
    private DateTime promoEndTime;

    /// <summary>The card stands for the full-screen promotion, and closes with it.</summary>
    private bool isWindowDisplay;

    protected int maxRows => isFullscreen ? 8 : 3;
    /// <summary>
    /// Black until the config is there, so config must be set before rows are made.
    /// </summary>
    protected Color ListingColor => config?.itemListingTextColor ?? Color.Black;
    /// <summary>
    /// True keeps a purchase limit from showing the ribbon, and is passed on to the store with the
    /// product.
    /// </summary>
    protected virtual bool IsAutoRenewable => false;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>The card fills itself once the coordinator has loaded that bundle.</summary>
    public void Set(string promoPackName, IAPStoreProduct sp, bool showCloseButton)
    {
        promoPackNameID = promoPackName;
        // Another kind of product starts nothing, so a new card keeps its buttons disabled.
        if (sp is IAPStoreProductAssetBundle pack)
            StartRoutine(ISet(pack, showCloseButton));
    }

    public void CheckPromoStatus(string? id)
    {
        if (storeProduct != null && storeProduct.ProductId == id)
            buyPackButton.SetActive(storeProduct.IsAvailable);
    }

    public void ApplyConfig()
    {
        if (config == null)
        {
            // Without a config nothing is painted and the bonus is left as it was.
            Log.Error("Promo pack config not loaded.");
            return;
        }
        if (config.bonusAmount.emptyOrNull() || !config.showBonus)
            HideBonus();
        else
            ShowBonus(config.bonusAmount);
        Paint(config);
    }

    public void SetPromoMode() => ShowSubscriptionLines(false);

    public void SetSubscriptionMode() => ShowSubscriptionLines(true);

    public void ClearItemListings() => itemListingGrid.DestroyChildren();

    /// <summary>
    /// Ten items give three rows on a normal card and eight in full screen; the details window
    /// lists them all.
    /// </summary>
    public void AddItemListings(List<StoreProductDisplay> items) =>
        Fill(itemListingGrid, [.. items.Take(maxRows)], SetListing);

    protected static void Fill(
        Node grid,
        List<StoreProductDisplay> entries,
        Action<UIPromoPackItemListing, StoreProductDisplay> set
    )
    {
        grid.DestroyChildren();
        foreach (var (index, entry) in entries.Index())
        {
            var row = Node.With<UIPromoPackItemListing>().In(grid);
            set(row, entry);
            // The line divides rows, so the last has none: of three entries, 0 and 1 keep it and 2
            // loses it.
            row.separator.SetActive(index < entries.Count - 1);
        }
    }

    protected void SetListing(UIPromoPackItemListing row, StoreProductDisplay entry) =>
        row.Set(entry.displayIcon, entry.displayText, entry.displayAmount, ListingColor);

    protected virtual void ShowContents(IAPStoreProduct pack)
    {
        (contentHeaderText.Text, priceText.Text) = (HeaderOf(pack), pack.Price);
        ClearItemListings();
        AddItemListings(pack.ProductOffering);
    }

    protected override void OnEnabled()
    {
        StartRoutine(FadeIn());
        StartRoutine(WaitForStoreProduct());
        WhileEnabled(IAPStoreProduct.offerStatusChanged.Subscribe(CheckPromoStatus));
        WhileEnabled(GameManager.UpdateStorePacks.Subscribe(FollowOffer));
    }

    protected override void OnDisabled() => CancelInvoke(UpdateTimer);

    private static void HideDisplay() => Manager.uiScripts.uiPromoDisplay.Hide();

    /// <summary>
    /// With no one-time gold, 30 days at 100 gold gives a title with the daily gold and a second
    /// line with the total. With 0 gold a subscription shows its validity, and other packs show
    /// their name.
    /// </summary>
    private static string HeaderOf(IAPStoreProduct pack) =>
        pack is { DaysSubscription: >= 1, OneTimeGoldAmount: <= 0, GoldAmount: not 0 }
            ? $"{Localization.Get("SubscriptionPackTitle1", ("DAILY_GOLD", Utils.FormatNumber(pack.GoldAmount)))}\n{pack.SubscriptionTotal()}"
        : pack is { DaysSubscription: >= 1, GoldAmount: 0 } ? pack.Validity()
        : pack.PackName ?? "";

    private static IEnumerator OpenDetailsInStore(IAPStoreProduct pack, string title, bool isAutoRenewable)
    {
        // The promotion has to be gone before the store opens. The product is set first because
        // the details view reads it on being enabled, and that view sets showProducts back to true
        // when it closes.
        HideDisplay();
        yield return Wait.While(() => UIPromoDisplay.IsCurrent);
        Manager.uiLayers.Windows.Existing<UIDailyRewardsModal>()?.SetActive(false);
        var store = Manager.uiScripts.store;
        store.showProducts = false;
        store.SetProduct(pack, title, isAutoRenewable);
        UIStorePanel.OpenProductStore();
    }

    /// <summary>In place, because a new card would fade in and wait for its picture again.</summary>
    private void FollowOffer()
    {
        if (storeProduct == null)
            return;
        if (storeProduct.CurrentOffer is IAPStoreProductAssetBundle offer)
        {
            ShowLimits(storeProduct = offer);
            buyPackButton.SetActive(offer.IsAvailable);
            // The wait ends at once here, as storeProduct is set; the call makes the countdown use
            // the new offer's expiry.
            StartRoutine(WaitForStoreProduct());
            return;
        }
        packsLeftText.Hidden(!storeProduct.IsSoldOut).Term = "ServerSoldOut";
        storeProduct.IsAvailable = false;
    }

    private IEnumerator FadeIn()
    {
        // Hidden for the rest of the frame, so that the fade starts from nothing.
        this.Opacity(0);
        yield return Yielders.EndOfFrame;
        this.Fade(1, 0.3f);
    }

    private IEnumerator ISet(IAPStoreProductAssetBundle pack, bool showCloseButton)
    {
        // A missing BundleManager counts as not loaded, so the wait goes on.
        yield return Wait.Until(() => BundleManager.Instance?.IsBundleLoaded(promoPackNameID) == true);
        var artwork = PackArtwork.Of(promoPackNameID);
        promoPackImage.Sprite = artwork.Image ?? promoPackImage.Sprite;
        config = artwork.Config ?? config;
        (isWindowDisplay, storeProduct) = (showCloseButton, pack);

        (titleText.Text, descriptionText.Text) = (config?.Title, config?.Description);
        // Both actions read storeProduct at the click, so they use the offer that FollowOffer last
        // put there.
        showMoreButton.Clicked.Set(() => ShowMore(storeProduct));
        buyPackButton.Clicked.Set(() => Manager.BuyPackage(storeProduct));
        showMoreButton.Interactable = buyPackButton.Interactable = true;
        closeButton.SetActive(showCloseButton);
        // The order matters: config is set by now for the row colours, and ShowBonus comes after
        // ApplyConfig so that the product can overrule the bundle's bonus.
        ShowContents(pack);
        ApplyConfig();
        ShowMode(pack);
        ShowLimits(pack);
        ShowBonus(pack);
    }

    private void ShowMode(IAPStoreProduct pack)
    {
        if (pack is { DaysSubscription: not 0, GoldAmount: >= 1 })
            SetSubscriptionMode();
        else
            SetPromoMode();
        // The cast widens the amount before multiplying: 100 gold for 30 days gives 3,000.
        extraInfoText.Text = Localization.Get(
            "SubscriptionPackInfo",
            ("TOTAL_GOLD_AMOUNT", Utils.FormatGold((long)pack.GoldAmount * pack.DaysSubscription)),
            ("NUMBER", pack.DaysSubscription)
        );
    }

    private void ShowSubscriptionLines(bool show)
    {
        subscriptionHeader.SetActive(show);
        extraInfo.SetActive(show);
    }

    private void ShowLimits(IAPStoreProduct pack)
    {
        // The config's flag is enough alone; otherwise the pack needs a non-zero limit and must
        // not renew itself.
        ribbonDisplay.SetActive(config?.showOneTimeOnly == true || pack.Limit != 0 && !IsAutoRenewable);
        availableText.Term = pack.RibbonTerm();
        packsLeftText.Hidden(!pack.ShowsPacksLeft()).Text = pack.PacksLeft();
        limitInfo.Hidden(config?.showLimit != true).Text = config?.LimitText;
    }

    /// <summary>What the server says of the bonus holds over the bundle.</summary>
    private void ShowBonus(IAPStoreProduct pack)
    {
        // Without values from the server, what ApplyConfig showed stays.
        if (!pack.GetShowBonusAndAmountFromJson)
            return;
        if (pack is { ShowBonus: true, BonusAmount: not "" })
            ShowBonus(pack.BonusAmount);
        else
            HideBonus();
    }

    private void ShowBonus(string percent)
    {
        bonusDisplay.SetActive(true);
        bonusText.Text = PackTexts.BonusLine(percent);
    }

    private void HideBonus()
    {
        PackTexts.WarnOfNoBonus();
        bonusDisplay.SetActive(false);
    }

    private void ShowMore(IAPStoreProduct pack)
    {
        var title = config?.Title is { Length: > 0 } special ? special : pack.PackName ?? "";
        if (isWindowDisplay)
        {
            // Run by the manager, not by this card, because the routine's first step hides the
            // card's window.
            Manager.StartRoutine(OpenDetailsInStore(pack, title, IsAutoRenewable));
            return;
        }
        Manager.uiScripts.store.SetProduct(pack, title, IsAutoRenewable);
        Manager.uiScripts.store.ShowDetailsWindow();
    }

    private IEnumerator WaitForStoreProduct()
    {
        yield return Wait.Until(() => storeProduct != null);
        timerDisplay.SetActive(storeProduct!.HasTimer);
        if (!storeProduct.HasTimer)
            yield break;
        promoEndTime = storeProduct.ExpireTime;
        // A non-zero duration replaces the expiry with the end time from a LoopTimer under this
        // bundle's name.
        if (storeProduct.FakeTimerDuration != 0)
            promoEndTime = new LoopTimer(promoPackNameID, storeProduct.FakeTimerDuration).Run();
        // FollowOffer can bring the routine here again, so the earlier repeat is stopped first.
        CancelInvoke(UpdateTimer);
        Repeat(UpdateTimer, 0.001, 1);
    }

    private void UpdateTimer()
    {
        var left = (float)(promoEndTime - Game.Instance.CurrentUtcTime).TotalSeconds;
        // Clamped, so 3 seconds past the end still reads as zero.
        timerText.Text = Utils.FormatTime(Math.Max(left, 0));
        if (left <= 0)
        {
            if (isWindowDisplay)
                HideDisplay();
            CancelInvoke(UpdateTimer);
            // Set before the lines below, which read it to hide the buy button and the timer.
            storeProduct!.IsAvailable = false;
        }
        buyPackButton.SetActive(storeProduct!.IsAvailable);
        timerDisplay.SetActive(storeProduct.IsAvailable);
    }
}
