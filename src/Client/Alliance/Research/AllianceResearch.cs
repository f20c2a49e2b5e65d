namespace tovo.Alliances;

/// <summary>One alliance research: its definition and the alliance's progress in it.</summary>
public sealed class AllianceResearch
{
    public enum DonationType
    {
        Resources,
        Currency,
    }

    public AllianceResearch(JsonNode? levels, string id)
    {
        Config = new AllianceResearchConfig(levels, id);
        if (Config.Levels is [var first, ..])
            Player.SetCurrentLevelBonus(first.TotalBonus, first.Bonus);
    }

    public AllianceResearchConfig Config { get; }
    public AllianceResearchPlayer Player { get; set; } = new();

    /// <summary>The level that a donation or a start is for, counted from 1.</summary>
    public int TargetLevel => Math.Min(Player.CurrentLevel + 1, Config.MaxLevel);

    public string GetLevelProgress() =>
        $"{Utils.FormatNumber(Player.CurrentLevel)}/{Utils.FormatNumber(Config.MaxLevel)}";

    public string GetTitleAtLevel(int level) => Utils.AtLevel(GetResearchTitle(), level);

    public string GetResearchTitle() => Translate("Title");

    public string GetResearchDescription() => Translate("Description");

    /// <summary>The level being worked on. A completed research has none.</summary>
    public AllianceResearchLevel GetAllianceResearchTypeLevels() => Config.Levels[Player.CurrentLevel];

    public ResearchState GetState()
    {
        if (IsLocked())
            return ResearchState.Locked;
        if (Player.ResearchInProgress)
            return ResearchState.InProgress;
        return Player.ResearchAtMaxLevel ? ResearchState.MaxLevel : ResearchState.Active;
    }

    public bool IsLocked() =>
        !Player.ResearchAtMaxLevel
        && GetAllianceResearchTypeLevels().PrerequisitesRequirements.Any(needed => LevelOf(needed.Key) < needed.Value);

    /// <summary>Takes the server's word on the level being worked on, counted from 1, and the points gathered for it.</summary>
    public void SetProgress(int workingLevel, int? points)
    {
        Player.UpdateResearchLevel(Math.Max(0, workingLevel - 1));
        if (Player.CurrentLevel >= Config.MaxLevel)
        {
            Player.UpdateResearchMaxLevel(true);
            Player.SetCurrentLevelBonus(Config.Levels.LastOrDefault()?.TotalBonus ?? 0, 0);
            return;
        }
        var level = GetAllianceResearchTypeLevels();
        Player.SetCurrentLevelBonus(level.TotalBonus, level.Bonus);
        Player.UpdateResearchPoints(points ?? Player.CurrentResearchPoints);
    }

    private static int LevelOf(int researchId) =>
        Game.Instance.AllianceResearchDefinitions.GetValueOrDefault(researchId)?.Player.CurrentLevel ?? 0;

    private string Translate(string suffix) =>
        Localization.GetOrEmpty(
            $"AllianceResearch{Bonuses.GetAllianceResearchTypeTranslationString(Config.Type)}{suffix}"
        );
}
