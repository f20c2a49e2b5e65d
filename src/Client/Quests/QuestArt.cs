/*
 * Ties quest pictures to sprite names. Register makes each name in the alias table stand for an
 * existing sprite, and CategoryIcons gives list rows their icon.
 */
namespace tovo.Quests;

internal sealed class QuestArt : ISpriteSource
{
    /// <summary>
    /// Other code builds or holds these names: CityQuestItem puts a side number before
    /// "advisor_portrait", and RewardKind sums use "power_s" and "xp_s". Renaming one here breaks
    /// the lookup there.
    /// </summary>
    private static readonly (string Name, string Original)[] Aliases =
    [
        ("Icon_Daily_Missions", "daily_quests"),
        ("Icon_Alliance", "alliance_quests"),
        ("Icon_VIP", "vip_quests"),
        ("0advisor_portrait", "0_advisor_circle"),
        ("1advisor_portrait", "1_advisor_circle"),
        ("2advisor_portrait", "2_advisor_circle"),
        ("power_s", "power_l"),
        ("xp_s", "xp_l"),
        ("loyalty_s", "localty_s"),
    ];

    /// <summary>The picture for each category of city quest.</summary>
    public static Dictionary<CityQuest.Category, string> CategoryIcons { get; } =
        new()
        {
            [CityQuest.Category.Build] = "construction_icon",
            [CityQuest.Category.Train] = "train_icon",
            [CityQuest.Category.Research] = "research_icon",
            [CityQuest.Category.Miscellaneous] = "icon_map",
            [CityQuest.Category.Completed] = "mark_check",
        };

    public void Register()
    {
        foreach (var (name, original) in Aliases)
            Sprites.Alias(name, original);
    }
}
