namespace tovo.Quests;

public sealed partial class UIQuestDetails
{
    private sealed record RewardLine(QuestReward Kind, string Term, Node Row, Label Label);

    private readonly RewardLine[] _lines =
    [
        Line(QuestReward.Power, "Power", "power_l"),
        Line(QuestReward.Experience, "QuestExperience", "xp_l"),
        Line(QuestReward.Food, "FoodResource", "food_l"),
        Line(QuestReward.Wood, "WoodResource", "wood_l"),
        Line(QuestReward.Stone, "StoneResource", "stone_l"),
        Line(QuestReward.Iron, "IronResource", "iron_l"),
        Line(QuestReward.Silver, "SilverResource", "silver_l"),
        Line(QuestReward.Gold, "Gold", "gold_l"),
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

    private static RewardLine Line(QuestReward kind, string term, string icon)
    {
        var label = Theme.Strong().OneLine().Grow();
        return new(kind, term, Theme.CardRow(Theme.Icon(icon, 84), label), label);
    }
}
