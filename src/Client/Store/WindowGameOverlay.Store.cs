/*
 * Creates the store widgets of the overlay. Each builder method also keeps its widget in a
 * property, so these are null, and CheckForGoldButtonUpdates throws, until the builders have run.
 */
namespace tovo.UI;

public sealed partial class WindowGameOverlay
{
    public GoldButton GoldButton { get; private set; } = null!;
    public UIEventPackButton PromoButton { get; private set; } = null!;
    public UISubscriptionIndicator SubscriptionIndicator { get; private set; } = null!;

    public void CheckForGoldButtonUpdates() => GoldButton.CheckForNotifications();

    private Node Store() => GoldButton = Node.With<GoldButton>();

    private Node SubscriptionChest() => SubscriptionIndicator = Node.With<UISubscriptionIndicator>();

    private Node Promo() => PromoButton = Node.With<UIEventPackButton>();
}
