/*
 * Fills the chest window for a renewing subscription: perks and lasting bonuses first, then the
 * day's gold and items. The base class calls Contents on opening and ShowStatus at each refresh,
 * where a cancelled subscription gets a notice and a button to subscribe again. The two button
 * handlers leave for the platform's subscription page or for the store panel's details.
 */
using Row = tovo.Store.UiAutoRenewableSubscriptionMoreDetailsRowItem;

namespace tovo.Store;

/// <summary>The chest of a renewing subscription, with its lasting bonuses.</summary>
public sealed class UIAutoRenewableSubscriptionChestDetails : ChestWindow
{
    /// <summary>
    /// Assigned in OtherButtons, which the base Build calls, so it exists by the time ShowStatus
    /// uses it.
    /// </summary>
    private Button resubscribeButton = null!;

    public void OnResubscribeButtonPressed()
    {
        UIModal.Instance.HideAll();
        MobileStore.Instance.ManageSubscriptions();
    }

    public void OnInfoButtonPressed()
    {
        var store = GameManager.Instance.uiScripts.store;
        // The panel is told what to show before it opens: the subscription's details in place of
        // the product list.
        store.showProducts = false;
        store.SetSubscription(currentSubscription, currentSubscription.Title(), currentSubscription.ShowType);
        UIStorePanel.OpenProductStore();
    }

    protected override Node[] OtherButtons() =>
        [
            Theme.Button("PackMore", OnInfoButtonPressed, Tone.Blue),
            resubscribeButton = Theme.Button(
                "autoRenewableSubscriptionReSubscribe",
                OnResubscribeButtonPressed,
                Tone.Gold
            ),
        ];

    /// <summary>
    /// Bonuses are shown at their value for the current streak, so a growing bonus rises from month
    /// to month.
    /// </summary>
    protected override IEnumerable<Node> Contents(Subscription held) =>
        [
            Theme.Section("autoRenewableSubscriptionBaseBonuses"),
            .. held.PerksOffering.Select(Row.OfPerk),
            .. held.PermanentOffering.Select(bonus =>
                Row.OfBonus(
                    bonus.id,
                    bonus.displayText,
                    Utils.WithPercent($"{bonus.GetDisplayAmountForMonth(held.Streak)}")
                )
            ),
            Theme.Section("autoRenewableSubscriptionDailyLoot"),
            Row.Of("gold_l", Utils.FormatGold(DaysGold(held))),
            .. ItemRows(held),
        ];

    protected override void ShowStatus(Subscription held)
    {
        // IsCancelled gives null while the store is not ready. That counts as not cancelled, so no
        // notice appears before the answer is known.
        var isCancelled = held.IsCancelled() == true;
        subTitleLabel.Hidden(false).Text = SubscriptionWording.MonthTitle(held.Streak);
        resubscribeButton.SetActive(isCancelled);
        // Replaces what the base class has just put in infoLabel. The visibility of statusLabel is
        // left as the base set it, by the days left.
        infoLabel.Hidden(!isCancelled).Text = held.CancellationNotice();
        statusLabel.Term = isCancelled
            ? "autoRenewableSubscriptionCollectCancellationNotice2"
            : "SubscriptionPackCollectPopupInfo";
    }

    /// <summary>
    /// An increase of 0, or the -1 that Subscription stores when the record has none, means a flat
    /// amount. From 1 upwards the gold grows with the streak, with GoldCap passed along as the
    /// limit.
    /// </summary>
    private static int DaysGold(Subscription held) =>
        held.GoldIncrease < 1
            ? held.GoldAmount
            : (int)StoreProductDisplay.Grow(held.GoldAmount, held.GoldIncrease, held.Streak, held.GoldCap);
}
