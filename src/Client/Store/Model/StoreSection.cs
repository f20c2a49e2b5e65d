/*
 * Keys the groups of StorePackData from which tabs take packs.
 */
namespace tovo.Store;

public enum StoreSection
{
    Promos,
    GoldPacks,
    Subscriptions,
    Resources,
    DailyDeals,
}
