namespace tovo.UI;

/// <summary>The tab under a queue that unfolds and folds it.</summary>
public sealed class UIProgressBarGroupButton : View
{
    private Image _arrow = null!;

    public Label buttonLabel { get; private set; } = null!;

    public void Show(string text, bool isExpanded)
    {
        buttonLabel.Text = text;
        _arrow.Rotate(isExpanded ? 90 : -90);
    }

    protected override Node Build() =>
        Theme.Pill(buttonLabel = Theme.Strong().FontSize(28).OneLine(), _arrow = Theme.Icon("icon_next", 32));
}
