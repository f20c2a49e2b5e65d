namespace Zund.Services;

/// <summary>A device without a games service: nobody is ever signed in.</summary>
public sealed class NoGamesService : IGamesService
{
    public bool IsSignedIn => false;

    public void UnlockAchievement(string id) { }

    public void ReportScore(string leaderboardId, long score) { }
}
