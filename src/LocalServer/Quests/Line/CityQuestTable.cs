/*
 * Holds the loaded numbers from which the ladders make their rungs, CityQuests works out rewards
 * and MainLine orders the recommended quests. It is loaded once, into Instance.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Quests;

public sealed record CityQuestTable(
    Curve Resources,
    Curve Xp,
    Curve Power,
    double LineFactor,
    Curve CastleGold,
    Dictionary<int, Dictionary<int, int>> CastleItems,
    Dictionary<BuildingType, Dictionary<int, int?>> BuildingIds,
    Dictionary<ResearchType, Dictionary<int, int?>> ResearchIds,
    ResearchType[] LineResearches,
    CityQuestTable.Producers LineProducers,
    Dictionary<int, Dictionary<BuildingType, int>> LineBuildings,
    CityQuestTable.FeatRow[] Feats
)
{
    /// <summary>
    /// With From 6 and Lag 2, the main line asks for producing buildings of level 4 in the chapter
    /// of castle level 6, and for none before that chapter.
    /// </summary>
    public sealed record Producers(int From, int Lag);

    /// <param name="Amounts">By the castle level from which each is offered.</param>
    public sealed record FeatRow(int Id, string Type, SortedDictionary<int, long> Amounts, bool Skippable, int Level)
    {
        public string What { get; init; } = "";

        /// <summary>The castle levels whose rungs belong to the main line.</summary>
        public int[] Line { get; init; } = [];
        /// <summary>
        /// Ids by castle level that override the derived ones. Without them a single rung takes the
        /// row's Id, while row 500 with amounts at levels 3 and 8 gives 503 and 508.
        /// </summary>
        public Dictionary<int, int> Ids { get; init; } = [];
        public Reward Prize { get; init; } = new();
    }

    public static CityQuestTable Instance { get; } = Tables.Load<CityQuestTable>("city-quests");

    public Reward CastlePrize(int level) =>
        new() { Gold = (int)CastleGold.RoundAt(level), Items = CastleItems.GetValueOrDefault(level) ?? [] };
}
