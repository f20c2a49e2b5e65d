/*
 * Shows a single mission as a title, a description and a gift mark, and passes taps to the panel
 * that holds it. Setup fills a row taken from the pool, OnRefresh later changes only whether it
 * can be collected, and the panel decides whether a tap ends in CollectQuest.
 */
namespace tovo.Quests;

/// <summary>One line of the missions panel.</summary>
public sealed class QuestPreviewItem : View
{
    public const float Height = 70;

    /// <summary>Too low for two full lines, so that a text first shrinks a little to stay on one.</summary>
    private const float TextHeight = 58;

    private static readonly Color normalMissionColor = Palette.Mist;
    private static readonly Color specialMissionColor = Palette.BrightGold;

    private Label questTitle = null!;
    private Label questDescription = null!;
    private Node collectIconObject = null!;
    private Button _button = null!;
    private List<QuestTooltipItem> questRewards = [];

    public int MissionID { get; private set; }
    public bool IsCollectable { get; private set; }
    public bool IsSpecialMission { get; private set; }
    public int Order { get; set; }

    /// <summary>
    /// Searched for among the parents on each use, so OnTap and CollectQuest need the row to sit
    /// inside a panel.
    /// </summary>
    private MainQuestsPanel Panel => Node.GetInParents<MainQuestsPanel>()!;

    public void Setup(
        int id,
        string? title,
        string description,
        List<QuestTooltipItem> rewards,
        bool isSpecialMission,
        bool isCollectable
    )
    {
        (MissionID, questRewards, IsSpecialMission) = (id, rewards, isSpecialMission);
        questTitle.SetActive(!string.IsNullOrEmpty(title));
        questTitle.Tint(isSpecialMission ? specialMissionColor : normalMissionColor).Text = title ?? "";
        questDescription.Text = description;
        OnRefresh(isCollectable);
    }

    public void OnRefresh(bool isCollectable)
    {
        collectIconObject.SetActive(IsCollectable = isCollectable);
        _button.Stake = isCollectable ? Stake.None : Stake.Decision;
    }

    public void OnTap() => Panel.OnTapQuest(this);

    public void CollectQuest()
    {
        if (!IsCollectable)
            return;
        foreach (var reward in questRewards)
            Node.GetOrAdd<UIMovingRewardTrigger>().OnCollect(reward.RewardType, reward.GetIconName());
        // The row leaves without waiting for the server's answer. If the request is refused,
        // SettleCityQuest fires UpdateCityQuests and the panel adds the row again.
        GameManager.Instance.CollectCityQuest(MissionID);
        // Comes last because the steps above still use this row's Node and MissionID.
        Panel.RemoveQuest(this);
    }

    protected override Node Build()
    {
        // The panel is asked whether the tap collects, so one that only leads to the mission plays
        // no reward sound.
        _button = Theme.Pressable(Node, OnTap).Sound(ButtonSound.Type.Reward, when: () => Panel.Collects(this));
        _button.Node.Add<MetricsButton>();
        return Ui.Row(
                12,
                questTitle = Theme.Strong().FontSize(28).OneLine().MinWidth(68).MaxWidth(130),
                questDescription = Theme.Strong().FontSize(28).Tint(Palette.Cream).Balanced().Height(TextHeight).Grow(),
                collectIconObject = Theme.Icon("icon_gift", 50).Named("Collect Mark")
            )
            .Pad(20, 0, 14, 4)
            .Height(Height)
            .Background("hud_panel");
    }
}
