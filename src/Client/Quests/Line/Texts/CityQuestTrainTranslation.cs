/*
 * Words a training quest, as precisely as its requirement allows: troops in general, one troop
 * type, or one tier of a type.
 */
namespace tovo.Quests;

public class CityQuestTrainTranslation(CityQuest quest) : CityQuestTranslation(quest)
{
    public override string GetShortDescription()
    {
        // With "infantry", level -1 gives the general text, level 0 names the type, and level 3
        // looks up "InfantryTroopsTier3".
        var text =
            What == "" || Level < 0 ? Localization.Get("TrainTroopQuestShortDescription")
            : Level == 0 ? Localization.Get("TrainTroopTypeQuestShortDescription", ("TROOP_TYPE", TroopName("")))
            : Localization.Get(
                "TrainTroopTypeTierQuestShortDescription",
                ("TROOP_TYPE_TIER", TroopName($"Tier{Level}"))
            );
        return text.Replace("{AMOUNT}", Utils.FormatNumber(HowMany));
    }

    public override string GetLongDescription() => LeftToRightOnly("TrainTroopQuestLongDescription");

    /// <summary>
    /// Types other than these four get an empty name, without a lookup.
    /// </summary>
    private string TroopName(string tier) =>
        What is "infantry" or "ranged" or "cavalry" or "siege"
            ? Localization.Get($"{Utils.UppercaseFirst(What)}Troops{tier}").InSentence()
            : "";
}
