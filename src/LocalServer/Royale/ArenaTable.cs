namespace Zund.LocalServer.Royale;

/// <param name="Zones">The side of the safe zone in each stage.</param>
/// <param name="DefaultEquipment">Piece ids, from slot 1.</param>
public sealed record ArenaTable(
    int Players,
    int CastleLevel,
    int BlockQueueSeconds,
    int Troops,
    int MarchCapacity,
    int Marches,
    int GatherMarchSpeed,
    int[] Zones,
    int StageSeconds,
    Dictionary<int, int> StartingItems,
    ArenaTable.LootRules Loot,
    ArenaTable.RivalRules Rivals,
    OrderedDictionary<int, int> DefaultSkills,
    int[] DefaultEquipment
)
{
    public const int TroopTier = 5;
    public const int Teleport = 901;

    public sealed record LootRules(int AtStart, int EachStage, int Rate, int[] Items);

    public sealed record RivalRules(Dictionary<BonusType, float> Bonuses, int FleeSeconds, int PeaceSeconds);

    public static ArenaTable Instance { get; } = Tables.Load<ArenaTable>("arena");

    /// <summary>Of a whole match, in seconds.</summary>
    public int Duration => Zones.Length * StageSeconds;
}
