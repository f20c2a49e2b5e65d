/*
 * Shows an event's remaining time next to its points, under an optional heading. The labels exist
 * from construction, and the public ones are there for other code to fill, while SetupVisuals
 * words the titles.
 */
namespace tovo.Events;

/// <summary>The countdown beside the points.</summary>
public sealed class UIGameEventTimer : UIGameEventBlock
{
    private readonly Label componentTitle = Theme.Heading();
    private readonly Label eventPointsTitle = Theme.Caption();
    private Node _heading = null!;

    public Label eventTimerTitle { get; } = Theme.Caption();
    public Label eventTimer { get; } = Theme.Strong();
    public Label eventPoints { get; } = Theme.Strong(text: "-").Named("Event Points");

    /// <summary>
    /// Needs Build to have run, since _heading is assigned there. Both titles get the same text,
    /// but the caption by the points stays visible even when the heading is hidden.
    /// </summary>
    public void SetupVisuals(string pointsTitle, bool useComponentTitle)
    {
        eventPointsTitle.Text = componentTitle.Text = pointsTitle;
        _heading.SetActive(useComponentTitle);
    }

    protected override Node Build() =>
        Ui.Column(
            Theme.SmallGap,
            _heading = Theme.Section(componentTitle),
            Theme.Slate(
                Ui.Row(
                    Theme.Gap,
                    Figure("icon_hourglass", eventTimerTitle, eventTimer),
                    Figure("icon_star", eventPointsTitle, eventPoints.Tint(Palette.BrightGold))
                )
            )
        );

    private static Node Figure(string icon, Label title, Label value) =>
        Ui.Row(Theme.Gap, Theme.Icon(icon, 88), Ui.Column(title.OneLine(), value.FontSize(44).OneLine()).Grow()).Grow();
}
