/*
 * Words a research quest from the research's string id and level.
 */
namespace tovo.Quests;

public class CityQuestResearchTranslation(CityQuest quest) : CityQuestTranslation(quest)
{
    /// <summary>
    /// An unknown id gives index -1 and so no name. Below level 2 the level is left out, and
    /// TrimEnd drops the space before it.
    /// </summary>
    public override string GetShortDescription() =>
        Localization
            .Get(
                "ResearchQuestShortDescription",
                ("RESEARCH", ResearchTypes.names.ElementAtOrDefault(ResearchTypes.stringId.ToList().IndexOf(What))),
                ("LEVEL", Level >= 2 ? $"{Level}" : "")
            )
            .TrimEnd();

    public override string GetLongDescription() =>
        Localization.GetOrEmpty($"Research{Utils.UppercaseFirst(What.Trim())}QuestLongDescription");
}
