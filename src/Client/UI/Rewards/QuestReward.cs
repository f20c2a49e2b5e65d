/*
 * Numbers the reward kinds from 0; Item's 19 makes Max 20.
 */
namespace tovo.Quests;

public enum QuestReward
{
    Power,
    Experience,
    Loyalty,
    Food,
    Stone,
    Iron,
    Wood,
    Silver,
    Gold,
    AlliancePoints,
    DailyTaskPoints,
    Item = 19,
    Max,
}
