namespace tovo.Quests;

// What nothing calls now.
public sealed partial class QuestDisplay
{
    public CityQuest? GetQuest() => quest;
}
