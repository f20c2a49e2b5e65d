/*
 * Holds the rules for alliance gifts and finds the gift type for a monster or a gift level.
 */
namespace Zund.LocalServer.Alliances;

/// <param name="Monsters">Gift types, by the least level of monster that earns them.</param>
public sealed record AllianceGiftTable(
    int HoursToOpen,
    int DaysToOpenOwn,
    int MostWaiting,
    Curve PointsToRise,
    int MaxLevel,
    double Luck,
    double LuckPerLevel,
    SortedDictionary<int, int> Monsters,
    OrderedDictionary<int, AllianceGiftTable.Kind> Types
)
{
    public sealed record Kind(int Level, int Points, int AlliancePoints, int[] Items, int[] Better);

    public static AllianceGiftTable Instance { get; } = Tables.Load<AllianceGiftTable>("alliance-gifts");

    public int TypeOfLevel(int giftLevel) => Types.First(type => type.Value.Level == giftLevel).Key;

    /// <summary>
    /// The highest band not above the level: with bands from 1, 5 and 10, level 7 falls in 5. A
    /// level below the first band throws.
    /// </summary>
    public int TypeForMonster(int level) => Monsters.Last(band => band.Key <= level).Value;
}
