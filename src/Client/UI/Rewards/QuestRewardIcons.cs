/*
 * Maps a reward kind to its icon name through one switch, written as an extension method.
 */
namespace tovo.Quests;

/// <summary>
/// Item, Max and undefined values such as 15 give null, so a caller must cope with having no icon
/// name.
/// </summary>
public static class QuestRewardIcons
{
    /// <summary>The icon of the kind itself. Items have none: each shows its own.</summary>
    public static string? IconName(this QuestReward kind) =>
        kind switch
        {
            QuestReward.Power => "power_l",
            QuestReward.Experience => "xp_l",
            QuestReward.Loyalty => "localty_s",
            QuestReward.Food => "food_l",
            QuestReward.Stone => "stone_l",
            QuestReward.Iron => "iron_l",
            QuestReward.Wood => "wood_l",
            QuestReward.Silver => "silver_l",
            QuestReward.Gold => "gold_l",
            QuestReward.AlliancePoints or QuestReward.DailyTaskPoints => "alliance_points",
            _ => null,
        };
}
