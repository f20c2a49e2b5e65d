/*
 * Names the states of a timed quest, with None for unrecognised status text.
 */
namespace tovo.Quests;

public enum QuestStatus
{
    None,
    Available,
    Started,
    Completed,
}
