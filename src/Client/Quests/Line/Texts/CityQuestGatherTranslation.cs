/*
 * Words a gathering quest, with one text for "resource" in general and another that names the
 * resource.
 */
namespace tovo.Quests;

public class CityQuestGatherTranslation(CityQuest quest) : CityQuestTranslation(quest)
{
    public override string GetShortDescription()
    {
        var text =
            What == "resource"
                ? Localization.Get("GatherResourceQuestShortDescription")
                : Localization.Get(
                    "GatherResourceTypeQuestShortDescription",
                    ("RESOURCE", ResourcesTypes.GetLocalizedResourceName(What).InSentence())
                );
        // One replacement serves both texts, so the amount is shortened the same way in each.
        return text.Replace("{AMOUNT}", Utils.FormatNumberKilo(HowMany));
    }

    public override string GetLongDescription() => LeftToRightOnly("GatherResourceQuestLongDescription");
}
