/*
 * Shows the running subscriptions with two or more daily rewards, to collect from, along with
 * those on sale. The pack with the id AdvancedPackId gets a card of its own above the row.
 */
namespace tovo.Store;

public sealed class UIStorePackWindowSubscriptions()
    : StoreListView<UISubscriptionPack, IAPStoreProductAssetBundle>("Subscriptions")
{
    private const string AdvancedPackId = "52";

    private UIAdvancedSubscription _uiAdvancedSubscription = null!;

    public void SetSubscriptionPacks()
    {
        var held = HeldPacks(rows => rows >= 2).ToList();
        // A held subscription goes before the one on sale, so its owner gets the card to collect
        // from. A pack on sale without artwork becomes null here, which switches the card off.
        var advanced =
            (held.Find(IsAdvanced) ?? Game.Instance.InAppPurchaseStoreItems.Find(IsAdvanced))
            as IAPStoreProductAssetBundle;
        _uiAdvancedSubscription.SetActive(advanced != null);
        if (advanced != null)
            _uiAdvancedSubscription.Set(advanced);
        // Filters held and offered packs alike, or the advanced one would appear twice.
        ShowPacks(held.Concat(ArtworkPacks(StoreSection.Subscriptions)).Where(pack => !IsAdvanced(pack)));
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            _uiAdvancedSubscription = Node.With<UIAdvancedSubscription>(),
            Columns(UISubscriptionPack.Width)
        );

    protected override void Fill() => SetSubscriptionPacks();

    private static bool IsAdvanced(IAPStoreProduct pack) => pack.ProductBackEndId == AdvancedPackId;
}
