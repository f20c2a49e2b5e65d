/*
 * Builds the quest details window and the reward lines that the rest of the class fills. The lines
 * are made once, by a field initialiser; Build places their rows in a grid of two columns, and
 * StartUpdateDisplay later only changes their texts and shows or hides them.
 */
namespace tovo.Quests;

public sealed partial class UIQuestDetails
{
    /// <summary>
    /// Keeps a reward kind with the nodes that show it, so AddReward can update a line without
    /// searching for it.
    /// </summary>
    private sealed record RewardLine(RewardKind Kind, Node Row, Label Label);

    /// <summary>
    /// A reward kind absent from this list gets no line, even if the quest grants it.
    /// </summary>
    private readonly RewardLine[] _lines =
    [
        .. RewardKind
            .Given(
                QuestReward.Power,
                QuestReward.Experience,
                QuestReward.Food,
                QuestReward.Wood,
                QuestReward.Stone,
                QuestReward.Iron,
                QuestReward.Silver,
                QuestReward.Gold
            )
            .Select(Line),
    ];

    private Label shortDescription = null!;
    private Label longDescription = null!;
    private Image _adviser = null!;
    private Button collectButton = null!;
    private Button helpQuestButton = null!;

    protected override Node Build() =>
        Theme.Window(
            "Quest",
            Theme.Banner("quests_road", height: null).Grow(),
            Theme.Parchment(
                shortDescription = Theme.Heading().Centered(),
                Theme.Divider(),
                Ui.Row(28, _adviser = Theme.Icon(size: 190), longDescription = Theme.Body().Grow())
            ),
            Theme.Section("Rewards"),
            Ui.Grid(2, Theme.SmallGap).With(_lines.Select(line => line.Row)).Margin(bottom: Theme.Gap),
            Theme.Footer(
                collectButton = Theme.Button("QuestCollect", Collect).MinWidth(420).Sound(ButtonSound.Type.Reward),
                helpQuestButton = Theme.Button("QuestGuideMe", GuideMe, Tone.Blue).MinWidth(420)
            )
        );

    /// <summary>
    /// A line keeps its kind for good, so the icon is set here and only the label changes from
    /// quest to quest. The kind must have an icon.
    /// </summary>
    private static RewardLine Line(RewardKind kind)
    {
        var label = Theme.Strong().OneLine().Grow();
        return new(kind, Theme.CardRow(Theme.Icon(kind.Icon!, 84), label), label);
    }
}
