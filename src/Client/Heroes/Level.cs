namespace tovo.Heroes;

/// <summary>What a leader receives on reaching a level: skill points and power.</summary>
public readonly record struct LevelReward(int sp, uint power);

/// <summary>One row of a leader's level table. A leader one level lower fills <c>requiredXp</c> to reach it.</summary>
public readonly record struct Level(ulong requiredXp, LevelReward levelReward, int totalSkillPoints, uint totalPower)
{
    public static Level Read(JsonNode? json)
    {
        var rewards = json.GetValue("rewards");
        return new(
            json.ULong("requiredXp"),
            new LevelReward(rewards.Int("sp"), rewards.UInt("power")),
            json.Int("totalSkillPoints"),
            json.UInt("totalPower")
        );
    }
}
