namespace tovo.Heroes;

/// <summary>A lord, of the main game or of battle royale. Every server message about it makes a new record.</summary>
public sealed class Hero : Leader
{
    public enum HeroStatus
    {
        Resting,
        InMarch,
        Captured,
    }

    public Hero()
        : this(null) { }

    public Hero(JsonNode? json)
        : this(json, json.GetValue("skills").ToIntMap()) { }

    public Hero(JsonNode? json, IReadOnlyDictionary<int, int> currentLevelsForSkills)
    {
        Level = json.Int("level");
        CurrentLevelXP = json.ULong("xp");
        Allocation.SetServerPoints(json.Int("sp"));
        Allocation.SetServerLevels(currentLevelsForSkills);
        Allocation.KeptLocalLevels = !json.Has("skills");
        Status = ParseStatus(json.Text("status", "resting"));
    }

    public override int Level { get; }
    public override ulong CurrentLevelXP { get; }
    public HeroStatus Status { get; }

    protected override SkillAllocation Allocation { get; } = new();
    protected override LeaderTables Tables => Game.Instance.HeroHandler;

    /// <summary>The lord that a push describes. A push without skills keeps the present ones.</summary>
    public Hero Refreshed(JsonNode? json) => json.Has("skills") ? new(json) : new(json, SkillsCurrentLevel);

    internal static HeroStatus ParseStatus(string status) =>
        status switch
        {
            "resting" => HeroStatus.Resting,
            "captured" => HeroStatus.Captured,
            _ => HeroStatus.InMarch,
        };
}
