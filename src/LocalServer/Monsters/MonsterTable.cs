using Zund.LocalServer.City;

namespace Zund.LocalServer.Monsters;

public sealed record MonsterTable(
    int Stamina,
    int SearchMaxLevel,
    int SummonedMinutes,
    Curve Size,
    Curve Xp,
    MonsterTable.Band[] Bands,
    int FortStamina,
    Dictionary<int, MonsterTable.Fort> Forts
)
{
    /// <summary>The monsters from one level up to the next band's.</summary>
    /// <param name="Drops">Chances by item id.</param>
    public sealed record Band(int From, int Type, int Tier, int[] Spoils, OrderedDictionary<int, double> Drops);

    /// <param name="AllianceGift">The level of the gift that a win earns the alliance.</param>
    /// <param name="Rewards">Counts by item id.</param>
    public sealed record Fort(int Tier, int Size, int Xp, int AllianceGift, Dictionary<int, int> Rewards);

    public static MonsterTable Instance { get; } = Tables.Load<MonsterTable>("monsters");

    public static int MaxLevel => LandTable.Instance.Kinds[SiteKind.Monster].MaxLevel;

    /// <summary>A third of each kind but siege engines, so that no army counters it.</summary>
    public static TroopSet Horde(int tier, long size)
    {
        TroopSet troops = [];
        troops.Add(TroopTable.Of(tier, TroopType.Infantry), size - 2 * (size / 3));
        troops.Add(TroopTable.Of(tier, TroopType.Ranged), size / 3);
        troops.Add(TroopTable.Of(tier, TroopType.Cavalry), size / 3);
        return troops;
    }

    public Band BandOf(int level) => Bands.Last(band => band.From <= level);

    public TroopSet TroopsOf(int level) => Horde(BandOf(level).Tier, Size.At(level));

    public TroopSet GuardsOf(int fortLevel) => Horde(Forts[fortLevel].Tier, Forts[fortLevel].Size);
}
