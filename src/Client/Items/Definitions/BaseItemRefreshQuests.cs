/*
 * Adds the type of quests to refresh to the shared record.
 */
namespace tovo;

public sealed class BaseItemRefreshQuests : BaseItem
{
    public ItemRefreshQuests.Type QuestType { get; set; }
}
