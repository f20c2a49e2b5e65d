namespace Zund.LocalServer.Heroes;

/// <summary>The lord of the battle royale, who has the same level for everyone.</summary>
public sealed class ArenaLord
{
    /// <summary>Points spent, by skill id.</summary>
    public Dictionary<int, int> Skills { get; init; } = [];
    public string Status { get; set; } = "resting";
    public int PresetSlots { get; set; } = HeroTable.Instance.Arena.FreePresets;

    public int FreeSkillPoints => HeroTable.Instance.ArenaSkillPoints - Skills.Values.Sum();
}
