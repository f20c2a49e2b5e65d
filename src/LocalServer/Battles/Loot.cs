using Zund.LocalServer.City;

namespace Zund.LocalServer.Battles;

/// <summary>What the winners carry away from a castle.</summary>
public static class Loot
{
    /// <summary>
    /// Takes from a player what lies above his storehouse's protection, up to the loads, and of each resource in
    /// proportion. Gives what each carrier gets: together exactly what was taken.
    /// </summary>
    /// <param name="loads">What each member's survivors can carry, bonuses included.</param>
    public static List<Dictionary<ResourceType, long>> Plunder(Player victim, params IReadOnlyList<long> loads)
    {
        var exposed = Exposed(victim);
        var hauls = Shares.Split(Math.Min(loads.Sum(), exposed.Values.Sum()), [.. loads.Select(load => (double)load)]);
        return [.. hauls.Select(haul => Take(victim, exposed, haul))];
    }

    /// <summary>How much of a resource the storehouse and its research keep safe. Silver is never protected.</summary>
    public static long Protection(Town town, ResourceType type) =>
        type == ResourceType.Silver
            ? 0
            : town.Total(BuildingType.Storehouse, BuildingStat.Protection)
                + town.LevelOf(ResearchType.AdvancedVault)
                    * ResearchTable.Instance.Types[ResearchType.AdvancedVault].PerLevel;

    /// <summary>What lies above the storehouse's protection.</summary>
    public static Dictionary<ResourceType, long> Exposed(Player player)
    {
        var town = player.Get<Town>();
        return Enum.GetValues<ResourceType>()
            .ToDictionary(type => type, type => Math.Max(0, player.Wallet.Amount(type) - Protection(town, type)));
    }

    private static Dictionary<ResourceType, long> Take(Player victim, Dictionary<ResourceType, long> exposed, long haul)
    {
        var amounts = Shares.Split(haul, [.. exposed.Values.Select(amount => (double)amount)]);
        var taken = exposed.Keys.Zip(amounts).Where(share => share.Second > 0).ToDictionary();
        foreach (var (type, amount) in taken)
            exposed[type] -= amount;
        victim.Wallet.Spend(taken);
        return taken;
    }
}
