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
        var standIns = StandIns[LordRules.LeadersOf(player.World.Loop.Config)];
        ChangeBack(inventory, standIns);
        foreach (var (id, standIn) in standIns)
        {
            if (inventory.Count(id) is not (> 0 and var count))
                continue;
            Turn(inventory, id, standIn, count);
            inventory.Exchanged[id] = inventory.Exchanged.GetValueOrDefault(id) + count;
        }
    }

    // The other leaders have taken over, and what is left of their loot is of use again.
    private static void ChangeBack(Inventory inventory, Dictionary<int, int> useless)
    {
        foreach (var (id, count) in inventory.Exchanged.Where(loot => !useless.ContainsKey(loot.Key)).ToList())
        {
            // What no table names any more stays what it has become.
            if (StandIns.Values.FirstOrDefault(table => table.ContainsKey(id))?[id] is { } standIn)
                Turn(inventory, standIn, id, Math.Min(count, inventory.Count(standIn)));
            inventory.Exchanged.Remove(id);
        }
    }

    private static void Turn(Inventory inventory, int id, int into, int count)
    {
        inventory.Spend(id, count);
        inventory.Give(into, count);
    }
}
