/*
 * Provides the costs, bonuses and pieces of the lord's gear, loaded once from the "gear" table.
 * Pieces are built from every pairing of set and type when the record is created.
 */
namespace Zund.LocalServer.Heroes;

/// <summary>The lord's equipment and supplies.</summary>
public sealed record GearTable(
    GearTable.Cost[] EquipmentLevels,
    string[] Types,
    GearTable.Set[] Sets,
    GearTable.Cost[] SupplyLevels,
    int SupplyPercentPerLevel,
    BonusType[] Supplies
)
{
    public sealed record Cost(int Time, int Silver, int Requirements, int? Duration);

    public sealed record Set(int Rarity, BonusType[] Bonuses);

    /// <summary>The id's tens are the set and its units the type, both from 1.</summary>
    public sealed record Piece(int Id, int SetNumber, string Type, int Rarity, BonusType Bonus)
    {
        /// <summary>
        /// Grows evenly with the level: a piece of rarity 2 gives 10 at level 5.
        /// </summary>
        public int PercentAt(int level) => Rarity * level;
    }

    public static GearTable Instance { get; } = Tables.Load<GearTable>("gear");

    /// <summary>
    /// Set 1 with type 4 becomes id 14. The type's index also picks the bonus, so each set's
    /// Bonuses must follow the order of Types.
    /// </summary>
    public IReadOnlyList<Piece> Pieces { get; } =
    [
        .. from set in Sets.Index()
        from type in Types.Index()
        select new Piece(
            (set.Index + 1) * 10 + type.Index + 1,
            set.Index + 1,
            type.Item,
            set.Item.Rarity,
            set.Item.Bonuses[type.Index]
        ),
    ];
}
