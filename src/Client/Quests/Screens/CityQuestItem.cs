/*
 * Shows one city quest, either as a row of the side quests or as the recommended card above them.
 * Setup keeps the quest and fills the element, and the collect, guide and dismiss actions then
 * work on the kept quest.
 */
namespace tovo.Quests;

public sealed class CityQuestItem : QuestListCellView
{
    private CityQuest attachedQuest = null!;
    private bool isMainQuest;

    private static GameManager Manager => GameManager.Instance;

    /// <summary>
    /// A quest of another class becomes null here, and Setup then leaves the cell as it was.
    /// </summary>
    public override void SetData(BaseQuest quest) => Setup(quest as CityQuest);

    public void Setup(CityQuest? quest)
    {
        if (quest == null)
            return;
        attachedQuest = quest;
        isMainQuest = Manager.recommendedQuest.Value?.ID == quest.ID;
        QuestElem.SetupID(quest.ID);
        QuestElem.SetupType(QuestElement.QuestElementType.City);
        QuestElem.SetupQuestTitle(
            quest.GetShortDescription() is not "" and var text ? $"<b>{text}</b>" : "",
            completed: false
        );
        QuestElem.SetupRewards(quest.RewardItems, isMainQuest);
        // The recommended quest shows an advisor for the player's side: side 1 gives
        // "1advisor_portrait", a name that QuestArt registers.
        if (isMainQuest)
            QuestElem.SetupQuestIcon($"{(int)Game.Instance.User.PlayerSide}advisor_portrait", "_empty");
        else
            QuestElem.SetupQuestIcon("slot_plain", QuestArt.CategoryIcons.GetValueOrDefault(quest.JSONCategory));
        Refresh();
    }

    public void Refresh()
    {
        // A completed quest offers collecting alone, while skipping and guiding need an open
        // quest.
        var isOpen = !attachedQuest.IsCompleted;
        QuestElem.SetupButtons(!isOpen, isOpen && attachedQuest.Skippable, isOpen && attachedQuest.ShowGuideMeButton());
    }

    public override void CollectQuest()
    {
        Manager.CollectCityQuest(attachedQuest.ID);
        // Comes before LeaveList, whose reload may give this cell to another quest.
        QuestElem.FlyRewards();
        LeaveList();
    }

    public override void GuideMe()
    {
        Manager.ScreenManager.HideAll();
        QuestHelper.Instance.GuideQuest(attachedQuest);
    }

    public override void DissmisQuest()
    {
        Manager.DismissCityQuest(attachedQuest);
        LeaveList();
    }

    private void LeaveList()
    {
        // The recommended card is not a row, so there is nothing to take off the list.
        if (!isMainQuest)
            ParentScreen?.RemoveElement(QuestElem);
    }
}
