namespace tovo.Core;

// What the games service is told, and what it tells the server. All of it is skipped while nobody is signed in.
public partial class GameManager
{
    private const int PowerfulFrom = 1000;

    private static readonly Dictionary<int, string> AchievementsByQuest = new()
    {
        [31] = GooglePlayServicesManager.Achievements.BiggerCastle,
        [47] = GooglePlayServicesManager.Achievements.JoinAlliance,
        [55] = GooglePlayServicesManager.Achievements.TrainYourTroops,
        [120] = GooglePlayServicesManager.Achievements.Researches,
        [147] = GooglePlayServicesManager.Achievements.ResearchNewTroops,
        [509] = GooglePlayServicesManager.Achievements.ImproveScoutingLevel,
        [578] = GooglePlayServicesManager.Achievements.UpgradeCastle,
        [645] = GooglePlayServicesManager.Achievements.RaiseYourArmy,
    };

    private readonly HashSet<string> mUnlockedAchievements = [];
    private readonly JsonObject stats = [];

    /// <summary>Reports an achievement once a run. One earned while signed out is reported at the next occasion.</summary>
    public void UnlockAchievement(string achId)
    {
        if (isSocialAuthenticated && mUnlockedAchievements.Add(achId))
            Games.ReportProgress(achId, 100);
    }

    /// <summary>Unlocks the achievement that a completed city quest stands for, if there is one.</summary>
    public void UnlockQuestAchievement(int questId)
    {
        if (AchievementsByQuest.TryGetValue(questId, out var achievement))
            UnlockAchievement(achievement);
    }

    public void PostToLeaderboard(string leaderboardHash, uint score)
    {
        if (isSocialAuthenticated)
            Games.ReportScore(leaderboardHash, score);
    }

    public void ShowAchievementsUI()
    {
        if (isSocialAuthenticated)
            Games.ShowAchievements();
    }

    public void ShowLeaderboardUI()
    {
        if (isSocialAuthenticated)
            Games.ShowLeaderboards();
    }

    /// <summary>Catches up with what the player achieved before the link.</summary>
    public void CheckCompletedAchievments() => StartRoutine(ICheckCompletedAchievments());

    private void PostCounters()
    {
        PostToLeaderboard(GooglePlayServicesManager.Leaderboards.TotalTroopsKilled, Game.Instance.TotalTroopsKilled);
        PostToLeaderboard(
            GooglePlayServicesManager.Leaderboards.TotalMonstersKilled,
            Game.Instance.TotalMonstersKilled
        );
    }

    private void GetGooglePlayerStats()
    {
        stats["googlePlayId"] = Games.UserId;
        Games.GetPlayerStats(found =>
        {
            if (found.Status > 0)
                return;
            Put("averageSessionLength", found.AverageSessionLength);
            Put("churnProbability", found.ChurnProbability);
            Put("daysSinceLastPlayed", found.DaysSinceLastPlayed);
            Put("numberOfPurchases", found.NumberOfPurchases);
            Put("numberOfSessions", found.NumberOfSessions);
            Put("sessionPercentile", found.SessionPercentile);
            Put("spendPercentile", found.SpendPercentile);
            Put("spendProbability", found.HighSpenderProbability == null ? null : found.SpendProbability);
            ScheduleTask(() => StartRoutine(m_RequestManager.SendGooglePlayerStats(stats, new Response())));
        });

        void Put(string key, JsonNode? value)
        {
            if (value != null)
                stats[key] = value;
        }
    }

    private IEnumerator ICheckCompletedAchievments()
    {
        do yield return null;
        while (!IsLoggedIn);
        yield return Server.Ask(
            this,
            m_RequestManager.GetCompletedQuests,
            accepted: reply =>
            {
                foreach (var quest in reply.GetValue("quests").Children())
                    UnlockQuestAchievement(quest.Int("id"));
            },
            refused: Server.Silently
        );
        if (!IsLoggedIn)
            yield break;
        PostCounters();
        if (Game.Instance.User.Power >= PowerfulFrom)
            UnlockAchievement(GooglePlayServicesManager.Achievements.IncreaseYourPower);
        if (Game.Instance.BestLeader?.Level >= ExperiencedHeroLevel)
            UnlockAchievement(GooglePlayServicesManager.Achievements.ExperiencedHero);
    }
}
