namespace tovo.Events;

/// <summary>The name and the dates of a finished event.</summary>
public class UIGameEventHistoryHeader : View
{
    private Label title = null!;
    private Label date = null!;

    /// <summary>What stands under the name and the dates.</summary>
    protected virtual Node? Below() => null;

    public void Set(string eventTitle, string startDate, string endDate) =>
        (title.Text, date.Text) = (eventTitle, $"{startDate} - {endDate}");

    protected override Node Build() =>
        Theme.Slate(
            Ui.Row(
                Theme.Gap,
                Theme.Icon("icon_trophy", 96),
                Ui.Column(title = Theme.Heading(), date = Theme.Caption()).Grow()
            ),
            Below()
        );
}
