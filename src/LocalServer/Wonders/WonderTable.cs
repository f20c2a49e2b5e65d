using Zund.LocalServer.City;
using Zund.LocalServer.Monsters;

namespace Zund.LocalServer.Wonders;

public sealed record WonderTable(
    int Throne,
    int HoldMinutes,
    int ProtectionHours,
    int GarrisonRoom,
    Dictionary<int, WonderTable.Kind> Types,
    int TitleHours,
    SortedDictionary<int, OrderedDictionary<BonusType, int>> Titles
)
{
    /// <param name="Rewards">Counts by item id, for each member when his alliance first takes one of the kind.</param>
    public sealed record Kind(
        int Tier,
        int Guards,
        int SealedHours,
        OrderedDictionary<BonusType, int> Bonuses,
        Dictionary<int, int> Rewards,
        string[]? Houses = null
    )
    {
        public TroopSet Troops => MonsterTable.Horde(Tier, Guards);
    }

    public static WonderTable Instance { get; } = Tables.Load<WonderTable>("wonders");
}
