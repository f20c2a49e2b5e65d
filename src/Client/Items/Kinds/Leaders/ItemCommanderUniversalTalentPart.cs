/*
 * Varies its icon and texts by rarity alone, with no talent id, though it shares a category with
 * the parts that have one.
 */
namespace tovo.Items;

public sealed class ItemCommanderUniversalTalentPart(JsonNode json)
    : CommanderItem<BaseItem>(json, ItemsHandler.ItemCategory.CommanderTalentPart)
{
    /// <summary>
    /// Matches another universal part of whatever rarity, but not a part with its own talent.
    /// </summary>
    public override bool WouldWaste(Item other) => other is ItemCommanderUniversalTalentPart;

    public override string GetIconSpriteName() => $"commander_universal_talent_{Rarity}".ToLowerInvariant();

    public override string GetTitle() => Localization.Get($"CommanderUniversalTalent{Rarity}_Title");

    public override string GetDescription() => Localization.Get("CommanderUniversalTalentItemGenericDescription");

    public override string GetTooltipDescription() =>
        Localization.Get($"CommanderUniversalTalent{Rarity}_TooltipDescription");
}
