/*
 * Keeps the HUD button in step with the player's subscriptions by checking them repeatedly while
 * enabled. SetActiveSubscription finds the first active, uncollected one and sets the icon,
 * caption, count and visibility from it. A click checks once more, then opens that subscription's
 * chest or, for a newcomer, the shop at the offered pack.
 */
namespace tovo.Store;

/// <summary>The HUD's button for a subscription's chest that waits. To a newcomer it offers a subscription instead.</summary>
public sealed class UISubscriptionIndicator : View
{
    /// <summary>
    /// Compared with whole elapsed days, so an account aged 1 day 23 hours still counts (Days is
    /// 1), while one aged 2 days does not.
    /// </summary>
    private const int NewcomerDays = 1;

    private Image normalIcon = null!;
    private FooterButton _button = null!;

    public Subscription? CurrentActiveSubscription { get; private set; }

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// Null without a user, for an older account or when no subscription pack is available; then
    /// the button shows only for a waiting chest.
    /// </summary>
    private static IAPStoreProduct? IncetiveSubscription =>
        Game.Instance is { HasUser: true } game && (game.CurrentUtcTime - game.User.CreatedAt).Days <= NewcomerDays
            ? game.InAppPurchaseStoreItems.Find(pack =>
                pack is { IsAvailable: true, PackType: PackTypeEnum.Subscription }
            )
            : null;

    public void CheckForActiveSubscriptions()
    {
        // Cancels first, so that calling this again restarts the check instead of running two side
        // by side.
        CancelInvoke(SetActiveSubscription);
        Repeat(SetActiveSubscription, 0.001, 1);
    }

    // Only the button hides, so that the check goes on.
    protected override Node Build() =>
        _button = Theme
            .HudButton(normalIcon = Theme.Icon("monthly_chest", 120), "HudSubscription", OnClick, isBacked: true)
            .Named("Subscription Button")
            .Hidden();

    protected override void OnEnabled() => CheckForActiveSubscriptions();

    protected override void OnDisabled() => CancelInvoke(SetActiveSubscription);

    private void SetActiveSubscription()
    {
        CurrentActiveSubscription = Game.Instance.PlayerSubscriptions.Values.FirstOrDefault(held =>
            held is { IsCollected: false, IsActive: true }
        );
        // The visibility must be read before SetActive below changes it, since the last step
        // compares the two. The count is 0 or 1, however many chests wait.
        var (wasShown, count) = (_button.Node.Active, CurrentActiveSubscription == null ? 0 : 1);
        normalIcon.SpriteName = Manager.SubscriptionChestIcon;
        _button.CaptionTerm = count > 0 ? "HudSubscription" : "HudSubscribe";
        _button.SetActive(count > 0 || IncetiveSubscription != null);
        if (_button.NotificationCount != count)
            _button.UpdateNotificationCount(count);
        // Runs only when the button has just gone from shown to hidden, not on every check that
        // finds it hidden.
        if (wasShown && !_button.Node.Active && Manager.IsLoggedIn)
            Manager.uiScripts.uiConnectivityButton.HandleConnectivity();
    }

    private void OnClick()
    {
        // The chest may have been collected since the last check.
        SetActiveSubscription();
        if (!_button.Node.Active)
            return;

        if (CurrentActiveSubscription is { } waiting)
        {
            var modals = Manager.uiModals;
            // The cast gives both branches the common type View.
            UIModal.Instance.HideExistingAndShow(
                waiting.IsAutoRenewableSubscription
                    ? modals.autoRenewableSubscriptionChestDetails
                    : (View)modals.subscriptionPackModal,
                0
            );
            return;
        }
        // View type and scroll position are set before the store is opened, as OpenProductStore
        // expects a prepared store.
        var products = Manager.uiScripts.store.products;
        products.SelectedViewType = UIStoreProducts.ViewType.Shop;
        if (IncetiveSubscription is { } offer)
            products.ScrollToPack(ConvertJson.ToInt32(offer.ProductBackEndId));
        UIStorePanel.OpenProductStore();
    }
}
