/*
 * Lays a quest's rewards out in a sideways list whose cells are filled through a callback. Build
 * creates the list empty, with a cell factory and OnItemRefresh; Show then stores the rewards and
 * resizes the list, and OnItemRefresh looks each one up by index. Show therefore needs Build to
 * have run, and must store the rewards before it resizes.
 */
namespace tovo.Quests;

/// <summary>A quest's rewards side by side, scrolling when they are many.</summary>
public sealed class RewardStrip : View
{
    private const float Cell = 112;

    /// <summary>Six stand in a row's width, rather than five and a sliver.</summary>
    private const float NarrowCell = 92;

    private ScrollView localScrollView = null!;
    private List<QuestTooltipItem> _rewards = [];
    private bool _isRecommended;

    public SuperScrollListWrapper rewardsGridWrapper { get; private set; } = null!;

    public void Show(BaseQuest quest)
    {
        (_rewards, _isRecommended) = (quest.RewardItems, quest.IsRecommendedQuest);
        // Six cells of 92 take 552 units, where 112 would take 672; five or seven rewards keep
        // 112.
        rewardsGridWrapper.CellLength = _rewards.Count == 6 ? NarrowCell : Cell;
        rewardsGridWrapper.Resize(_rewards.Count);
        localScrollView.ScrollToStart();
    }

    public void FlyRewards()
    {
        // Goes by the cells and not by _rewards, since each display flies the item last given to
        // its Set.
        foreach (var icon in rewardsGridWrapper.Items.Values)
            icon.Require<UIMiniRewardsDisplay>().OnCollect();
    }

    protected override Node Build()
    {
        rewardsGridWrapper = Node.With<SuperScrollListWrapper>();
        localScrollView = Ui.ScrollSideways(rewardsGridWrapper).Height(124);
        rewardsGridWrapper.CellLength = Cell;
        rewardsGridWrapper.SetRefreshCallback(OnItemRefresh);
        rewardsGridWrapper.SpawnNewList(
            () => Node.With<UIMiniRewardsDisplay>().Node.Add<UIMovingRewardTrigger>(),
            0,
            0
        );
        return localScrollView;
    }

    private void OnItemRefresh(Node icon, int index) =>
        icon.Require<UIMiniRewardsDisplay>().Set(_rewards[index], _isRecommended);
}
