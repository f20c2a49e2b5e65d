/*
 * Lays out one row of a troop table: a name that takes the spare width, then two numbers. Build
 * makes the labels and Set fills them.
 */
namespace tovo.Marches;

public sealed class UIRallyMemberTroopListing : View
{
    /// <summary>
    /// Fixed, so that the numbers line up from row to row and under the heading, whatever their
    /// length.
    /// </summary>
    private const float NumberWidth = 220;

    private Label troopName = null!;
    private Label _survived = null!;
    private Label _killed = null!;

    /// <summary>The columns, which the heading above the rows shares.</summary>
    public static Node Cells(Label name, Label survived, Label killed) =>
        Ui.Row(8, name.OneLine().Grow(), Number(survived), Number(killed)).Pad(12, 0);

    /// <summary>
    /// Build must have run before this, since it assigns the three labels.
    /// </summary>
    public void Set(string _troopName, long survivedAmount, long killedAmount) =>
        (troopName.Text, _survived.Text, _killed.Text) = (
            _troopName,
            Utils.FormatNumber(survivedAmount),
            Utils.FormatNumber(killedAmount)
        );

    protected override Node Build() =>
        Cells(
            troopName = Theme.Body(),
            _survived = Theme.Strong().Tint(Palette.Good),
            _killed = Theme.Strong().Tint(Palette.Danger)
        );

    private static Label Number(Label label) => label.OneLine().TextAlign(Align.Right).Width(NumberWidth);
}
