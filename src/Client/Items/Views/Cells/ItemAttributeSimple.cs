namespace tovo.Items;

/// <summary>A row with a bonus's name and its signed percentage, for a light panel.</summary>
public sealed class ItemAttributeSimple : View
{
    private Label nameLabel = null!;
    private Label valueLabel = null!;

    public void Set(string name, float value)
    {
        nameLabel.Text = name;
        valueLabel.Text = $"{(value > 0 ? "+" : "")}{Utils.FormatPercent(value)}";
        valueLabel.Color = value < 0 ? Palette.Danger : Palette.Good;
    }

    protected override Node Build() => Ui.Row(16, nameLabel = Theme.Body().Grow(), valueLabel = Theme.Strong());
}
