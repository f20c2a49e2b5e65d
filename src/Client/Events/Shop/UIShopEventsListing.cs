/*
 * Fills a column with a picker for each shop and refills it through KeepUpToDate. A picker given
 * the shop it already holds ignores the call.
 */
namespace tovo.Events;

/// <summary>A picker for each token shop, whatever its dates.</summary>
public sealed class UIShopEventsListing : View
{
    private readonly Node grid = Ui.Column(Theme.SmallGap);

    protected override Node Build() => grid;

    protected override void OnEnabled() =>
        KeepUpToDate(() =>
            grid.FillRows(
                Game.Instance.ShopEvents,
                (UIShopEventPicker picker, ShopEvent shop) => picker.Named("Shop Event").Init(shop)
            )
        );
}
