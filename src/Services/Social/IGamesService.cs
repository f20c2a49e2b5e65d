namespace Zund.Services;

/// <summary>The platform's sign-in, achievements and leaderboards. Completions run later, on the main thread.</summary>
public interface IGamesService
{
    bool IsSignedIn { get; }

    /// <summary>Empty while nobody is signed in.</summary>
    string UserId { get; }
    string DisplayName { get; }

    /// <summary>The last sign-in's proof of identity for the game server; it may be empty.</summary>
    string ServerAuthCode { get; }
    bool DebugLogEnabled { get; set; }

    /// <summary>Sets the client up to ask for a server auth code, and makes it the active social platform.</summary>
    void Activate(bool forceFreshAuthCode);

    /// <summary>Shows the service's own dialog if it needs one.</summary>
    void SignIn(Action<bool> completed);

    void GetAnotherServerAuthCode(Action<string> completed);

    void SignOut();

    void LoadAchievements(Action<IReadOnlyList<GamesAchievement>>? completed);

    void ReportProgress(string achievementId, double percent);

    void ReportScore(string leaderboardId, long score);

    void ShowAchievements();

    void ShowLeaderboards();

    void GetPlayerStats(Action<GamesPlayerStats> completed);
}
