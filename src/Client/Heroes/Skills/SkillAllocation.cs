namespace tovo.Heroes;

/// <summary>A leader's skill points twice over: as the server last sent them, and as the skill tree edits them.</summary>
public class SkillAllocation
{
    public int AvailableSkillPoints { get; set; }
    public int AvailableServerSkillPoints { get; private set; }
    public Dictionary<int, int> SkillsCurrentLevel { get; private set; } = [];
    public Dictionary<int, int> SkillsServerLevel { get; private set; } = [];

    /// <summary>The last message had no skills, so the levels still hold what was not sent.</summary>
    public bool KeptLocalLevels { get; set; }

    public void SetServerPoints(int points) => AvailableSkillPoints = AvailableServerSkillPoints = points;

    public void SetServerLevels(IReadOnlyDictionary<int, int> levels)
    {
        SkillsCurrentLevel = new(levels);
        SkillsServerLevel = new(levels);
    }
}
