namespace tovo.Events;

/// <summary>One detail of a report's card, with a small picture or without.</summary>
public sealed class ArenaQuickReportItem : View
{
    private Label label = null!;
    private Image image = null!;

    public void Set(string text, string? spriteName)
    {
        (label.Text, image.SpriteName) = (text, spriteName);
        image.SetActive(spriteName != null);
    }

    protected override Node Build() =>
        Ui.Row(6, image = Theme.Icon(null, 52), label = Theme.Body().FontSize(28).Plain()).OnDark();
}
