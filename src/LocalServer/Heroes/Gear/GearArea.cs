/*
 * Turns chests into random pieces or supplies, describes the whole gear table for the client's
 * configuration and fills the gear of seeded players. Register ties both chest effects to Open,
 * which draws from the ids it is handed, gives the copies through Gear and returns what was drawn
 * for the reply. Configure builds its levels with DescribeLevels, which pieces and supplies share.
 * The numbers come from GearTable, while the player's holdings live in Gear.
 */
using Zund.LocalServer.Items;

namespace Zund.LocalServer.Heroes;

/// <summary>What the lord's equipment and supplies are, and the chests that they come in.</summary>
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
            use =>
                use.Reply["supplies"] = Open(
                    use,
                    [.. Table.SupplyIds],
                    (id, amount) => use.Player.Get<Gear>().AddSupplies(id, amount)
                ),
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
                supplies = Table.SupplyIds.ToDictionary(id => id, DescribeSupply),
            }
        );

    public override void Populate(Player player, Seed seed)
    {
        if (seed == Seed.New)
            return;
        var gear = player.Get<Gear>();
        // A maxed player wears the last set at the top level; the other seeds that get here wear
        // set 1 at level 2.
        var (wornSet, level) = seed == Seed.Maxed ? (Table.Sets.Length, Table.EquipmentLevels.Length) : (1, 2);
        // Added straight to the list because AddPieces would create a level 1 piece that is not
        // worn. This relies on the ids not being in the list yet.
        foreach (var piece in Table.Pieces.Where(piece => piece.SetNumber == wornSet))
            gear.Equipment.Add(new(piece.Id, level, Items: 1, Equipped: true));
        // Spare pieces come at level 1 with 3 copies each: every other set for a maxed player,
        // only sets 2 and 5 for the rest.
        foreach (var piece in Table.Pieces.Where(piece => piece.SetNumber != wornSet))
            if (seed == Seed.Maxed || piece.SetNumber is 2 or 5)
                gear.AddPieces(piece.Id, 3);
        foreach (var id in Table.SupplyIds.Take(seed.Pick(0, 4, Table.Supplies.Length)))
            gear.AddSupplies(id, 3);
    }

    /// <summary>
    /// A chest whose type is listed in ChestsOfOneSet draws from that set alone; any other draws
    /// from all pieces of its rarity, with a missing rarity taken as 0.
    /// </summary>
    private static int[] PiecesIn(ItemDefinition chest) =>
        Table.ChestsOfOneSet.TryGetValue(chest.Type ?? "", out var set)
            ? [.. Table.Pieces.Where(piece => piece.SetNumber == set).Select(piece => piece.Id)]
            : Table.PieceIdsOfRarity(chest.Rarity ?? 0);

    private static JsonNode Open(ItemUse use, int[] possible, Action<int, int> give)
    {
        // Ids are drawn with repetition and then counted: 11, 12, 11 becomes two copies of 11 and
        // one of 12, so give runs once per distinct id. The list of possible ids must not be
        // empty, as GetItems throws on that, and a total beyond the range of int throws rather
        // than wrapping.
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
            levels = DescribeLevels(Table.EquipmentLevels, piece.BonusesAt),
        };

    /// <summary>
    /// Ids count from 1 and the array from 0, hence id - 1. The duration shown is that of level 1.
    /// </summary>
    private static object DescribeSupply(int id) =>
        new
        {
            id,
            name = $"{Table.Supplies[id - 1]}",
            Table.SupplyLevels[0].Duration,
            maxLevel = Table.SupplyLevels.Length,
            levels = DescribeLevels(Table.SupplyLevels, level => Table.SupplyBonuses(id, level)),
        };

    /// <summary>
    /// Keys are levels from 1, while the costs of level n sit at index n - 1. Each entry is the
    /// cost's JSON with the bonuses of that level merged in.
    /// </summary>
    private static Dictionary<int, JsonObject> DescribeLevels(
        GearTable.Cost[] costs,
        Func<int, Dictionary<BonusType, float>> bonusesAt
    ) =>
        Enumerable
            .Range(1, costs.Length)
            .ToDictionary(
                level => level,
                level => Wire.ToJson(costs[level - 1]).AsObject().Merge(new { bonuses = bonusesAt(level) })
            );
}
