/*
 * Lays out one benefit with a thin line beneath to part it from the next; the name takes the spare
 * width, the amount stays on one line, and Set may be called again to reuse the row.
 */
namespace tovo.Store;

/// <summary>A benefit's name and its amount, side by side.</summary>
public sealed class UIBenefitListing : View
{
    private Label nameLabel = null!;
    private Label amountLabel = null!;

    public void Set(string name, string amount) => (nameLabel.Text, amountLabel.Text) = (name, amount);

    protected override Node Build() =>
        Ui.Column(
            Ui.Row(
                    Theme.Gap,
                    nameLabel = Theme.Body().Grow(),
                    amountLabel = Theme.Strong().Tint(Palette.Good).OneLine()
                )
                .Pad(16, 0)
                .MinHeight(92),
            Ui.Box(Palette.Mist.WithAlpha(0.2f)).Height(2)
        );
}
