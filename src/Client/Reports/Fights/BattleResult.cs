namespace tovo.Reports;

/// <summary>A battle's outcome for the player.</summary>
public enum BattleResult
{
    Win,
    Lose,
    Draw,
}
