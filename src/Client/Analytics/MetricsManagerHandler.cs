/*
 * Gives game features one named call for each kind of player action. The Log_ methods with empty
 * bodies drop their arguments, and the quest methods end in one of them by way of LogQuest.
 * LogScreen does send: it goes straight to FirebaseManager.Analytics.
 */
namespace tovo.Metrics;

/// <summary>Where features name the player's actions. No service takes these records at present.</summary>
public static partial class MetricsManagerHandler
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

    public static void Log_InstantBuild(string building, string level, int goldAmount) { }

    public static void Log_AttackOffensive(AttackResult result, int soldierVariation, int powerVariation) { }

    public static void Log_AttackDefensive(AttackResult result, int soldierVariation, int powerVariation) { }

    public static void Log_QuestCompleted(string questType, int questId) =>
        LogQuest("Quest Completed", questType, questId);

    public static void Log_CollectQuestCompleted(string questType, int questId) =>
        LogQuest("Quest Collected", questType, questId);

    public static void Log_DismissQuest(string questType, int questId) =>
        LogQuest("Quest Dismissed", questType, questId);

    /// <summary>
    /// Checks nothing itself. MetricsClient_Firebase calls it from a queued task, after seeing that
    /// the service is available.
    /// </summary>
    public static void LogScreen(string screen) => FirebaseManager.Analytics.SetScreen(screen, "Window");

    /// <summary>
    /// Fixes the order of the fields: quest 7 completed gives "Quest", "Quest Completed", "7" and
    /// then the quest type.
    /// </summary>
    private static void LogQuest(string action, string questType, int questId) =>
        Log_ActionQuests("Quest", action, questId.ToString(), questType);
}
