/*
 * Each value is an index into TimedQuestKind.All, so the order matters.
 */
namespace tovo.Quests;

public enum TimeBasedQuestType
{
    Daily,
    Alliance,
    VIP,
}
