namespace tovo.Quests;

/// <summary>A row of the quests screen. It may be given another quest at any time.</summary>
public abstract class QuestListCellView : Component
{
    public QuestElement QuestElem { get; private set; } = null!;

    protected MainQuestsWindowScreen? ParentScreen => Node.GetInParents<MainQuestsWindowScreen>();

    public abstract void SetData(BaseQuest quest);

    public abstract void CollectQuest();

    public virtual void GuideMe() { }

    public virtual void DissmisQuest() { }

    protected override void OnAttached()
    {
        QuestElem = Node.Add<QuestElement>();
        QuestElem.collectButton.Clicked.Set(CollectQuest);
        QuestElem.guideMeButton.Clicked.Set(GuideMe);
        QuestElem.skipButton.Clicked.Set(DissmisQuest);
    }
}
