namespace tovo.Quests;

/// <summary>Leads the player to the place where a requirement can be met.</summary>
public sealed class QuestHelper : Component
{
    public static QuestHelper Instance { get; private set; } = null!;

    public QuestGuide? QuestGuide { get; set; }

    protected override void OnAttached() => Instance = this;
}
