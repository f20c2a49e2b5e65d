/*
 * Tells apart the groups of quests and tasks.
 */
namespace tovo.Quests;

public enum QuestsType
{
    None,
    CityQuests,
    DailyQuests,
    AllianceQuests,
    VipQuests,
    DailyTasks,
}
