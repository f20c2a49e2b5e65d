/*
 * Fills a promo pack with two columns, perks and permanent buffs on the left and daily loot on the
 * right, and a line of price details below them. Build extends the base card once; ShowContents
 * then writes the texts and both columns for a given pack. SubscriptionWording supplies the texts
 * and the month that sets the buff amounts.
 */
namespace tovo.Store;

/// <summary>A promotion for a renewing subscription: its lasting benefits on the left, its daily loot on the right.</summary>
public sealed class UIAutoRenewableSubscriptionPromoPack(bool isFullScreen = false) : UIPromoPack(isFullScreen)
{
    private Node buffsGrid = null!;
    private Node dailyBonusesGrid = null!;
    private Label priceDetailsText = null!;

    protected override bool IsAutoRenewable => true;

    protected override Node Build()
    {
        // The base layout comes first, because the columns go into itemListingGrid and the terms
        // button onto the returned card.
        var card = base.Build();
        itemListingGrid.With(
            Ui.Row(Theme.SmallGap, buffsGrid = Ui.Column().Grow(), dailyBonusesGrid = Ui.Column().Grow())
                .AlignChildren(Align.TopLeft),
            priceDetailsText = Theme.Strong().Centered()
        );
        return card.With(
            Theme
                .InfoButton(() => GameManager.Instance.uiModals.autoRenewableSubscriptionInfoModal.Show())
                .Anchor(Align.TopRight, -36, -36)
                .Named("Subscription Terms")
        );
    }

    protected override void ShowContents(IAPStoreProduct pack)
    {
        var wording = SubscriptionWording.Of(pack);
        contentHeaderText.Plain().Text = wording.Benefits;
        priceText.Text = wording.IsNew
            ? Localization.Get("autoRenewableSubscriptionOneWeekFree")
            : $"{wording.Caption} {pack.Price}";
        priceDetailsText.Hidden(wording.Details == null).Tint(ListingColor).Text = wording.Details;
        // All perks are passed on and buffs get the rows left over: with maxRows at 6 and 2 perks,
        // 4 buffs follow. If perks use up the rows, Take yields no buffs.
        Fill(
            buffsGrid,
            [.. pack.PerksOffering, .. pack.PermanentBuffsOffering.Take(maxRows - pack.PerksOffering.Count)],
            (row, entry) =>
                row.SetLeftSide(
                    entry.id,
                    entry.isPerk,
                    entry.displayIcon,
                    entry.displayText,
                    entry.GetDisplayAmountForMonth(wording.Month),
                    entry.multiplierString,
                    ListingColor
                )
        );
        Fill(dailyBonusesGrid, [.. pack.ProductOffering.Take(maxRows)], SetListing);
    }
}
