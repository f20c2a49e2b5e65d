/*
 * Lists the items of a held subscription's chest, with a gold row in front only when its
 * GoldAmount is above zero, and shows the days left as its status.
 */
namespace tovo.Store;

/// <summary>The chest of a subscription that does not renew.</summary>
public sealed class UIMonthlyChestDetails : ChestWindow
{
    protected override IEnumerable<Node> Contents(Subscription held) =>
        held.GoldAmount > 0
            ? ItemRows(held)
                .Prepend(UiAutoRenewableSubscriptionMoreDetailsRowItem.Of("gold_l", Utils.FormatGold(held.GoldAmount)))
            : ItemRows(held);

    protected override void ShowStatus(Subscription held) =>
        statusLabel.Text = Localization.Fact("SubscriptionPackCounter", held.DaysLeft());
}
