/*
 * Tells the subscription details screen which situation it is showing.
 */
namespace tovo.Store;

public enum AutoRenewableSubscriptionShowType
{
    MoreDetails,
    Subscribed,
    CancelledAndActive,
}
