/*
 * Builds a name field limited to 15 characters and a counter that follows each change of its text.
 */
namespace tovo.Marches;

/// <summary>The field for a march preset's name, with its length.</summary>
public sealed class UIMarchPresetName : View
{
    private const int LongestName = 15;

    private Label charsLeftLabel = null!;

    public TextField inputBox { get; private set; } = null!;

    protected override Node Build()
    {
        inputBox = Theme.Field(limit: LongestName).Named("Preset Name");
        inputBox.Changed.Add(_ => UpdateCharsLeftLabel());
        return Ui.Row(
            Theme.SmallGap,
            Theme.Icon("icon_edit", 60),
            inputBox.Grow(),
            charsLeftLabel = Theme.Caption().MinWidth(90)
        );
    }

    /// <summary>
    /// Counts the characters used, not those left: a name of nine reads "9/15".
    /// </summary>
    private void UpdateCharsLeftLabel() => charsLeftLabel.Text = $"{inputBox.Text.Length}/{LongestName}";
}
