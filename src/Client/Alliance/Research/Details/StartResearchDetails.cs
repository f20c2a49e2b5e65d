namespace tovo.Alliances;

/// <summary>The widgets that tell what a donation earns, what a start needs, and how far the research has come.</summary>
public sealed class StartResearchDetails
{
    public Node researchRewards { get; } = Ui.Column(Theme.SmallGap);
    public Node researchRequirements { get; } = Ui.Column(Theme.SmallGap);
    public Label researchTimeRemainingLabel { get; } = Theme.Strong();
    public Label currentResearchProgressLabel { get; } = Theme.Outlined().FontSize(28).OneLine();

    // The donor's loyalty points, the research points, and the alliance's loyalty points.
    public Label reward1Label { get; } = Theme.Strong();
    public Label reward2Label { get; } = Theme.Strong();
    public Label reward3Label { get; } = Theme.Strong();

    // They explain the research points, the donor's loyalty points, and the alliance's.
    public Button rewardButton1 { get; } = Theme.Pressable(Ui.Row(8));
    public Button rewardButton2 { get; } = Theme.Pressable(Ui.Row(8));
    public Button rewardButton3 { get; } = Theme.Pressable(Ui.Row(8));
}
