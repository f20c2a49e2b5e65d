namespace Zund.Services;

/// <summary>The platform's achievements and leaderboards.</summary>
public interface IGamesService
{
    bool IsSignedIn { get; }

    void UnlockAchievement(string id);

    void ReportScore(string leaderboardId, long score);
}
