/*
 * Shows one daily task as a list row, with its points on the icon and its progress in the title.
 * Setup must have kept a task before Refresh or CollectQuest runs.
 */
namespace tovo.Quests;

public sealed class DailyTaskItem : QuestListCellView
{
    private DailyTask attachedQuest = null!;

    public override void SetData(BaseQuest quest) => Setup(quest as DailyTask);

    public void Setup(DailyTask? task)
    {
        if (task == null)
            return;
        attachedQuest = task;
        QuestElem.SetupID(task.ID);
        QuestElem.SetupType(QuestElement.QuestElementType.Daily);
        QuestElem.SetupRewards(task.RewardItems, isMainQuest: false);
        QuestElem.SetupQuestIcon(null, task.GetSpriteName() is not "" and var icon ? icon : "quest_icon");
        QuestElem.SetupQuestIconText($"{task.Points}");
        Refresh();
    }

    public void Refresh()
    {
        var (title, needed) = (attachedQuest.GetTitle(), attachedQuest.Requirements.HowMany);
        // Progress 3 of 10 gives "[ 3/10 ]" before a bold title. A task without a count keeps the
        // plain title.
        if (needed > 0)
            title =
                $"[ {Utils.FormatNumberKilo(attachedQuest.Progress)}/{Utils.FormatNumberKilo(needed)} ] <b>{title}</b>";
        QuestElem.SetupQuestTitle(title, attachedQuest.IsCompleted);
        QuestElem.SetupButtons(attachedQuest.IsCompleted, skipVisible: false, guideMeVisible: false);
    }

    public override void CollectQuest()
    {
        GameManager.Instance.CollectDailyTask(attachedQuest, null);
        // The rewards fly before the row is removed, since the reload may refill this cell.
        QuestElem.FlyRewards();
        ParentScreen?.RemoveElement(QuestElem);
    }
}
