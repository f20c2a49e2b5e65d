/*
 * Gives the store's modals names, so that callers such as the subscription indicator need not
 * state their types. Each property asks Modal for its view on every access and keeps nothing
 * itself.
 */
namespace tovo.UI;

public sealed partial class UIModals
{
    public UIMonthlyChestDetails subscriptionPackModal => Modal<UIMonthlyChestDetails>();
    public UIAutoRenewableSubscriptionChestDetails autoRenewableSubscriptionChestDetails =>
        Modal<UIAutoRenewableSubscriptionChestDetails>();
    public UIAutoRenewableSubscriptionUnsubscribeModal autoRenewableSubscriptionUnsubscribeModal =>
        Modal<UIAutoRenewableSubscriptionUnsubscribeModal>();
    public UIAutoRenewableSubscriptionInfoModal autoRenewableSubscriptionInfoModal =>
        Modal<UIAutoRenewableSubscriptionInfoModal>();
    public UIActivateVipModal activateVipModal => Modal<UIActivateVipModal>();
}
