namespace tovo.Metrics;

/// <summary>Where features name the player's actions. No service takes these records at present.</summary>
public static class MetricsManagerHandler
{
    public enum AttackResult
    {
        Draw,
        Win,
        Lost,
    }

    public static void Log_ActionCityView(params string[] parameters) { }

    public static void Log_ActionKingdomView(params string[] parameters) { }

    public static void Log_ActionQuests(params string[] parameters) { }

    public static void Log_ActionMyItems(params string[] parameters) { }

    public static void Log_StartBuild(string building, string level) { }

    public static void Log_InstantBuild(string building, string level, int goldAmount) { }

    public static void Log_AttackOffensive(AttackResult result, int soldierVariation, int powerVariation) { }

    public static void Log_AttackDefensive(AttackResult result, int soldierVariation, int powerVariation) { }

    public static void Log_QuestCompleted(string questType, int questId) =>
        LogQuest("Quest Completed", questType, questId);

    public static void Log_CollectQuestCompleted(string questType, int questId) =>
        LogQuest("Quest Collected", questType, questId);

    public static void Log_DismissQuest(string questType, int questId) =>
        LogQuest("Quest Dismissed", questType, questId);

    // These three go straight to the push vendor's analytics, past the queue.
    public static void Log(string message) => FirebaseManager.Analytics.LogEvent(message);

    public static void Log(string message, string paramName, string paramValue) =>
        FirebaseManager.Analytics.LogEvent(message, new Dictionary<string, string> { [paramName] = paramValue });

    public static void LogScreen(string screen) => FirebaseManager.Analytics.SetScreen(screen, "Window");

    private static void LogQuest(string action, string questType, int questId) =>
        Log_ActionQuests("Quest", action, questId.ToString(), questType);
}
