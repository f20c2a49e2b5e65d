/*
 * Describes the roster, ranks and talents of commanders, loaded once and shared through Instance;
 * ranks, talents and slots count from 1, the arrays from 0.
 */
namespace Zund.LocalServer.Heroes;

public sealed record CommanderTable(
    CommanderTable.Rank[] Ranks,
    int[] TalentParts,
    BonusType[] Talents,
    int SpecialtyPercent,
    Dictionary<string, BonusType> Specialties,
    Dictionary<int, CommanderTable.Definition> Roster
)
{
    public sealed record Rank(int Level, int PointsRequired);

    public sealed record Definition(int Rarity, string Spec, string Country, int[] Talents, int? CastleLevel)
    {
        /// <summary>Talent parts are the items 7RT: rarity, then talent.</summary>
        public int PartItem(int talent) => 700 + Rarity * 10 + talent;

        /// <param name="slot">From 1.</param>
        public int PartOfSlot(int slot) => PartItem(Talents[slot - 1]);
    }

    public static CommanderTable Instance { get; } = Tables.Load<CommanderTable>("commanders");

    /// <summary>
    /// The cap is the level that the next rank requires, found at index rank; the last rank has no
    /// next one and gets the highest level.
    /// </summary>
    public int LevelCap(int rank) => Ranks.ElementAtOrDefault(rank)?.Level ?? HeroTable.Instance.MaxLevel;
}
