/*
 * Picks a quest row's background colour from the table in QuestCategoryRow.
 */
namespace tovo.Quests;

public enum Rarity
{
    Normal,
    VIP,
}
