/*
 * Keeps one section of the quests window in step with the quests of its TimedQuestKind. While it
 * is enabled, changes of the kind lead to UpdateQuests, which sets the list's count, and rows then
 * fetch their quest by index through OnItemRefresh. Collecting one quest or all of them ends in
 * QuestCollectResponse, which takes the quest off the list and updates again.
 */
namespace tovo.Quests;

/// <summary>The section of the quests window for one kind of timed quest.</summary>
public sealed partial class UITimeBasedQuests(TimeBasedQuestType screenType) : View
{
    private static GameManager Manager => GameManager.Instance;
    private static bool MayCollectAll => Game.Instance.ActiveVipLevel is { CompleteAllQuests: true };
    private TimedQuestKind Kind => TimedQuestKind.Of(screenType);
    private Item? RefreshItem => Game.Instance.Items.GetRefreshQuestsStoreItem(Kind.RefreshItem);

    public int questsCount() => Kind.Quests.Count;

    public void UpdateQuests()
    {
        listWrapper.Count = questsCount();
        noQuestsLeftContainer.SetActive(questsCount() == 0);
        _refresh.SetActive(RefreshItem is { IsOfUse: true });
        collectAll.Interactable = questsCount() > 0;
        collectAll.SetActive(Kind.IsAutoCompleted);
        // Locked is set apart from Interactable, so that a press without the VIP right can still
        // reach OnCollectAllPressed and be answered there.
        collectAll.ShowLocked(!MayCollectAll);
    }

    public void OnRefreshQuestPressed() => Manager.uiScripts.uiShowItems.ShowRefreshQuestsItems(0, RefreshItem);

    public void OnCollectAllPressed()
    {
        if (questsCount() == 0 || Game.Instance.VipState.Value is not { } vip)
            return;
        // The right is looked up by level, whether VIP is active or not. A level without it gets
        // the explanation, an active level with it collects, and a lapsed one is offered
        // activation.
        if (Game.VIPLevels.GetValueOrDefault(vip.Level) is not { CompleteAllQuests: true })
            ExplainCollectAll();
        else if (vip.IsActive)
            CollectAll();
        else
            Manager.LaunchActivateVIPWindow();
    }

    public void QuestCollectResponse(bool ok, TimeBasedQuest quest)
    {
        if (!ok)
            return;
        // Matches by id and not by object, so the entry goes even if the list holds another
        // instance of the quest.
        Kind.Quests.RemoveAll(listed => listed.Id == quest.Id);
        UpdateQuests();
    }

    public void UpdateTimer() => refreshInLabel.Text = TimedQuestKind.RefreshText(Kind.SecondsUntilRefresh);

    protected override void OnEnabled()
    {
        WhileEnabled(Kind.Changed.Subscribe(UpdateQuests));
        KeepUpToDate(UpdateQuests); // what can be done with them depends on VIP
        scrollView.ScrollToStart();
        Repeat(UpdateTimer, 0.001, 1);
    }

    /// <summary>
    /// Ends the repetition begun in OnEnabled, which starts one each time the section is enabled.
    /// </summary>
    protected override void OnDisabled() => CancelInvoke(UpdateTimer);

    private static void ExplainCollectAll()
    {
        // The lowest level with the right: if 8 and 10 have it, 8 is named. DefaultIfEmpty
        // supplies a default key when no level has it, since Min throws on an empty sequence of
        // plain values.
        var level = Game
            .VIPLevels.Where(level => level.Value.CompleteAllQuests)
            .Select(level => level.Key)
            .DefaultIfEmpty()
            .Min();
        var description = Localization.Get("CollectAllQuestsButtonDescription", ("LEVEL", level));
        UIGeneralModal.Inform(Localization.Get("VipDialogTitle"), description);
    }

    // The server would refuse the one that is running.
    private void CollectAll()
    {
        if (Kind.Quests.FindAll(quest => quest.QuestStatus != QuestStatus.Started) is { Count: > 0 } ready)
            Kind.CollectAll(ready, QuestCollectResponse);
    }

    // Rows can come into sight between a change of the list and the news of it.
    private void OnItemRefresh(UITimeBasedQuestItem row, int index)
    {
        if (index < questsCount())
            row.SetQuest(Kind.Quests[index], screenType);
    }
}
