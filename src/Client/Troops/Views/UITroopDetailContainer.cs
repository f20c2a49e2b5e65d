/*
 * Shows a name and a formatted amount side by side, both supplied by the caller, and keeps neither
 * beyond its labels.
 */
namespace tovo.Troops;

/// <summary>One line of a rally member's troops.</summary>
public sealed class UITroopDetailContainer : View
{
    private Label troopName = null!;
    private Label troopAmount = null!;

    public void Set(string name, long amount) =>
        (troopName.Text, troopAmount.Text) = (name, Utils.FormatNumber(amount));

    protected override Node Build() => Ui.Row(Theme.Gap, troopName = Theme.Body().Grow(), troopAmount = Theme.Strong());
}
