/*
 * Collects a tapped village's reward and shows what it gave. CollectVillageReward sends the
 * request; a successful reply goes through GiftsIn, and one gift of it reaches OnVillageCollected,
 * which marks the village, plays the effects on its tile and shows a notification. Nothing is
 * marked before that reply, and a failed one changes nothing here.
 */
namespace tovo.Map;

public sealed partial class WorldTile
{
    /// <summary>The heights between which the collected amount floats up, in the plates' units.</summary>
    private const float AmountFrom = 60;
    private const float AmountTo = 180;

    private sealed record VillageGift(string Name, int Amount, string Icon, QuestReward Target);

    /// <summary>
    /// A type outside infantry to siege gives an empty name and skips the lookup.
    /// </summary>
    public static string GetTroopName(int type, int tier) =>
        type is >= TroopTypes.INFANTRY and <= TroopTypes.SIEGE ? TroopTypes.GetNameFromTierAndType(tier, type) : "";

    public void CollectVillageReward()
    {
        if (CacheResource is not VillageCacheResource { IsCollected: false } village)
            return;
        GameManager.Instance.CollectVillageReward(
            unchecked((int)village.ID),
            (succeeded, message) =>
            {
                // Items are yielded after troops, so the last gift is an item whenever a known one
                // is present. An empty reward gives null, and the village is still marked
                // collected.
                if (succeeded)
                    OnVillageCollected(village, GiftsIn(message.GetValue("reward")).LastOrDefault());
            }
        );
    }

    private static IEnumerable<VillageGift> GiftsIn(JsonNode? reward)
    {
        // The outer key is the tier, the inner one the type: 50 under tier 2, type 1 takes the
        // icon troop_tier_2_1.
        foreach (var (tier, troops) in reward.GetValue("troops").NumberedMembers())
        foreach (var (type, amount) in troops.NumberedMembers())
            yield return new(GetTroopName(type, tier), amount.AsInt(), $"troop_tier_{tier}_{type}", QuestReward.Power);
        // An item without a configuration is skipped.
        foreach (var entry in reward.GetValue("items").Elements())
            if (Game.Instance.Items.GetItemConfig(entry.Int("id")) is { } item)
                yield return new(item.GetTitle(), entry.Int("amount"), item.GetIconSpriteName(), QuestReward.Item);
    }

    // By the time of the reply this tile may show another place, and the village may have a newer record.
    private static void OnVillageCollected(VillageCacheResource village, VillageGift? gift)
    {
        SoundManager.Instance.PlayRewardSound();
        var cached = CellSubscriptionManager.Instance.GetMapCacheResourceForPosition(village.GridPosition);
        (cached as VillageCacheResource ?? village).SetCollectStatus(true);
        MapHelper.UpdateVillageCollectStatus(village, true);
        // With no tile at that position only these effects are dropped; the notification still
        // follows.
        if (MapController.Instance.GetWorldTile(village.GridPosition) is { } tile)
        {
            tile.villageGiftHolder.OnCollect(gift?.Target ?? QuestReward.Item, gift?.Icon);
            tile._showCollectAmount.ShowCollectedAmount(gift?.Amount ?? 0, AmountFrom, AmountTo);
        }
        UINotification.Instance.Show(
            Localization.Get("VillageCollectedRewardTitle"),
            gift == null
                ? ""
                : Localization.Get("VillageCollectedRewardDescription", ("AMOUNT", gift.Amount), ("TYPE", gift.Name)),
            gift?.Icon ?? "icon_gift"
        );
    }
}
