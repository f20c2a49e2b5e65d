/*
 * Shows a daily pack either for sale or as held by the player. Set chooses the button and the
 * meaning of the validity line: the offer's validity for a pack on sale, the time left, written by
 * StartTimer, for a held one. Title and description come with the artwork's config.
 */
namespace tovo.Store;

/// <summary>A pack that pays out day by day: for sale, or held and with the day's reward to collect.</summary>
public sealed partial class UIResourcePack : PackCard<IAPStoreProductAssetBundle>
{
    private Label _title = null!;
    private Label _description = null!;
    private Label _subtitle = null!;
    private Node _goldLine = null!;
    private Label _validity = null!;
    private Image _image = null!;
    private Button _collectButton = null!;
    private Button _disabledCollectButton = null!;

    public override void Set(IAPStoreProductAssetBundle product)
    {
        var (isNew, isHeld) = (Take(product), product.ReadyToCollect);
        RunCountdown(isHeld);
        _buyButton.SetActive(!isHeld);
        _collectButton.SetActive(isHeld && !product.IsCollected);
        _disabledCollectButton.SetActive(isHeld && product.IsCollected);
        _goldLine.SetActive(product.GoldAmount != 0);
        _subtitle.Text = product.GoldReceived();
        // StartTimer may have hidden the line for a product that was no longer available.
        _validity.SetActive(true);
        if (!isHeld)
            _validity.Text = product.Validity();
        // A fade still running from an earlier load would otherwise go on changing the opacity set
        // next.
        _image.Node.KillTweens();
        _image.Opacity(isNew ? 0 : 1);
        if (isNew)
            LoadArtwork(product.BundleName, ShowArtwork);
    }

    /// <summary>
    /// Needs a product from an earlier Set, as it reads _currentProduct without a null check.
    /// </summary>
    public override void StartTimer()
    {
        _validity.Text = Localization.Get("ShopEventTimeRemaining", ("TIMER", CountDown()));
        _validity.SetActive(_currentProduct!.IsAvailable);
    }

    public void CollectSubscription() => CollectChest();

    private void ShowArtwork(PromoPackConfig config, Sprite? picture)
    {
        _image.Sprite = picture ?? _image.Sprite;
        (_title.Text, _description.Text) = (config.Title, config.Description);
        _image.Fade(1, 0.5f);
    }
}
