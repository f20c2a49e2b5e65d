/*
 * Takes a quest off the list and updates the row count if it was there.
 */
namespace tovo.Quests;

// What nothing calls now.
public sealed partial class UICityQuests
{
    public void RemoveQuest(CityQuest quest)
    {
        if (quests.Remove(quest))
            ListWrapper.Count = quests.Count;
    }
}
