/*
 * Adds up a player's goods into one dictionary, keyed by kind and name, so that two counts can be
 * compared good by good. Of builds a count from the army, the wallet, the inventory and the
 * marches. The Add methods change the instance and return it for chaining, and all of them end in
 * Change. The Auditor uses the same methods to book events onto an older count, so both sides get
 * the same names and the same exceptions for items.
 */
using Zund.LocalServer;
using Zund.LocalServer.City;
using Zund.LocalServer.Items;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Troops;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

/// <summary>
/// Each kind has a bit of its own, so that several can be combined into one leeway and tested with
/// HasFlag.
/// </summary>
[Flags]
internal enum Goods
{
    None = 0,
    Soldiers = 1,
    Resources = 2,
    Gold = 4,
    Items = 8,
    /// <summary>
    /// Soldiers are left out, so a leeway of Wealth still reports troops that appear or vanish.
    /// </summary>
    Wealth = Resources | Gold | Items,
}

/// <summary>All that a player has, wherever it is: at home, in hospital or on a march. The arena's loans do not count.</summary>
internal sealed class Holdings : Dictionary<(Goods Kind, string Name), long>
{
    public static Holdings Of(Player player)
    {
        // A player who lacks one of these parts counts as having an empty one.
        var (army, wallet) = (player.Peek<Army>() ?? new(), player.Peek<Wallet>() ?? new());
        Holdings all = [];
        all.AddTroops(army.Home).AddTroops(army.Wounded).AddTroops(HealingArea.Patients(player));
        all.AddResources(wallet.Stock).AddGold(wallet.Gold).AddItems(player.Peek<Inventory>()?.Counts ?? []);
        foreach (var march in player.World.MarchesOf(player.Id))
        {
            all.AddResources(march.Cargo).AddGold(march.Gold).AddItems(march.Items);
            // Only the troops are skipped for an arena march; its cargo, gold and items have been
            // counted above.
            if (!march.Target.IsInArena)
                all.AddTroops(march.Troops);
        }
        return all;
    }

    /// <summary>
    /// Sums over all names of a kind, so swapping two of one item for two of another leaves the
    /// total as it was.
    /// </summary>
    public long Total(Goods kind) => this.Where(good => good.Key.Kind == kind).Sum(good => good.Value);

    /// <summary>
    /// A sign of -1 takes the troops away, as for the dead of a battle.
    /// </summary>
    public Holdings AddTroops(TroopSet troops, int sign = 1)
    {
        foreach (var (troop, amount) in troops.Groups)
            AddTroops(troop, sign * amount);
        return this;
    }

    public Holdings AddTroops(LocalServer.City.Troop troop, long amount) =>
        Change(Goods.Soldiers, $"{troop.Type} of tier {troop.Tier}", amount);

    public Holdings AddResources(IReadOnlyDictionary<ResourceType, long> amounts, int sign = 1)
    {
        foreach (var (type, amount) in amounts)
            AddResource(type, sign * amount);
        return this;
    }

    public Holdings AddResource(ResourceType type, long amount) => Change(Goods.Resources, $"{type}", amount);

    public Holdings AddGold(long amount) => Change(Goods.Gold, "gold", amount);

    public Holdings AddItems(IReadOnlyDictionary<int, int> counts)
    {
        foreach (var (id, count) in counts)
            AddItem(id, count);
        return this;
    }

    // The beginner's teleports lapse as his castle grows, and a pack of books is opened as it comes.
    public Holdings AddItem(int id, long count) =>
        ItemCatalogue.Get(id) switch
        {
            { ArenaItem: true } => this,
            { Id: var own } when own == PlayerEffectsArea.BeginnerTeleport => this,
            { Category: "bookOfWarPack" } pack => AddItem(
                ItemCatalogue.Of("bookOfWar").First().Id,
                pack.Amount * count
            ),
            _ => Change(Goods.Items, $"item {id}", count),
        };

    /// <summary>
    /// A good not yet present starts from 0, and amounts may be negative. An entry that returns to
    /// 0 stays in the dictionary, which equals a missing one when counts are compared.
    /// </summary>
    private Holdings Change(Goods kind, string name, long amount)
    {
        this[(kind, name)] = this.GetValueOrDefault((kind, name)) + amount;
        return this;
    }
}
