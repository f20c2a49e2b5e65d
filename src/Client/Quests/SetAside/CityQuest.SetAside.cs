/*
 * Forwards to a city quest's short description, ID and category through plain methods.
 */
namespace tovo.Quests;

// What nothing calls now.
public sealed partial class CityQuest
{
    public string GetShortDescriptionWithProgress() => GetShortDescription();

    public int GetID() => ID;

    public Category GetQuestCategory() => QuestCategory;
}
