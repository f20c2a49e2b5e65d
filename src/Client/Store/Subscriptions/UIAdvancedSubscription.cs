/*
 * Shows the renewing subscription as a large card that serves both as an offer and as the place to
 * collect the daily chest. Set decides which of the two applies from ReadyToCollect, then picks
 * one button, the wording and the month, and refills both rows of rewards. A newly taken product
 * stays invisible until ShowArtwork, called by the artwork loader, sets the title and fades the
 * card in. The info button opens the details of the held subscription if one is active, and of the
 * product otherwise.
 */
namespace tovo.Store;

/// <summary>The one renewing subscription, at the top of the Subscriptions tab.</summary>
public sealed class UIAdvancedSubscription : PackCard<IAPStoreProductAssetBundle>
{
    private Label _title = null!;
    private Label _description = null!;
    private Image _image = null!;
    private Node _listWrapper = null!;
    private Node _secondListWrapper = null!;
    private Label _priceLine = null!;
    private Label _freeLabel = null!;
    private Label _monthBenefitsLabel = null!;
    private Button _collectButton = null!;
    private Button _moreInfoButton = null!;

    /// <summary>
    /// The buy button's caption takes the place where the base card shows the price.
    /// </summary>
    private Label _buttonLabel => _price;

    public override void Set(IAPStoreProductAssetBundle product)
    {
        var (isNew, isHeld) = (Take(product), product.ReadyToCollect);
        // Exactly one of the three buttons is on: buy when nothing is held, collect while today's
        // chest waits, and more once it is collected.
        _buyButton.SetActive(!isHeld);
        _collectButton.SetActive(isHeld && !product.IsCollected);
        _moreInfoButton.SetActive(isHeld && product.IsCollected);
        var wording = SubscriptionWording.Of(product);
        // For a holder the month comes from the running subscription, not from the offer's
        // wording; 0 stands in when no active one is found.
        var month = isHeld ? GetSubscription()?.Streak ?? 0 : wording.Month;
        ShowWording(product, wording, month);
        Fill(_listWrapper, product.PerksOffering.Concat(product.PermanentBuffsOffering), month);
        Fill(_secondListWrapper, product.ProductOffering, month);
        // A product already on the card stays visible and keeps its artwork, so a refresh does not
        // make it flicker.
        SetAlpha(isNew ? 0 : 1);
        if (isNew)
            LoadArtwork(product.BundleName, ShowArtwork);
    }

    public void CollectSubscription() => HeldSubscriptions.Collect(PackId);

    /// <summary>
    /// A subscription that is recorded but past its expiry counts as none.
    /// </summary>
    public Subscription? GetSubscription() =>
        Game.Instance.PlayerSubscriptions.GetValueOrDefault(PackId) is { IsActive: true } held ? held : null;

    public void InfoButtonAction()
    {
        var (details, title) = (
            GameManager.Instance.uiScripts.autoRenewableSubscriptionDetails,
            Localization.Get("autoRenewableSubscriptionInfoTitle")
        );
        // The details need their content before the window is shown. A holder sees the
        // subscription's own record, others the product on offer.
        if (GetSubscription() is { } held)
            details.SetSubscription(held, title, held.ShowType);
        else
            details.SetProduct(_currentProduct!, title, AutoRenewableSubscriptionShowType.MoreDetails);
        UIWindow.Show(details);
    }

    protected override Node Build() =>
        Theme
            .Card(
                Ui.Row(
                    Theme.Gap,
                    PackWidgets.Picture(out _image).Size(380, 290),
                    Ui.Column(
                            4,
                            _title = Theme.Heading().FontSize(44).OneLine().Centered().Margin(right: 56),
                            _description = Theme.Body().FontSize(28).Balanced().Centered(),
                            Ui.Row(
                                    Theme.SmallGap,
                                    _freeLabel = Theme
                                        .Strong("autoRenewableSubscriptionOneWeekFree")
                                        .FontSize(28)
                                        .Tint(Palette.Good)
                                        .OneLine(),
                                    _priceLine = Theme.Strong().FontSize(28).OneLine()
                                )
                                .AlignChildren(Align.Center),
                            BuyButton(),
                            _collectButton = Theme
                                .Button("PackCollect", CollectSubscription, Tone.Gold)
                                .Sound(ButtonSound.Type.Reward),
                            _moreInfoButton = Theme.Button("PackMore", InfoButtonAction, Tone.Blue)
                        )
                        .Grow()
                ),
                Theme.Section(_monthBenefitsLabel = Theme.Heading().Plain()),
                Ui.Row(
                    Theme.Gap,
                    Group("autoRenewableSubscriptionBaseBonuses", out _listWrapper),
                    Group("autoRenewableSubscriptionDailyLoot", out _secondListWrapper)
                )
            )
            .With(Theme.InfoButton(InfoButtonAction).Anchor(Align.TopRight, -10, -10).Named("Subscription Info"));

    /// <summary>
    /// The inner row is handed out so that Set can refill it without rebuilding the caption and
    /// scroller around it.
    /// </summary>
    private static Node Group(string term, out Node cells) =>
        Ui.Column(4, Theme.Caption(term).OneLine().Centered(), Ui.ScrollSideways(cells = Ui.Row(4)).Height(116)).Grow();

    /// <summary>
    /// Month is counted from 0 and picks the stage of rewards that grow with the streak; amounts
    /// are hidden because the cells show only what is included.
    /// </summary>
    private static void Fill(Node cells, IEnumerable<StoreProductDisplay> rows, int month)
    {
        // Set can run repeatedly on the same card, so the old cells must go or the rewards would
        // pile up.
        cells.DestroyChildren();
        foreach (var row in rows)
            Ui.Stack(
                    Node.With<UIMiniItemDisplay>()
                        .Do(cell => cell.Set(row.InMonth(month), hideAmount: true))
                        .Scale(0.78f)
                        .Anchor(Align.Center)
                )
                .Size(110)
                .In(cells);
    }

    /// <summary>
    /// Being held outranks the wording's own case: a holder sees the month's title and the collect
    /// hint, with no price line or free-week label.
    /// </summary>
    private void ShowWording(IAPStoreProduct product, SubscriptionWording wording, int month)
    {
        var isHeld = product.ReadyToCollect;
        (_monthBenefitsLabel.Text, _buttonLabel.Text) = (
            isHeld ? SubscriptionWording.MonthTitle(month) : wording.Benefits,
            wording.Caption
        );
        _freeLabel.SetActive(wording.IsNew && !isHeld);
        // Details is null for a lapsed streak, which hides the line. For a new player
        // SubscriptionWording.Of supplies it in each case, so the upper-casing has a text to work
        // on.
        _priceLine.Hidden(isHeld || wording.Details == null).Text = wording.IsNew
            ? wording.Details!.ToLocalUpper()
            : wording.Details;
        _description.Text = isHeld
            ? Localization.Get("SubscriptionPackCollectPopupInfo")
            : SubscriptionWording.Worth("SecondBuilderDescription", product);
    }

    /// <summary>
    /// Without a loaded picture the current sprite stays. The title comes from the artwork's
    /// config, so it too appears only now.
    /// </summary>
    private void ShowArtwork(PromoPackConfig config, Sprite? picture)
    {
        (_image.Sprite, _title.Text) = (picture ?? _image.Sprite, config.Title);
        // Ends the invisible state that Set gave to a new product.
        this.Fade(1, 0.5f);
    }
}
