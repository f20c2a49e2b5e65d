/*
 * Holds the balance data for equipment and supplies, loaded once from the "gear" table, and
 * derives the pieces and supply ids from it. Pieces are not listed in the data: each is a pairing
 * of a set with a type. Other classes look pieces up by id or rarity and ask for bonuses at a
 * level, while costs are read straight from the arrays, with level n at index n - 1.
 */
namespace Zund.LocalServer.Heroes;

/// <summary>The lord's equipment and supplies.</summary>
public sealed record GearTable(
    GearTable.Cost[] EquipmentLevels,
    string[] Types,
    GearTable.Set[] Sets,
    float ExtraPercentPerLevel,
    Dictionary<string, int> ChestsOfOneSet,
    string[] ArenaSlots,
    GearTable.Cost[] SupplyLevels,
    int SupplyPercentPerLevel,
    BonusType[] Supplies
)
{
    public const string Accessory = "Accessory";

    public sealed record Cost(int Time, int Silver, int Requirements, int? Duration);

    public sealed record Set(int Rarity, BonusType[] Bonuses, BonusType[] Extras);

    /// <summary>The id's tens are the set and its units the type, both from 1.</summary>
    public sealed record Piece(int Id, int SetNumber, string Type, int Rarity, BonusType Bonus, BonusType[] Extras)
    {
        /// <summary>Its own bonus first, then those of its set.</summary>
        public Dictionary<BonusType, float> BonusesAt(int level)
        {
            // With rarity 3, level 4 and 0.5 extra percent per level, the own bonus is 12 and each
            // extra is 2. An extra of the same type as the own bonus is added to it, giving 14.
            Dictionary<BonusType, float> bonuses = new() { [Bonus] = Rarity * level };
            foreach (var extra in Extras)
                bonuses[extra] = bonuses.GetValueOrDefault(extra) + Instance.ExtraPercentPerLevel * level;
            return bonuses;
        }
    }

    public static GearTable Instance { get; } = Tables.Load<GearTable>("gear");

    /// <summary>
    /// The third type of the second set gets id 23. The scheme of tens and units holds for up to
    /// nine types, and each set needs a bonus for every type, since Bonuses is read by the type's
    /// index.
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
            set.Item.Bonuses[type.Index],
            set.Item.Extras
        ),
    ];

    public IReadOnlyList<int> SupplyIds { get; } = [.. Enumerable.Range(1, Supplies.Length)];

    /// <summary>Refuses an id that is no piece.</summary>
    public static Piece PieceOf(int id) =>
        Instance.Pieces.FirstOrDefault(piece => piece.Id == id) ?? throw Refuse(InvalidRequest);

    public int[] PieceIdsOfRarity(int rarity) =>
        [.. Pieces.Where(piece => piece.Rarity == rarity).Select(piece => piece.Id)];

    /// <summary>
    /// The id must be one of SupplyIds; others fall outside the array and throw.
    /// </summary>
    public Dictionary<BonusType, float> SupplyBonuses(int id, int level) =>
        new() { [Supplies[id - 1]] = SupplyPercentPerLevel * level };
}
