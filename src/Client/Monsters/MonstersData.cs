/*
 * Turns the configuration's JSON into a table of monsters by level. Create reads the members once,
 * and MonsterHandler then answers its questions about type and troops from the table. The rebel
 * form of a monster's troops is made at the first request and kept.
 */
using static tovo.Monsters.MonsterCacheResource;

namespace tovo.Monsters;

/// <summary>The monster of each level.</summary>
public class MonstersData
{
    public class Monster(int level, JsonNode json)
    {
        private const uint RebelTroopType = 10;
        private TroopsData? troopsConvertedToRebel;

        public int level { get; } = level;
        public MonsterType type { get; } = (MonsterType)json.Int("type");
        public TroopsData troopsData { get; } = TroopsData.Create(json.GetValue("troops"));

        /// <summary>The troops as players see them: of each tier, one group of rebels.</summary>
        public TroopsData GetTroopsAsRebels()
        {
            // Callers share this one instance, so what they add stays in it, such as the single
            // rebel that GetGroupComposition puts into an empty one.
            if (troopsConvertedToRebel != null)
                return troopsConvertedToRebel;
            troopsConvertedToRebel = new();
            foreach (var tier in troopsData.troopsPerTier)
                troopsConvertedToRebel.AddTroop(tier.id, RebelTroopType, tier.count);
            return troopsConvertedToRebel;
        }
    }

    public Dictionary<int, Monster> data { get; } = [];

    public static MonstersData Create(JsonNode? node)
    {
        var monsters = new MonstersData();
        foreach (var (key, json) in node.Members())
        {
            // A key that is no number lands on level 0, and of two keys with the same level the
            // later wins.
            var level = int.TryParse(key, out var number) ? number : 0;
            monsters.data[level] = new(level, json);
        }
        return monsters;
    }

    /// <summary>
    /// A level that the table lacks counts as a Dragon.
    /// </summary>
    public MonsterType GetMonsterType(int level) => data.GetValueOrDefault(level)?.type ?? MonsterType.Dragon;
}
