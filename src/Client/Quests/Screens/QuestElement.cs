/*
 * Fills a quest card with the data its owner hands over: identity, pictures, title, rewards and
 * buttons. The Setup methods can be called again when the card is given another quest, and
 * SetupRewards first gives the old reward views back to a shared pool. SetupID has to come before
 * SetupQuestTitle, which reads the ID.
 */
namespace tovo.Quests;

/// <summary>How a city quest or a daily task looks on the quests screen.</summary>
public sealed partial class QuestElement : View
{
    public enum QuestElementType
    {
        Daily,
        City,
    }

    private static readonly Color normalRewardColor = Palette.Oak;
    private static readonly Color mainQuestRewardColor = Color.Black;

    /// <summary>
    /// The views this card has taken from the pool and must give back; SetupRewards alone adds and
    /// removes them.
    /// </summary>
    private readonly List<QuestRewardItem> instancedRewards = [];

    public int ID { get; private set; }
    public QuestElementType Type { get; private set; }
    public bool CanBeCollected { get; private set; }

    private static Pool Rewards => Pool.Named("Quests");

    public void SetupID(int id) => ID = id;

    public void SetupType(QuestElementType type) => Type = type;

    /// <summary>A null name leaves that picture as it is.</summary>
    public void SetupQuestIcon(string? holderName, string? iconName)
    {
        questIconHolder.SpriteName = holderName ?? questIconHolder.SpriteName;
        questIcon.SpriteName = iconName ?? questIcon.SpriteName;
    }

    public void SetupQuestIconText(string text)
    {
        questIconText.Text = text;
        _points.SetActive(true);
    }

    public void SetupQuestTitle(string? name, bool completed)
    {
        // TitleOr gets the ID beside the name, which may be null, so the ID must already be that
        // of the new quest.
        questTitleLabel.Text = BaseQuest.TitleOr(name, ID);
        questTitleBackground.Opacity(completed ? 1 : 0);
    }

    public void SetupRewards(List<QuestTooltipItem>? rewards, bool isMainQuest)
    {
        // Old views go back before new ones are taken, and the list is cleared so that none is
        // despawned twice.
        instancedRewards.ForEach(item => Rewards.Despawn(item));
        instancedRewards.Clear();
        // Leaves out rewards of type Item whose item is null; other types pass even without an
        // item. A null list counts as empty.
        foreach (
            var reward in rewards?.Where(reward => reward is not { RewardType: QuestReward.Item, RewardItem: null })
                ?? []
        )
        {
            instancedRewards.Add(Rewards.Spawn<QuestRewardItem>(rewardsScrollRect.Content));
            instancedRewards[^1].Setup(reward, isMainQuest ? mainQuestRewardColor : normalRewardColor);
        }
    }

    public void SetupButtons(bool collectVisible, bool skipVisible, bool guideMeVisible)
    {
        // Also records the value in CanBeCollected, so the property and the visible button agree.
        collectButton.SetActive(CanBeCollected = collectVisible);
        skipButton.SetActive(skipVisible);
        guideMeButton.SetActive(guideMeVisible);
        _buttons.SetActive(collectVisible || skipVisible || guideMeVisible);
    }

    public void OnOpenAnimationFinished() => rewardsScrollRect.ScrollToStart();

    public void FlyRewards() => instancedRewards.ForEach(item => item.TriggerCollectAnimation(rewardsScrollRect));

    /// <summary>
    /// A null list runs just the clearing half of SetupRewards, which returns the pooled views when
    /// the card goes.
    /// </summary>
    protected override void OnDestroyed() => SetupRewards(null, isMainQuest: false);
}
