namespace tovo.Alliances;

/// <summary>The alliance's progress in one research.</summary>
public sealed class AllianceResearchPlayer
{
    /// <summary>The number of levels completed, which is also the index of the one being worked on.</summary>
    public int CurrentLevel { get; private set; }
    public int CurrentResearchPoints { get; private set; }
    public bool ResearchInProgress { get; private set; }
    public bool ResearchAtMaxLevel { get; private set; }
    public int CurrentLevelBonus { get; private set; }

    public void UpdateResearchLevel(int level) => CurrentLevel = level;

    public void UpdateResearchPoints(int points) => CurrentResearchPoints = points;

    public void UpdateResearchMaxLevel(bool isMaxLevel) => ResearchAtMaxLevel = isMaxLevel;

    public void SetIsInProgress(bool inProgress) => ResearchInProgress = inProgress;

    public void SetCurrentLevelBonus(int totalBonus, int nextBonus) =>
        CurrentLevelBonus = nextBonus == -1 ? totalBonus : totalBonus - nextBonus;
}
