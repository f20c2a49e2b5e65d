/*
 * Exposes the quest being displayed and its rewards grid.
 */
namespace tovo.Quests;

// What nothing calls now.
public sealed partial class QuestDisplay
{
    public SuperScrollListWrapper RewardsGridWrapper => _rewards.rewardsGridWrapper;

    public CityQuest? GetQuest() => quest;
}
