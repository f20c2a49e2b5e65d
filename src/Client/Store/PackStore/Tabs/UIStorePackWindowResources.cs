/*
 * Lists running subscriptions with exactly one daily reward together with the resource packs on
 * sale; ShowPacks orders the mix by Rank.
 */
namespace tovo.Store;

public sealed class UIStorePackWindowResources()
    : StoreListView<UIResourcePack, IAPStoreProductAssetBundle>("Resources")
{
    public void SetResourcePacks() =>
        ShowPacks([.. HeldPacks(rows => rows == 1), .. ArtworkPacks(StoreSection.Resources)]);

    protected override Node Build() => Ui.Column(Rows(UIResourcePack.Height));

    protected override void Fill() => SetResourcePacks();
}
