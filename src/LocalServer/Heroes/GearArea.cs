/*
 * Covers equipment and supplies together: chest effects, the client's configuration, seeded gear,
 * the initial state and the bonuses of worn pieces. Chests go through Open, which draws ids at
 * random, stores the copies through Gear and returns the drawn amounts for the reply. Configure
 * walks GearTable and describes each piece and supply with its costs and bonus per level. What a
 * player owns is read from and written to Gear alone.
 */
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Heroes;

/// <summary>The lord's equipment and supplies, and the chests that they come in.</summary>
public sealed class GearArea : Area
{
    private static GearTable Table => GearTable.Instance;

    public override void Register(Registry on)
    {
        // The client adds a chest's contents from the reply, so a push as well would count them twice.
        on.ItemEffect(
            "equipmentChest",
            use => use.Reply["chestEquipment"] = Open(use, PiecesIn(use.Item), use.Player.Get<Gear>().AddPieces),
            several: true
        );
        on.ItemEffect(
            "suppliesChest",
            use => use.Reply["supplies"] = Open(use, [.. SupplyIds], use.Player.Get<Gear>().AddSupplies),
            several: true
        );
    }

    public override void Configure(JsonObject config) =>
        config.Merge(
            new
            {
                heroEquipment = Table
                    .Pieces.GroupBy(piece => piece.SetNumber)
                    .ToDictionary(set => set.Key, set => set.ToDictionary(piece => piece.Id, DescribePiece)),
                supplies = SupplyIds.ToDictionary(id => id, DescribeSupply),
            }
        );

    public override void Populate(Player player, Seed seed)
    {
        if (seed == Seed.New)
            return;
        // A new player keeps empty gear. A maxed one wears the last set at the top level, and the
        // others wear the first set at level 2.
        var gear = player.Get<Gear>();
        var (set, level) = seed == Seed.Maxed ? (Table.Sets.Length, Table.EquipmentLevels.Length) : (1, 2);
        // Written straight to the list, as AddPieces can only create pieces at level 1 that are
        // not worn.
        foreach (var piece in Table.Pieces.Where(piece => piece.SetNumber == set))
            gear.Equipment.Add(new(piece.Id, level, Items: 1, Equipped: true));
        // Ids are taken from the lowest up, each with 3 copies at level 1.
        foreach (var id in SupplyIds.Take(seed.Pick(0, 4, Table.Supplies.Length)))
            gear.AddSupplies(id, 3);
    }

    /// <summary>
    /// Merges the whole Gear object, so its public properties become the keys that the client sees;
    /// renaming or adding one changes the state sent.
    /// </summary>
    public override void DescribeInitialState(Player player, JsonObject state) => state.Merge(player.Get<Gear>());

    public override bool BonusesNeedTheLord => true;

    /// <summary>
    /// The join finds the table's piece for each worn one, and an owned id that the table lacks
    /// yields nothing. Each match gives one bonus, scaled by the level owned.
    /// </summary>
    public override IEnumerable<KeyValuePair<BonusType, float>> ClientAddedBonuses(Player player) =>
        from owned in player.Get<Gear>().Equipment
        where owned.Equipped && player.HasFreeLord()
        join piece in Table.Pieces on owned.Id equals piece.Id
        select new KeyValuePair<BonusType, float>(piece.Bonus, piece.PercentAt(owned.Level));

    /// <summary>
    /// A supply has no id in the data: its id is its position in Supplies, from 1, so reordering
    /// that array changes what stored ids mean.
    /// </summary>
    private static IEnumerable<int> SupplyIds => Enumerable.Range(1, Table.Supplies.Length);

    /// <summary>
    /// The chest's rarity alone decides, so pieces of different sets can come from the same chest.
    /// </summary>
    private static int[] PiecesIn(ItemDefinition chest) =>
        [.. Table.Pieces.Where(piece => piece.Rarity == chest.Rarity).Select(piece => piece.Id)];

    private static JsonNode Open(ItemUse use, int[] possible, Action<int, int> give)
    {
        // Draws as many ids as the use's total, repeats allowed, and groups them: 21, 21, 23 gives
        // amounts of 2 and 1. An empty array of possible ids makes GetItems throw, as does a total
        // too large for int in the checked cast.
        var drawn = use.Player.World.Random.GetItems(possible, checked((int)use.Total)).CountBy(id => id).ToList();
        drawn.ForEach(entry => give(entry.Key, entry.Value));
        return Wire.ToJson(drawn.Select(entry => new { id = entry.Key, amount = entry.Value }));
    }

    private static object DescribePiece(GearTable.Piece piece) =>
        new
        {
            piece.Id,
            name = $"{piece.Type}{piece.SetNumber}",
            piece.Type,
            group = $"set{piece.SetNumber}",
            maxLevel = Table.EquipmentLevels.Length,
            levels = DescribeLevels(Table.EquipmentLevels, piece.Bonus, piece.PercentAt),
        };

    /// <summary>
    /// Looks the bonus type up at id - 1 and passes DescribeLevels a linear growth: at 5 percent
    /// per level, level 3 shows 15.
    /// </summary>
    private static object DescribeSupply(int id) =>
        new
        {
            id,
            name = $"{Table.Supplies[id - 1]}",
            Table.SupplyLevels[0].Duration,
            maxLevel = Table.SupplyLevels.Length,
            levels = DescribeLevels(
                Table.SupplyLevels,
                Table.Supplies[id - 1],
                level => Table.SupplyPercentPerLevel * level
            ),
        };

    /// <summary>
    /// Builds one entry per cost, keyed by level from 1, so the length of the cost array sets the
    /// number of levels. Each entry joins the cost's fields with a single bonus, computed by the
    /// function passed in.
    /// </summary>
    private static Dictionary<int, JsonObject> DescribeLevels(
        GearTable.Cost[] costs,
        BonusType bonus,
        Func<int, int> percentAt
    ) =>
        Enumerable
            .Range(1, costs.Length)
            .ToDictionary(
                level => level,
                level =>
                    Wire.ToJson(costs[level - 1])
                        .AsObject()
                        .Merge(new { bonuses = new Dictionary<BonusType, int> { [bonus] = percentAt(level) } })
            );
}
