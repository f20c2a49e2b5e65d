/*
 * Shows one timed quest as a row and sends its start and collect requests through the
 * TimedQuestKind of its type. SetQuest can give the same row another quest later, so both answers
 * carry the quest they were asked for. A quest that has started is marked here and the window
 * updated; a collected one is handed to the window, which takes it off its list.
 */
namespace tovo.Quests;

/// <summary>One timed quest: to be started, running, or to be collected.</summary>
public sealed partial class UITimeBasedQuestItem(UITimeBasedQuests window) : View
{
    private TimeBasedQuest quest = null!;
    private TimeBasedQuestType questType;

    private TimedQuestKind Kind => TimedQuestKind.Of(questType);

    public void SetQuest(TimeBasedQuest shown, TimeBasedQuestType type)
    {
        (quest, questType) = (shown, type);
        titleLabel.Text = quest.GetTitle();
        timerLabel.Text = Utils.FormatTime(quest.TimeNeeded);
        _rewards.Show(quest);
        ShowRarity(PictureRarity);

        var isStarted = quest.QuestStatus == QuestStatus.Started;
        var canCollect = quest.QuestStatus == QuestStatus.Completed || IsAutoCompleteQuest(type);
        collectButton.SetActive(canCollect);
        // At most one button shows: a started quest has neither, a completed one has Collect, and
        // an available one has Start unless its kind completes by itself.
        startButton.SetActive(!canCollect && !isStarted);
        startButton.Interactable = !Kind.IsInProgress;
        // Called for every quest, with null unless it is started and has time left, because the
        // row may have shown another quest's timer before.
        progressTimer.DisplayTimer(
            isStarted && Kind.Timer is { TimeLeft: > 0 } timer ? timer : null,
            handleTimerFinished
        );
    }

    /// <summary>
    /// The status comes from the row's quest and only the kind from the argument, so SetQuest must
    /// have run first.
    /// </summary>
    public bool IsAutoCompleteQuest(TimeBasedQuestType type) =>
        quest.QuestStatus == QuestStatus.Available && TimedQuestKind.Of(type).IsAutoCompleted;

    // The row may show another quest by the time of the answer.
    public void StartQuest()
    {
        var started = quest;
        Kind.Start(started, ok => OnQuestStartResponse(ok, started));
    }

    public void CollectQuest() => Kind.Collect(quest, OnQuestCollectResponse);

    private ItemRarity PictureRarity =>
        quest.QuestRarity switch
        {
            TimeBasedQuest.Category.Basic or TimeBasedQuest.Category.Common => ItemRarity.Common,
            TimeBasedQuest.Category.Uncommon or TimeBasedQuest.Category.Rare => ItemRarity.Rare,
            TimeBasedQuest.Category.Epic => ItemRarity.Epic,
            TimeBasedQuest.Category.Legendary => ItemRarity.Legendary,
            _ => ItemRarity.None,
        };

    private void OnQuestStartResponse(bool ok, TimeBasedQuest started)
    {
        if (!ok)
            return;
        // Marked before the updates, so that whatever they redraw already reads Started.
        started.QuestStatus = QuestStatus.Started;
        window.UpdateQuests();
        GameManager.Instance.UpdateAllAvailableQuests();
    }

    private void OnQuestCollectResponse(bool ok, TimeBasedQuest collected)
    {
        // The rewards fly only if the row still shows the collected quest. This comes before the
        // window's answer, which removes the quest and updates the rows.
        if (ok && collected == quest)
            _rewards.FlyRewards();
        window.QuestCollectResponse(ok, collected);
    }

    private void handleTimerFinished() => progressTimer.SetActive(false);
}
