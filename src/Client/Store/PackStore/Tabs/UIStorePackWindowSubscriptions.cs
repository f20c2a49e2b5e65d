namespace tovo.Store;

// TODO(store): list UISubscriptionPack cards (a PackCard; Columns lays tall ones out) in place of the resource cards
public sealed class UIStorePackWindowSubscriptions()
    : StoreListView<UIResourcePack, IAPStoreProductAssetBundle>("Subscriptions")
{
    private const string AdvancedPackId = "52";

    // TODO(store): make this a UIAdvancedSubscription
    private UIResourcePack _uiAdvancedSubscription = null!;

    public void SetSubscriptionPacks()
    {
        var held = HeldPacks(rows => rows >= 2).ToList();
        var advanced =
            (held.Find(IsAdvanced) ?? Game.Instance.InAppPurchaseStoreItems.Find(IsAdvanced))
            as IAPStoreProductAssetBundle;
        _uiAdvancedSubscription.SetActive(advanced != null);
        if (advanced != null)
            _uiAdvancedSubscription.Set(advanced);
        ShowPacks(held.Concat(ArtworkPacks(StoreSection.Subscriptions)).Where(pack => !IsAdvanced(pack)));
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            _uiAdvancedSubscription = Node.With<UIResourcePack>().Height(UIResourcePack.Height),
            Rows(UIResourcePack.Height)
        );

    protected override void Fill() => SetSubscriptionPacks();

    private static bool IsAdvanced(IAPStoreProduct pack) => pack.ProductBackEndId == AdvancedPackId;
}
