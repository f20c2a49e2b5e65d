/*
 * Derives its icon and title from the talent icon id in the json, while the description is one
 * generic text.
 */
namespace tovo.Items;

public sealed class ItemCommanderTalentPart : CommanderItem<BaseItemCommanderTalentPart>
{
    public ItemCommanderTalentPart(JsonNode json)
        : base(json, ItemsHandler.ItemCategory.CommanderTalentPart)
    {
        itemDataSpecific.TalentIconID = json.UInt("icon");
        ReadHowToObtainData(json);
    }

    public uint TalentIconID => itemDataSpecific.TalentIconID;

    public override string GetIconSpriteName() => $"commander_talent_{TalentIconID}";

    public override string GetTitle()
    {
        var title = Localization.Get($"CommanderTalent{TalentIconID}_Title");

        // The placeholder names the grammatical gender that the rarity must agree with.
        foreach (var gender in "FMN")
        {
            // Doubled braces are literal, so gender F searches for {RARITYF} and fills in the term
            // that ends in _F. The first gender found ends the search.
            var placeholder = $"{{RARITY{gender}}}";
            if (title.Contains(placeholder))
                return title.Replace(placeholder, Localization.Get($"{Rarity}_{gender}"));
        }
        return title;
    }

    public override string GetDescription() => Localization.Get("CommanderTalentItemGenericDescription");
}
