/*
 * Shared behaviour of the promotion cards. Set colours the card, writes the offer and the gold
 * lines, then takes one of two paths. A new pack fills its contents and starts loading its
 * artwork, which comes back through ShowArtwork to ShowConfig; a pack already shown only repeats
 * ShowConfig. Subclasses build the layout, which must call Artwork and assign the remaining
 * widgets before Set is called.
 */
namespace tovo.Store;

/// <summary>An offer with artwork, in the colours of its rarity.</summary>
public abstract class PromoCard : OfferCard<IAPStoreProductAssetBundle>
{
    protected Image _image = null!;
    protected Image _headerBackground = null!;
    protected Node _bubble = null!;
    protected Label _bubbleLabel1 = null!;
    protected Label? _bubbleLabel2;
    protected Node _ribbon = null!;
    protected Label _ribbonLabel = null!;

    /// <summary>Of the pack shown, once its bundle has loaded.</summary>
    protected PromoPackConfig? config;

    public override void Set(IAPStoreProductAssetBundle product)
    {
        SetStyle(product.Rarity);
        // The ribbon's term is written further down but before the new-or-same branch, so that a
        // ShowConfig override can still replace it.
        var isNew = Take(product);
        ShowOffer(product);
        _ribbonLabel.Term = product.RibbonTerm();
        _bubble.SetActive(product.ShowBonus && product.BonusAmount != "");
        _bubbleLabel1.Text = Utils.WithPercent($"{product.BonusAmount}") + " ";
        _bubbleLabel2?.Term = "BonusItemsStore";
        ShowGoldLines(product);
        if (isNew)
            ShowNewPack(product);
        else
            ShowSamePack();
    }

    public void SetStyle(ItemRarity rarity)
    {
        // A rarity without a style leaves the card's present colours as they are.
        if (RarityStyle.Of(rarity) is not { } style)
            return;
        _headerBackground.Color = style.HeaderTint;
        ShowStyle(style);
    }

    protected abstract void ShowStyle(RarityStyle style);

    protected abstract void ShowGoldLines(IAPStoreProduct product);

    protected virtual void ShowContents(IAPStoreProduct product) => UIStorePackItemListing.List(_listWrapper, product);

    protected virtual void ShowConfig(PromoPackConfig shown)
    {
        _ribbon.SetActive(shown.showOneTimeOnly);
        (_title.Text, _description.Text) = (shown.Title, shown.Description);
    }

    protected virtual void ShowNewPack(IAPStoreProductAssetBundle product)
    {
        if (!product.ShowBonus)
            PackTexts.WarnOfNoBonus();
        // Cleared before the load starts, so that a refresh in the meantime finds null in
        // ShowSamePack and does not show the previous pack's texts.
        config = null;
        ShowContents(product);
        LoadArtwork(product.BundleName, ShowArtwork);
    }

    protected virtual void ShowSamePack()
    {
        if (config != null)
            ShowConfig(config);
    }

    protected virtual void ShowArtwork(PromoPackConfig loaded, Sprite? picture)
    {
        // Without a picture the sprite already there stays. The config is stored before ShowConfig
        // runs, so overrides can read the field.
        _image.Sprite = picture ?? _image.Sprite;
        ShowConfig(config = loaded);
    }

    /// <summary>The pack's picture with the ribbon and the bonus seal on it.</summary>
    protected Node Artwork(float sealSize, bool withCaption = true) =>
        PackWidgets
            .Picture(out _image)
            .With(
                _ribbon = PackWidgets.Ribbon(out _ribbonLabel).Anchor(Align.TopLeft, -12, -22).Hidden(),
                _bubble = PackWidgets
                    .Seal(
                        sealSize,
                        _bubbleLabel1 = Theme.Outlined(),
                        _bubbleLabel2 = withCaption ? Theme.Outlined() : null
                    )
                    .Anchor(Align.BottomRight, 10, -12)
            );
}
