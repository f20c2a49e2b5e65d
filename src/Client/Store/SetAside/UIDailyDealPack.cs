/*
 * Shows one daily deal as a card with title, description, contents and a buy button. Build creates
 * the labels and the list wrapper that Set fills, so it must have run before Set is called.
 */
namespace tovo.Store;

/// <summary>A daily deal without artwork. The tab itself uses vertical cards.</summary>
public sealed class UIDailyDealPack : OfferCard<IAPStoreProduct>
{
    public override void Set(IAPStoreProduct product)
    {
        Take(product);
        ShowOffer(product);
        (_title.Text, _description.Text) = (Translate(product.SpecialTitle), Translate(product.SpecialDescription));
        UIStorePackItemListing.List(_listWrapper, product);
    }

    /// <summary>
    /// The labels for remaining packs and time left are created here too, but Set does not write to
    /// them directly.
    /// </summary>
    protected override Node Build() =>
        Theme
            .Card(
                Ui.Row(
                    Theme.Gap,
                    Theme.Icon("store_tab_deals", 150),
                    Ui.Column(_title = Theme.Heading(), _description = Theme.Caption()).Grow()
                ),
                PackWidgets.Contents(out _listWrapper, columns: 2),
                Ui.Row(
                    Theme.Gap,
                    Ui.Column(_remainingPacks = Theme.Strong(), _timeLeft = Theme.Strong().Tint(Palette.Danger)).Grow(),
                    BuyButton()
                )
            )
            .Height(540);

    /// <summary>
    /// The replacement is case-sensitive and runs before the look-up, so a term such as
    /// "big_bundle" is looked up as "big_Bundle".
    /// </summary>
    private static string Translate(string? term) => Localization.Get(term?.Replace("bundle", "Bundle") ?? "");
}
