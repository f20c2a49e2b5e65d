/*
 * Lays out a pack's tile as a card: title and bonus ribbon on top, the subscription's lines
 * beneath, then picture, timer and buy button beside the rewards. The kind of pack sets the card's
 * tone and whether the subscription lines show. The labels and nodes made here are the ones that
 * Set writes to later.
 */
namespace tovo.Store;

public partial class UIStoreIAPProduct
{
    protected override Node Build() => Tile(rewardsGrid = Ui.Column());

    /// <summary>
    /// Takes the rewards node from outside, so a subclass can bring its own and keep the rest of
    /// the card.
    /// </summary>
    protected Node Tile(Node rewards)
    {
        var isSubscription = layout == PackTypeEnum.Subscription;
        return Theme.Card(
            layout == PackTypeEnum.Normal ? Tone.Plain
                : isSubscription ? Tone.Blue
                : Tone.Gold,
            Ui.Row(
                Theme.Gap,
                titleLabel = Theme.Heading().FontSize(46).OneLine().Grow(),
                bonusDisplay = PackWidgets.Ribbon(out bonusLabel).Hidden()
            ),
            Ui.Column(
                    expirationLabel = Theme.Strong(),
                    subscriptionTitleLabel = Theme.Caption(),
                    infoLabel = Theme.Body().Tint(Palette.Good)
                )
                .Hidden(!isSubscription),
            Ui.Row(
                Theme.Gap,
                Ui.Column(
                        Theme.SmallGap,
                        _picture = Theme.Icon("monthly_chest", 220),
                        Theme.Pill(Theme.Icon("icon_clock", 40), timerLabel = Theme.Strong().FontSize(28)),
                        buyButton = Theme.Button(out priceLabel).Spending().Named("Buy")
                    )
                    .AlignChildren(Align.Center)
                    .Width(300),
                Theme.Well(rewards).Grow()
            )
        );
    }
}
