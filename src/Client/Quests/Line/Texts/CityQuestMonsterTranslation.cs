/*
 * Words a quest to destroy monsters or monster forts.
 */
namespace tovo.Quests;

public class CityQuestMonsterTranslation(CityQuest quest) : CityQuestTranslation(quest)
{
    /// <summary>
    /// Null for another target, which empties both descriptions. "monsterFort" gives
    /// "DestroyMonsterFort", and a level of 1 or more adds "Level" to the short term.
    /// </summary>
    private string? Stem => What is "monster" or "monsterFort" ? "Destroy" + Utils.UppercaseFirst(What) : null;

    public override string GetShortDescription() =>
        Stem == null
            ? ""
            : Localization.Get(
                Quest.Requirements.Counted($"{Stem}{(Level < 1 ? "" : "Level")}QuestShortDescription"),
                ("AMOUNT", HowMany),
                ("LEVEL", Level)
            );

    public override string GetLongDescription() => Stem == null ? "" : LeftToRightOnly($"{Stem}QuestLongDescription");
}
