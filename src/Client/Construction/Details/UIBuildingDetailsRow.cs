/*
 * Shows one name and value pair, with SetInfos writing both labels that Build creates and the name
 * growing to push the value to the far end.
 */
namespace tovo.Construction;

/// <summary>One of a resource building's statistics.</summary>
public sealed class UIBuildingDetailsRow : View
{
    private Label _nameLabel = null!;
    private Label _valueLabel = null!;

    public void SetInfos(string name, string value) => (_nameLabel.Text, _valueLabel.Text) = (name, value);

    protected override Node Build() =>
        Ui.Row(Theme.Gap, _nameLabel = Theme.Body().Grow(), _valueLabel = Theme.Strong().OneLine()).Pad(15, 12);
}
