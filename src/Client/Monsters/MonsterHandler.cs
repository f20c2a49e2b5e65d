namespace tovo.Monsters;

/// <summary>What the configuration says of the monsters of each level.</summary>
public class MonsterHandler(JsonNode? monsters)
{
    private const int EveryLevel = 100;

    public MonstersData monstersData { get; } = MonstersData.Create(monsters);
    public int MaxMonsterLevel => monstersData.data.Keys.Append(0).Max();

    /// <summary>Gates the attack on higher levels. The gate is held open: any report from the server unlocks them all.</summary>
    public int LastKilledMonsterLevel
    {
        get;
        set => field = EveryLevel;
    }

    public MonsterCacheResource.MonsterType GetMonsterType(int level) => monstersData.GetMonsterType(level);

    /// <param name="season">The event to name it for, such as that of an old report; by default the running one.</param>
    public string GetMonsterName(int level, SpecialEventType? season = null) =>
        Localization.Get(GetMonsterType(level) + SuffixOf(season ?? GameManager.Instance.SpecialEventType));

    /// <summary>What the monsters' terms end in during a season.</summary>
    public static string SuffixOf(SpecialEventType season) =>
        season switch
        {
            SpecialEventType.Halloween => "Halloween",
            SpecialEventType.Chinese => "Chinese",
            SpecialEventType.Christmas => "Winter2018",
            _ => "",
        };

    public TroopsData? GetMonsterTroops(int level) => monstersData.data.GetValueOrDefault(level)?.GetTroopsAsRebels();

    /// <summary>The ids of the items that a kill may give.</summary>
    public List<int> GetRewardsForLevel(int level) =>
        [.. monsters.GetValue($"{level}").GetValue("rewards").Elements().Select(id => id.AsInt())];
}
