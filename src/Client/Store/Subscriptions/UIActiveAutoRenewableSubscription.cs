/*
 * Draws a card for a running subscription, with its title and a button for more. Set binds that
 * button to hand the subscription to the store panel and then open its details window.
 */
namespace tovo.Store;

/// <summary>A running subscription, at the top of the product store's list.</summary>
public sealed class UIActiveAutoRenewableSubscription : View
{
    private Label name = null!;
    private Button showMoreButton = null!;

    public void Set(Subscription subscription)
    {
        var store = GameManager.Instance.uiScripts.store;
        name.Text = subscription.Title();
        showMoreButton.Clicked.Set(() =>
        {
            // The details must be given their subscription before the window opens, so that it
            // shows this one.
            store.SetSubscription(subscription, subscription.Title(), subscription.ShowType);
            store.ShowDetailsWindow();
        });
    }

    protected override Node Build() =>
        Theme.CardRow(
            Theme.Icon("monthly_chest", 120),
            Ui.Column(4, name = Theme.Heading(), Theme.Caption("SubscriptionRunning")).Grow(),
            showMoreButton = Theme.Button("PackMore", tone: Tone.Blue).Small()
        );
}
