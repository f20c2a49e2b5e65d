/*
 * Gives each kind of timed quest its own timer class; they differ only in the type string they
 * report and in the term from which the description is looked up, once, at construction.
 */
namespace tovo.Quests;

/// <summary>The timer of the one running quest of a kind.</summary>
public abstract class QuestTimer : QueueTimer
{
    private readonly string kind;

    protected QuestTimer(JsonNode? node, string kind, string term)
        : base(node)
    {
        this.kind = kind;
        Description = Localization.Get(term);
    }

    public override string Icon => "quest_icon";

    public override string GetStringType() => kind;
}

public class DailyQuestTimer(JsonNode? node) : QuestTimer(node, "dailyQuest", "DailyQuest");

public class AllianceQuestTimer(JsonNode? node) : QuestTimer(node, "allianceQuest", "AllianceQuest");

public class VipQuestTimer(JsonNode? node) : QuestTimer(node, "vipQuest", "VipQuest");
