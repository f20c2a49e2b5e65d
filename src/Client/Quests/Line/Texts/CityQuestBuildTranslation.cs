/*
 * Words a build quest by the level and count of its requirement. Level 1 asks to build, a higher
 * level asks to upgrade to it, and a count without a level asks to upgrade several.
 */
namespace tovo.Quests;

public class CityQuestBuildTranslation(CityQuest quest) : CityQuestTranslation(quest)
{
    private int BuildingType => Quest.Requirements.BuildingType;

    /// <summary>
    /// A count above 0 picks the plural name. Type 0, which a requirement that is no number also
    /// gives, and an index outside the table leave the name empty.
    /// </summary>
    private string BuildingName =>
        BuildingType == 0
            ? ""
            : (HowMany > 0 ? BuildingsTypes.namesPlural : BuildingsTypes.names).ElementAtOrDefault(BuildingType) ?? "";

    public override string GetShortDescription() =>
        Level switch
        {
            1 => Localization.Get("BuildQuestShortDescription", ("BUILDING", BuildingName)),
            > 1 => Localization.Get("UpgradeQuestShortDescription", ("BUILDING", BuildingName), ("LEVEL", Level)),
            _ when HowMany > 0 => Localization.Get(
                "UpgradeMultipleQuestShortDescription",
                ("AMOUNT", HowMany),
                ("BUILDINGS", BuildingName)
            ),
            _ => "",
        };

    public override string GetLongDescription() =>
        Localization.GetOrEmpty(
            $"Upgrade{Utils.UppercaseFirst($"{(BuildingsTypes.BuildingsNaming)BuildingType}")}QuestLongDescription"
        );
}
