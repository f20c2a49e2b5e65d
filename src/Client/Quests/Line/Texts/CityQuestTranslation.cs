/*
 * Chooses and supports the wording of city quests. For picks a subclass by the quest's category
 * and requirement type, and that subclass builds both descriptions from the requirement values
 * exposed here.
 */
namespace tovo.Quests;

/// <summary>Words a city quest's requirement.</summary>
public abstract class CityQuestTranslation(CityQuest quest)
{
    protected CityQuest Quest => quest;
    protected string What => quest.Requirements.What;
    protected int Level => quest.Requirements.Level;
    protected long HowMany => quest.Requirements.HowMany;

    /// <summary>
    /// Only the miscellaneous category looks at the type. What matches no row gets texts looked up
    /// by quest id.
    /// </summary>
    public static CityQuestTranslation For(CityQuest quest) =>
        (quest.JSONCategory, quest.Requirements.Type) switch
        {
            (CityQuest.Category.Train, _) => new CityQuestTrainTranslation(quest),
            (CityQuest.Category.Build, _) => new CityQuestBuildTranslation(quest),
            (CityQuest.Category.Research, _) => new CityQuestResearchTranslation(quest),
            (CityQuest.Category.Miscellaneous, "destroy") => new CityQuestMonsterTranslation(quest),
            (CityQuest.Category.Miscellaneous, "gather") => new CityQuestGatherTranslation(quest),
            _ => new CityQuestDefaultTranslation(quest),
        };

    public abstract string GetShortDescription();

    public abstract string GetLongDescription();

    /// <summary>
    /// Right-to-left languages get no text here, so the long description is then empty.
    /// </summary>
    protected static string LeftToRightOnly(string term) => Localization.IsRightToLeft ? "" : Localization.Get(term);
}
