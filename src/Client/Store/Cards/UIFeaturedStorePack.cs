/*
 * Fills the featured card and governs its visibility on top of PromoCard's flow. A new pack makes
 * the card transparent until ShowArtwork fades it in, while a refresh of the same pack shows it at
 * once.
 */
namespace tovo.Store;

/// <summary>The large card of the Featured tab and of the full-screen promotion. It fades in with its artwork.</summary>
public sealed partial class UIFeaturedStorePack : PromoCard
{
    private Label _subtitle = null!;
    private Label _extraText = null!;
    private Image _background = null!;

    protected override void ShowStyle(RarityStyle style) =>
        (_background.SpriteName, _headerBackground.SpriteName) = (style.Holder, style.StraightHeader);

    protected override void ShowGoldLines(IAPStoreProduct product) =>
        (_subtitle.Text, _extraText.Text) = (product.GoldReceived(), product.GoldWorth < 1 ? "" : product.GoldValue());

    protected override void ShowNewPack(IAPStoreProductAssetBundle product)
    {
        // Made transparent before the base starts the load, so that the fade in ShowArtwork begins
        // from nothing however soon the artwork arrives.
        SetAlpha(0);
        base.ShowNewPack(product);
    }

    protected override void ShowSamePack()
    {
        base.ShowSamePack();
        SetAlpha(1);
    }

    protected override void ShowArtwork(PromoPackConfig loaded, Sprite? picture)
    {
        base.ShowArtwork(loaded, picture);
        this.Fade(1, 0.5f).SetDelay(0.5f);
    }
}
