/*
 * Shows what a renewing subscription gives, either for a store product on offer or for one the
 * player holds. SetProduct or SetSubscription stores the one and clears the other, and must run
 * before the view is enabled, because OnEnabled reads that choice to fill the table through Fill
 * and AddBlock. ShowButtons then picks the footer buttons and is repeated while the view is open.
 * OnDisabled stops the repeat and drops both choices, so each opening needs a setter call first.
 */
using Row = tovo.Store.UiAutoRenewableSubscriptionMoreDetailsRowItem;

namespace tovo.Store;

/// <summary>A renewing subscription at full length, with the buttons that fit the player's relation to it.</summary>
public sealed class UIAutoRenewableSubscriptionDetails : View
{
    /// <summary>
    /// Span passed to RewardsOver for a held subscription. A product brings its ProductOffering
    /// ready-made and does not use this.
    /// </summary>
    private const int Month = 30;

    private Label windowTitleLabel = null!;
    private Node table = null!;
    private Label _cancellationNotice = null!;
    private Label purchaseButtonLabel = null!;
    private Label priceLabel = null!;
    private Node buyButton = null!;
    private Button unsubscribeButton = null!;
    private Button resubscribeButton = null!;
    private Button collectButton = null!;
    /// <summary>
    /// At most one of the two selections is set. Both are null while the view is closed, and
    /// ShowButtons copes with that by hiding every button.
    /// </summary>
    private IAPStoreProduct? selectedProduct;
    private Subscription? selectedSubscription;
    /// <summary>
    /// Only matters together with selectedSubscription: MoreDetails makes ShowButtons treat a held
    /// subscription like an offer.
    /// </summary>
    private AutoRenewableSubscriptionShowType showType;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Writes the labels and the selection but not the table, which is rebuilt only when the view
    /// is enabled. Build must have run, since it creates the labels.
    /// </summary>
    public void SetProduct(IAPStoreProduct storeProduct, string windowTitle, AutoRenewableSubscriptionShowType showType)
    {
        (selectedProduct, selectedSubscription, this.showType, windowTitleLabel.Text) = (
            storeProduct,
            null,
            showType,
            windowTitle
        );
        var wording = SubscriptionWording.Of(storeProduct);
        // A new subscriber is offered the free week, anyone else a plain subscription.
        purchaseButtonLabel.Term = wording.IsNew
            ? "autoRenewableSubscriptionOneWeekFree"
            : "autoRenewableSubscriptionSubscribe";
        // For a new subscriber the price label carries the wording's details in upper case instead
        // of the price. This relies on Details being present whenever IsNew is true.
        priceLabel.Text = wording.IsNew ? wording.Details!.ToLocalUpper() : storeProduct.Price;
    }

    /// <summary>
    /// Counterpart of SetProduct for a subscription the player has. The buy label and price are set
    /// here even if the buy button stays hidden, as ShowButtons shows it only for MoreDetails.
    /// </summary>
    public void SetSubscription(
        Subscription subscription,
        string windowTitle,
        AutoRenewableSubscriptionShowType showType
    )
    {
        (selectedProduct, selectedSubscription, this.showType, windowTitleLabel.Text) = (
            null,
            subscription,
            showType,
            windowTitle
        );
        purchaseButtonLabel.Term = "autoRenewableSubscriptionSubscribe";
        // A subscription without a product id shows no price, and BuyProduct does nothing for it.
        priceLabel.Text = subscription.ProductId() is { } id ? MobileStore.Instance.GetProductPrice(id) : "";
    }

    public void BuyProduct()
    {
        // A product is bought as an object, a held subscription through its product id. With
        // neither, the press has no effect.
        if (selectedProduct != null)
            Manager.BuyPackage(selectedProduct);
        else if (selectedSubscription?.ProductId() is { } id)
            Manager.BuyProductWithId(id);
    }

    public void OnUnsubscribeButtonPressed() => Manager.uiModals.autoRenewableSubscriptionUnsubscribeModal.Show();

    /// <summary>
    /// The selection is not null here because ShowButtons shows this button only while a
    /// subscription is held. ShowButtons goes along as the callback, so that the button can
    /// disappear once the player's record says the chest is collected.
    /// </summary>
    public void OnCollectButtonPressed() => HeldSubscriptions.Collect(selectedSubscription!.PackId, ShowButtons);

    public void OnResubscribeButtonPressed() => MobileStore.Instance.ManageSubscriptions();

    /// <summary>
    /// All footer buttons are built once and ShowButtons only toggles them. The cancellation notice
    /// stands outside the table, so clearing the table leaves it alone.
    /// </summary>
    protected override Node Build() =>
        Theme.Window(
            windowTitleLabel = Theme.Title(),
            Theme.List(
                Theme.CardRow(
                    Theme.Icon("monthly_chest", 150),
                    Theme.Body("autoRenewableSubscriptionMoreDetails").Grow()
                ),
                _cancellationNotice = Theme.Strong().Tint(Palette.Danger).Centered(),
                table = Ui.Column(Theme.SmallGap),
                Theme.Caption("autoRenewableSubscriptionInfoTextAndroid")
            ),
            Theme
                .Footer(
                    buyButton = Ui.Row(
                        Theme.Gap,
                        priceLabel = Theme.Outlined().OneLine(),
                        Theme.Button(out purchaseButtonLabel, onClick: BuyProduct).Spending().Named("Buy")
                    ),
                    unsubscribeButton = Theme.Button("SubscriptionUnsubscribe", OnUnsubscribeButtonPressed, Tone.Plain),
                    resubscribeButton = Theme.Button(
                        "autoRenewableSubscriptionReSubscribe",
                        OnResubscribeButtonPressed
                    ),
                    collectButton = Theme
                        .Button("PackCollect", OnCollectButtonPressed, Tone.Gold)
                        .Sound(ButtonSound.Type.Reward)
                )
                .MinHeight(162)
        );

    protected override void OnEnabled()
    {
        // Rows from the previous opening are still there, as OnDisabled does not remove them.
        // Without this the blocks would pile up.
        table.DestroyChildren();
        if (selectedProduct is { } pack)
            Fill(
                pack.ProductBackEndId,
                pack.Streak,
                pack.PerksOffering,
                pack.PermanentBuffsOffering,
                pack.ProductOffering,
                pack.MontlyDynamic
            );
        else if (selectedSubscription is { } held)
            Fill(
                $"{held.PackId}",
                held.Streak,
                held.PerksOffering,
                held.PermanentOffering,
                held.RewardsOver(Month),
                held.MontlyDynamic
            );
        // Sets the buttons at once instead of leaving them in their last state until the repeat
        // comes round.
        ShowButtons();
        // The store's own page opens over this one, so what was done there is noticed only by asking again.
        Repeat(ShowButtons, 1, 1);
    }

    protected override void OnDisabled()
    {
        // Ends the repeat begun in OnEnabled, which would otherwise go on for a closed view.
        CancelInvoke(ShowButtons);
        (selectedProduct, selectedSubscription) = (null, null);
    }

    /// <summary>
    /// Common path for products and held subscriptions, which differ only in where the lists come
    /// from. The month is the streak, and it decides both the heading and the size of the bonuses.
    /// </summary>
    private void Fill(
        string? packId,
        int month,
        List<StoreProductDisplay> perks,
        List<StoreProductDisplay> bonuses,
        List<StoreProductDisplay> daily,
        List<StoreProductDisplay> growing
    )
    {
        Manager.LogEnterMoreDetailsStorePack(packId);
        table.With(Theme.Heading(text: SubscriptionWording.MonthTitle(month).ToLocalUpper()).Centered());
        // Perks come first and show only their text. Bonuses are prefixed with their percentage
        // for the given month, so the same bonus can read differently as the streak grows.
        AddBlock(
            "autoRenewableSubscriptionBaseBonuses",
            [
                .. perks.Select(Row.OfPerk),
                .. bonuses.Select(bonus =>
                    Row.OfBonus(
                        bonus.id,
                        $"{Utils.WithPercent($"{bonus.GetDisplayAmountForMonth(month)}")} {bonus.displayText}"
                    )
                ),
            ]
        );
        // The amount becomes the badge at the end of the row: a displayAmount of 3 gives "x3".
        AddBlock(
            "autoRenewableSubscriptionDailyLoot",
            daily.ConvertAll(loot => Row.Of(loot.displayIcon, loot.displayText, $"x{loot.displayAmount}"))
        );
        // These rows show the increase per month, not the amount reached. An award with a negative
        // id gets the gold icon from Row.OfBonus.
        AddBlock(
            "autoRenewableSubscriptionAdditionalBuffsTitle",
            growing.ConvertAll(award => Row.OfBonus(award.id, award.monthlyIncreaseText))
        );
    }

    /// <summary>
    /// An empty list adds neither title nor card, so no heading stands without rows.
    /// </summary>
    private void AddBlock(string term, List<Node> rows)
    {
        if (rows.Count > 0)
            table.With(Theme.Section(term), Theme.Card([.. rows]));
    }

    private void ShowButtons()
    {
        // For MoreDetails held is null although a subscription is selected. That hides
        // unsubscribe, resubscribe and collect, and lets the buy button show.
        var held = showType == AutoRenewableSubscriptionShowType.MoreDetails ? null : selectedSubscription;
        // Has three values: null means nothing is held. Comparing with false and true below
        // therefore hides both the unsubscribe and the resubscribe button in that case.
        var isCancelled = held?.IsCancelled();
        // A product decides by its availability. Without one, a selected subscription shows the
        // button only when held was nulled for MoreDetails; with no selection at all the result is
        // false.
        buyButton.SetActive(selectedProduct?.IsAvailable ?? (selectedSubscription != null && held == null));
        unsubscribeButton.SetActive(isCancelled == false);
        resubscribeButton.SetActive(isCancelled == true);
        // Looks the subscription up again by PackId, so the answer follows the player's current
        // record and not the selected object. A missing record hides the button.
        collectButton.SetActive(
            held != null && Game.Instance.PlayerSubscriptions.GetValueOrDefault(held.PackId) is { IsCollected: false }
        );
        _cancellationNotice.Hidden(isCancelled != true).Text = held?.CancellationNotice();
    }
}
