/*
 * Lays out the card of one knight with a button that passes him to the hire callback. The card
 * neither checks nor spends gold, which is left to that callback, and its owner locks the button
 * and dims the card from outside.
 */
namespace tovo.Construction;

/// <summary>One knight on offer.</summary>
public sealed class KnightUIComponents(Knight knight, Action<Knight> hire) : View
{
    public uint knightID => knight.ID;
    /// <summary>
    /// Set by Build, and not to be used before that.
    /// </summary>
    public Button hireButton { get; private set; } = null!;

    protected override Node Build()
    {
        hireButton = Theme.GoldButton(out var price, () => hire(knight), "KnightHire");
        price.Text = Utils.FormatGold(knight.Cost);
        // The minutes are cut to whole hours: 60 gives 1 and 1440 gives 24. Only exactly 60 takes
        // the singular.
        return Theme.CardRow(
            Theme.Banner(knight.Avatar, height: 290).Width(290),
            Ui.Column(
                    8,
                    Theme.Heading(text: knight.Name).OneLine(),
                    Theme.Strong(text: knight.BonusText).Tint(Palette.Good),
                    Theme.IconAmount(
                        Theme.Icon("icon_hourglass", 44),
                        Theme.Body(
                            text: Utils.FormatQuantity(
                                (int)knight.Duration / 60,
                                knight.Duration == 60 ? "Hour" : "Hours"
                            )
                        )
                    ),
                    hireButton.FillWidth()
                )
                .Grow()
        );
    }
}
