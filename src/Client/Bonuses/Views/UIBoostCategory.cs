namespace tovo.Boosts;

/// <summary>The header of a group of boosts.</summary>
public sealed class UIBoostCategory : View
{
    private Label categoryLabel = null!;

    public void Set(string text) => categoryLabel.Text = text;

    protected override Node Build() => Theme.Section(categoryLabel = Theme.Heading());
}
