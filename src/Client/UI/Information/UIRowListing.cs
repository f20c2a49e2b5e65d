namespace tovo.UI;

/// <summary>An icon, a name and a value.</summary>
public sealed class UIRowListing : View
{
    public Label leftLabel { get; private set; } = null!;
    public Label rightLabel { get; private set; } = null!;
    public Image icon { get; private set; } = null!;

    public void Set(string leftText, string rightText, string? spriteName) =>
        (leftLabel.Text, rightLabel.Text, icon.SpriteName) = (leftText, rightText, spriteName);

    /// <summary>With the atlas's own version of the icon, if it has one.</summary>
    public void Set(string leftText, string rightText, string? spriteName, Atlas atlas)
    {
        (leftLabel.Text, rightLabel.Text) = (leftText, rightText);
        icon.SetSprite(atlas.Reference, spriteName);
    }

    protected override Node Build() =>
        Ui.Row(
                Theme.SmallGap,
                icon = Theme.Icon(),
                leftLabel = Theme.Body().Grow(),
                rightLabel = Theme.Strong().OneLine()
            )
            .Pad(12, 6);
}
