using Zund.LocalServer.Items;

namespace Zund.LocalServer.Heroes;

/// <summary>
/// Rewards name the chests of both kinds of leaders. One that is of no use to whoever leads is shown as something that
/// is, and turns into it on reaching the inventory.
/// </summary>
internal static class LeaderLoot
{
    /// <summary>Item ids by the id that they replace.</summary>
    private static readonly Dictionary<Leaders, Dictionary<int, int>> StandIns = Tables.Load<
        Dictionary<Leaders, Dictionary<int, int>>
    >("leader-loot");

    public static void Describe(JsonObject config)
    {
        foreach (var (id, standIn) in StandIns[LordRules.LeadersOf(config)])
        {
            config.Section("gameItems")[$"{id}"] = config.Section("gameItems")[$"{standIn}"]!.DeepClone();
            config.Section("storeItems").Remove($"{id}");
        }
    }

    public static void Exchange(Player player)
    {
        var inventory = player.Get<Inventory>();
        foreach (var (id, standIn) in StandIns[LordRules.LeadersOf(player.World.Loop.Config)])
        {
            if (inventory.Count(id) is not (> 0 and var count))
                continue;
            inventory.Spend(id, count);
            inventory.Give(standIn, count);
        }
    }
}
