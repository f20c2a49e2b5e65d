/*
 * Serves as a commander item whose icon and texts are all chosen by rarity.
 */
namespace tovo.Items;

public sealed class ItemCommanderRankPoint(JsonNode json)
    : CommanderItem<BaseItemCommanderRankPoint>(json, ItemsHandler.ItemCategory.CommanderRankPoint)
{
    public uint TalentID => itemDataSpecific.TalentID;

    /// <summary>
    /// Needs one commander of this rarity below the top rank: rank 4 of 5 counts, 5 of 5 does not.
    /// </summary>
    public override bool HasUse =>
        Game.Instance.CommandersHandler.commanders.Exists(commander =>
            commander.staticData.CommanderRarity == Rarity && commander.playerData.Rank < commander.staticData.MaxRanks
        );

    public override string GetIconSpriteName() => $"commander_rank_point_{Rarity}";

    public override string GetTitle() => Localization.Get($"CommanderRankPoint{Rarity}Title");

    public override string GetDescription() => Localization.Get($"CommanderRankPoint{Rarity}Description");
}
