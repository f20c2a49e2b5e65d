/*
 * Keeps a Harvest per resource, which grows with time instead of by a timer. BeforeCommit works
 * out the rates anew from buildings and bonuses and stores them when they differ, while Collect
 * moves the pile to the wallet. Both call CatchUp first, since a harvest's amount holds only as of
 * its last update. Each resource type needs an entry in BonusTypes and a building type that
 * produces it, or the lookups throw.
 */
namespace Zund.LocalServer.City;

/// <summary>Production over time, and collecting it.</summary>
public sealed class ProductionArea : Area
{
    // A new city has something to collect at first sight.
    private const int SeededMinutes = 20;

    private static readonly ResourceType[] Resources = Enum.GetValues<ResourceType>();
    private static readonly Dictionary<ResourceType, BonusType> BonusTypes = new()
    {
        [ResourceType.Stone] = BonusType.StoneProduction,
        [ResourceType.Wood] = BonusType.WoodProduction,
        [ResourceType.Iron] = BonusType.IronProduction,
        [ResourceType.Food] = BonusType.FoodProduction,
        [ResourceType.Silver] = BonusType.SilverProduction,
    };

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.collectResources", Collect);
        on.Mirror("onRefreshResources", player => Resources.ToDictionary(type => type, type => Describe(player, type)));
    }

    public override void Configure(JsonObject config) => config.Merge(new { CityTable.Instance.MinPercentToCollect });

    public override void Populate(Player player, Seed seed)
    {
        foreach (var type in Resources)
        {
            var harvest = player.Get<Harvest>(type);
            // Brings the harvest's time up to now before the pile is replaced, so that the seeded
            // amount counts from this moment.
            harvest.CatchUp(player.Now);
            // Production is per hour and taken without bonuses: 300 an hour puts 100 in the pile.
            // The town's buildings have to be there already.
            harvest.Waiting = Total(player, type, BuildingStat.Production) * SeededMinutes / 60;
        }
    }

    public override void BeforeCommit(Player player)
    {
        var (own, shared) = (player.BonusTotals(), Alliances.AllianceBonusesArea.Totals(player));
        // The client adds the lord's bonuses to everything but production.
        foreach (var (type, percent) in Heroes.LordRules.LordBonuses(player))
            own[type] = own.GetValueOrDefault(type) + (int)percent;
        foreach (var type in Resources)
        {
            var harvest = player.Get<Harvest>(type);
            // Capacity is raised here by the player's own capacity bonus, in whole numbers: 1000
            // with 20 percent becomes 1200. The production bonuses are only stored, and Harvest
            // applies them when it catches up.
            var rates = new Harvest.Rates(
                Total(player, type, BuildingStat.Production),
                Total(player, type, BuildingStat.Capacity)
                    * (100 + own.GetValueOrDefault(BonusType.ResourceCapacity))
                    / 100,
                BonusFor(type, own),
                BonusFor(type, shared)
            );
            // Records compare by value, so unchanged rates leave the harvest and its update time
            // untouched.
            if (rates == harvest.Current)
                continue;
            // The time gone by belongs to the old rates, so it is settled before they are
            // replaced. Two hours at 100 must give 200, even if the new rate is 200 an hour.
            harvest.CatchUp(player.Now);
            harvest.Current = rates;
        }
    }

    /// <summary>
    /// The bonus for all resources and the one for this type add up: 10 and 5 percent make 15.
    /// </summary>
    private static int BonusFor(ResourceType type, SortedDictionary<BonusType, int> bonuses) =>
        bonuses.GetValueOrDefault(BonusType.ResourceProduction) + bonuses.GetValueOrDefault(BonusTypes[type]);

    private static long Total(Player player, ResourceType type, BuildingStat stat) =>
        player.Get<Town>().Total(BuildingTable.Instance.Types.First(rules => rules.Value.Produces == type).Key, stat);

    private static object Describe(Player player, ResourceType type)
    {
        var harvest = player.Get<Harvest>(type);
        // The amount goes out as of updated_at, without catching up first; the client needs the
        // rates beside it to count on from there.
        return new
        {
            type,
            amount = harvest.Waiting,
            realAmount = player.Wallet.Amount(type),
            updated_at = harvest.UpdatedAt,
            harvest.Current.Production,
            productionBonus = harvest.Current.Bonus,
            harvest.Current.Capacity,
            // Not read: it makes the mirror send the record again, which the client needs to apply a new one.
            harvest.Current.AllianceBonus,
        };
    }

    private static void Collect(Request request)
    {
        var (player, type) = (request.Player, request.Enum<ResourceType>("resourceType"));
        var harvest = player.Get<Harvest>(type);
        harvest.CatchUp(player.Now);
        // The amount has to be taken after catching up and before the pile is emptied, as the
        // wallet and the event both use it.
        var collected = new ResourcesCollected(type, harvest.Waiting);
        harvest.Waiting = 0;
        player.Wallet.Add(type, collected.Amount);
        player.Raise(collected);
    }
}
