/*
 * Shows one subscription card in one of three states: for sale, held with a chest to collect, or
 * held and already collected. Set refreshes the state, style and texts on each call, but rebuilds
 * the contents and artwork only when Take reports a new product. StartTimer writes the time, and
 * ShowArtwork receives the loaded picture and title. Build has to come before these, as it creates
 * the controls they write to.
 */
namespace tovo.Store;

/// <summary>A subscription on the Subscriptions tab: for sale, or held and with the day's chest to collect.</summary>
public sealed class UISubscriptionPack : OfferCard<IAPStoreProductAssetBundle>
{
    public const float Width = 468;

    private Image _background = null!;
    private Image _headerBackground = null!;
    private Image _image = null!;
    private Node _bubble = null!;
    private Label _bubbleLabel1 = null!;
    private Node _ribbon = null!;
    private Label _ribbonLabel = null!;
    private Button _collectButton = null!;
    private Button _disabledCollectButton = null!;

    public override void Set(IAPStoreProductAssetBundle product)
    {
        // Take's result is kept for the early return further down; ReadyToCollect marks the
        // subscription as held.
        var (isNew, isHeld) = (Take(product), product.ReadyToCollect);
        SetStyle(product.Rarity);
        // A held subscription counts down even without HasTimer, because StartTimer shows its
        // remaining time.
        RunCountdown(isHeld || product.HasTimer);
        _buyButton.SetActive(!isHeld);
        _collectButton.SetActive(isHeld && !product.IsCollected);
        _disabledCollectButton.SetActive(isHeld && product.IsCollected);
        // Only a timed offer uses this label. A held subscription shows its time in
        // _remainingPacks instead.
        _timeLeft.SetActive(product.HasTimer && !isHeld);
        // Left empty for a held subscription until StartTimer writes the time. Otherwise a limit
        // above 1 shows the packs left, and a limit of 1 or less the validity.
        _remainingPacks.Hidden(false).Text =
            isHeld ? ""
            : product.Limit > 1 ? product.PacksLeft()
            : product.Validity();
        ShowTexts(product);
        // For the same product the listed contents and the picture stay as they are.
        if (!isNew)
            return;

        if (!product.ShowBonus)
            PackTexts.WarnOfNoBonus();
        UIStorePackItemListing.List(_listWrapper, product);
        LoadArtwork(product.BundleName, ShowArtwork);
    }

    /// <summary>
    /// Needs a product taken through Set. It has the last word on whether _remainingPacks is
    /// visible, whichever branch wrote the text.
    /// </summary>
    public override void StartTimer()
    {
        if (_currentProduct!.ReadyToCollect)
            _remainingPacks.Text = Localization.Get("ShopEventTimeRemaining", ("TIMER", CountDown()));
        else
            base.StartTimer();
        _remainingPacks.SetActive(_currentProduct.IsAvailable);
    }

    public void CollectSubscription() => CollectChest();

    /// <summary>
    /// The three buttons share the bottom of the card, and Set shows exactly one of them. The
    /// collected one is only a label in effect, as it cannot be pressed.
    /// </summary>
    protected override Node Build() =>
        PackWidgets.Holder(
            out _background,
            PackWidgets.Header(out _headerBackground, _title = Theme.Title(), 72),
            PackWidgets
                .Picture(out _image)
                .Height(220)
                .With(
                    _ribbon = PackWidgets.Ribbon(out _ribbonLabel).Anchor(Align.TopLeft, -12, -22).Hidden(),
                    _bubble = PackWidgets.Seal(128, _bubbleLabel1 = Theme.Outlined()).Anchor(Align.BottomRight, 10, -12)
                ),
            _description = Theme.Body().FontSize(28).Balanced().Centered(),
            PackWidgets.Contents(out _listWrapper),
            Ui.Column(
                _remainingPacks = Theme.Strong().FontSize(28).OneLine().Centered(),
                _timeLeft = Theme.Strong().FontSize(28).OneLine().Centered()
            ),
            BuyButton(),
            _collectButton = Theme.Button("PackCollect", CollectSubscription, Tone.Gold).Sound(ButtonSound.Type.Reward),
            _disabledCollectButton = Theme.Button("PackCollected").Do(button => button.Interactable = false)
        );

    /// <summary>
    /// A rarity without a style changes nothing, so the sprites and text colour set before remain.
    /// </summary>
    private void SetStyle(ItemRarity rarity)
    {
        if (RarityStyle.Of(rarity) is not { } style)
            return;
        (_background.SpriteName, _headerBackground.SpriteName) = (style.Holder, style.VerticalHeader);
        _timeLeft.Color = _remainingPacks.Color = style.Text;
    }

    private void ShowTexts(IAPStoreProduct product)
    {
        _ribbonLabel.Term = product.RibbonTerm();
        _description.Text = product.ReadyToCollect
            ? Localization.Get("SubscriptionPackCollectPopupInfo")
            : SubscriptionWording.Worth("SubscriptionDescription", product);
        // The bubble needs both the flag and an amount. Its text is written regardless, which does
        // not show while it is hidden.
        _bubble.SetActive(product.ShowBonus && !product.BonusAmount.emptyOrNull());
        _bubbleLabel1.Text = Utils.WithPercent($"{product.BonusAmount}") + " ";
    }

    /// <summary>
    /// Without a picture the present sprite stays, while title and ribbon still follow the config.
    /// </summary>
    private void ShowArtwork(PromoPackConfig config, Sprite? picture) =>
        (_image.Sprite, _title.Text, _ribbon.Active) = (picture ?? _image.Sprite, config.Title, config.showOneTimeOnly);
}
