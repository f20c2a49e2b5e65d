namespace tovo.Quests;

/// <summary>For one-off quests, whose texts are written for each id.</summary>
public class CityQuestDefaultTranslation(CityQuest quest) : CityQuestTranslation(quest)
{
    public override string GetShortDescription() => Localization.Get($"QuestShortDescription{Quest.ID}");

    public override string GetLongDescription() => LeftToRightOnly($"QuestLongDescription{Quest.ID}");
}
