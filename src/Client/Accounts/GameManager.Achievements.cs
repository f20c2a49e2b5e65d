namespace tovo.Core;

public partial class GameManager
{
    private readonly HashSet<string> mUnlockedAchievements = [];

    public bool isSocialAuthenticated => PhoneServices.Current.Games.IsSignedIn;

    /// <summary>Reports an achievement once a run. One earned while signed out is reported at the next occasion.</summary>
    public void UnlockAchievement(string achId)
    {
        if (isSocialAuthenticated && mUnlockedAchievements.Add(achId))
            PhoneServices.Current.Games.UnlockAchievement(achId);
    }

    public void PostToLeaderboard(string leaderboardHash, uint score)
    {
        if (isSocialAuthenticated)
            PhoneServices.Current.Games.ReportScore(leaderboardHash, score);
    }
}
