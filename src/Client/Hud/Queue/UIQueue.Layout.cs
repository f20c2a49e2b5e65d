/*
 * Builds the hint rows that UIQueue offers when something is idle, each with its own icon, text
 * and click action.
 */
namespace tovo.UI;

public sealed partial class UIQueue
{
    private Node BuildHint() => Hint("construction_icon", "QueueBuilderIdle", ShowBuilding);

    private Node ResearchHint() => Hint("research_icon", "QueueUniversityIdle", OpenResearchWindow);

    private Node TrainHint() => Hint("train_icon", "QueueBarracksIdle", OpenBarracksWindow);

    /// <summary>
    /// The outer stack takes the row height of 96 from AddRow, while the panel inside stays 88 high
    /// at its top left, which leaves a gap of 8 between rows.
    /// </summary>
    private static Node Hint(string icon, string term, Action onClick) =>
        Ui.Stack(
            Ui.Row(
                    Theme.SmallGap,
                    Theme.Icon(icon, 64),
                    Theme.Strong(term).FontSize(28).Tint(Palette.Cream).OneLine().Grow(),
                    Ui.Stack(Theme.Icon("icon_next", 34)).Size(60).Background("button_round_green")
                )
                .Pad(14, 0, 12)
                .Size(450, 88)
                .Align(Align.TopLeft)
                .Background("hud_panel")
                .OnClick(onClick)
        );
}
