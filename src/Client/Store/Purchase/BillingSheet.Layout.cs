/*
 * Builds the nodes of the desktop store's sheets. Refresh picks Checkout or Subscriptions as the
 * content and wraps it in Sheet, which adds the frame and the scrim. Both contents show their
 * products through Entry, and their buttons act on the billing object, not on the sheet itself.
 */
namespace tovo.Store;

public sealed partial class BillingSheet
{
    /// <summary>
    /// One layer below the loading screen, which therefore still covers the sheet. A tap on the
    /// scrim dismisses it, like the Cancel and Close buttons.
    /// </summary>
    private Node Sheet(Node content) =>
        Ui.Canvas(SortingOrder.Loading - 1)
            .With(
                Theme.Scrim().OnTap(Dismiss),
                Theme
                    .Slate(
                        Ui.Row(Theme.Gap, Theme.Icon("hud_store", 84), Theme.Heading("BillingTitle").Grow()),
                        Theme.Divider(),
                        content,
                        Theme.Caption("BillingNoMoney").Centered()
                    )
                    .Pad(56, 40, 56, 80)
                    .Margin(bottom: -32)
                    .Anchor(Align.Bottom)
                    .FillWidth()
            )
            .Named("Billing Sheet")
            .Node;

    /// <summary>
    /// The line about renewal is null for a product that isn't a subscription, which Entry's
    /// parameter allows.
    /// </summary>
    private Node Checkout(Product product) =>
        Ui.Column(
            Theme.Gap,
            Entry(
                product.Definition.Id,
                Theme.Heading(text: product.PriceText).FontSize(56),
                product.Definition.Type == ProductType.Subscription ? Theme.Caption("BillingRenews") : null
            ),
            Theme.Buttons(
                Theme.Button("Cancel", Dismiss, Tone.Plain),
                Theme.Button("BillingBuy", billing.Pay).Spending()
            )
        );

    /// <summary>
    /// With no subscriptions, a single line says so in place of the rows, and the Close button
    /// still follows.
    /// </summary>
    private Node Subscriptions() =>
        Ui.Column(
            Theme.Gap,
            [
                .. billing.Subscriptions.Select(SubscriptionRow).DefaultIfEmpty(Theme.Empty("BillingNoSubscriptions")),
                Theme.Button("Close", Dismiss, Tone.Plain),
            ]
        );

    private Node SubscriptionRow(DesktopPurchase subscription)
    {
        // Read once, so the text, the colour and the action of the button agree. The click asks
        // for the opposite of what the row shows.
        var renews = subscription.AutoRenewing;
        // Month and day in the player's language and time zone, such as "June 5" in American
        // English. Without an end date this is null.
        var date = subscription.EndsAt?.ToLocalTime().ToString("M", Localization.Culture);
        return Entry(
            subscription.ProductId,
            Theme.Body(text: Localization.Get(renews ? "BillingRenewsOn" : "BillingEndsOn", ("DATE", date))),
            Theme
                .Button(
                    renews ? "BillingCancelSubscription" : "BillingResume",
                    () => billing.SetAutoRenewing(subscription, !renews),
                    renews ? Tone.Red : Tone.Green
                )
                .Small()
                .Align(Align.Left)
        );
    }

    /// <summary>
    /// The picture and name are looked up by product id, so a caller adds only the lines that
    /// differ.
    /// </summary>
    private Node Entry(string productId, params Node?[] lines) =>
        Ui.Row(
                36,
                Picture(PackOf(productId)).Size(340, 230),
                Ui.Column(8, [Theme.Strong(text: TitleOf(productId)).FontSize(42), .. lines]).Grow()
            )
            .Pad(0, 16);

    /// <summary>
    /// Falls back to a picture of gold when the pack is unknown or its artwork has no image. An
    /// unknown pack counts as 0 gold there.
    /// </summary>
    private static Node Picture(IAPStoreProductAssetBundle? pack)
    {
        if (pack == null || PackArtwork.Of(pack.BundleName).Image is not { } artwork)
            return Ui.Stack(Ui.Image(UIGoldPack.PictureFor(pack?.GoldAmount ?? 0)));
        var frame = PackWidgets.Picture(out var image);
        image.Sprite = artwork;
        return frame;
    }
}
