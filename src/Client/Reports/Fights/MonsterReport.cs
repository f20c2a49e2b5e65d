namespace tovo.Reports;

/// <summary>A march against a roaming monster.</summary>
public sealed class MonsterReport(JsonNode? report) : Report(report)
{
    public bool IsFirstKill => Details.Bool("isFirstKill");
    public Vector2 Location => Details.GetValue("location").AsGridPosition();
    public JsonArray? LootItems => Details.GetValue("loot").GetValue("items") as JsonArray;
    public int Xp => Details.GetValue("loot").Int("xp");
    public int MonsterLevel => Details.GetValue("monster").Int("level");
    public int PowerLost => Details.Int("powerLost");
    public bool HasWon => Details.Text("result") == "victory";
    public int TroopsSent => Details.Int("troopSent");

    /// <summary>The slightly wounded included.</summary>
    public int TroopsLost => Details.Int("troopsLost");

    /// <summary>For whom the hospital had no bed.</summary>
    public int TroopsKilled => Details.Int("troopsKilled");
    public int TroopsSlightlyWounded => Details.Int("troopsSlightlyWounded");
    public int TroopsRemaining => Details.Int("troopsRemaining");
    public SpecialEventType SpecialEventType => Details.Season();

    /// <summary>As it was called in the season of the fight.</summary>
    public string MonsterName => Game.Instance.Monsters.GetMonsterName(MonsterLevel, SpecialEventType);
}
