/*
 * Gives the first promo in order a large card of its own and lists the others in a sideways row
 * below. SetPromoPacks refills both from one list whenever the tab opens or the packs change.
 */
namespace tovo.Store;

public sealed class UIStorePackWindowPromos() : StoreListView<UIVerticalPromoPack, IAPStoreProductAssetBundle>("Promos")
{
    private UIRegularPromoPack _uiRegularPromoPack = null!;

    public void SetPromoPacks()
    {
        var packs = ArtworkPacks(StoreSection.Promos);
        _uiRegularPromoPack.SetActive(packs.Count > 0);
        // Of four packs, three land in the row. With one pack or none the row is emptied.
        ShowPacks(packs.Skip(1));
        if (packs is [var first, ..])
            _uiRegularPromoPack.Set(first);
        else
            _uiStorePacks.HideTab(UIStorePacks.Tab.Promos);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            _uiRegularPromoPack = Node.With<UIRegularPromoPack>(),
            Columns(UIVerticalPromoPack.Width)
        );

    protected override void Fill() => SetPromoPacks();

    protected override void OnEnabled()
    {
        _uiStorePacks.HideNotification(UIStorePacks.Tab.Promos);
        base.OnEnabled();
    }
}
