/*
 * Follows one timer row, either already in the container on entering or added to the queue later,
 * and ends in one of two ways. OnUpdate finishes when the row is gone, while a press of its free
 * button sends timerButtonPressed instead.
 */
namespace tovo.Tutorial;

/// <summary>Finishes when the flow's timer row goes, unless its free button is pressed first.</summary>
public sealed class OnboardingCheckQueueFinished : StateAction
{
    public enum QueueType
    {
        SpeedUp,
        VideoAdd,
    }

    private UIQueueTimer? timer;
    /// <summary>
    /// Tells a row that has gone from one that never came, since timer is not alive in either case.
    /// </summary>
    private bool timerFound;

    public QueueType type { get; init; }
    public Func<Node?>? progressBarContainer { get; init; }
    public Node? StepToDeactivate { get; init; }
    public string? timerButtonPressed { get; init; }

    /// <summary>Hands the row to the <see cref="GetSpeedUpButton"/> that is first in <see cref="sendTimerState"/>.</summary>
    public bool sendTimer { get; init; }
    public string sendTimerState { get; init; } = "";

    protected override void OnEnter()
    {
        TimerSetup(Resolve(progressBarContainer)?.Find(UIQueueTimer.TutorialKey)?.Get<UIQueueTimer>());
        UIQueue.OnChildAdd = TimerSetup;
    }

    protected override void OnUpdate()
    {
        if (!timerFound || timer.IsAlive())
            return;
        Finish();
        StepToDeactivate?.SetActive(false);
    }

    private void TimerSetup(UIQueueTimer? row)
    {
        (timer, timerFound) = (row, row != null);
        (type == QueueType.SpeedUp ? row?.freeSpeedUpButton : row?.freeVideoAdButton)?.Clicked.Add(FreeButtonPressed);
    }

    private void FreeButtonPressed()
    {
        if (!timerFound)
            return;
        // Cleared first, so that the row's going after the press does not also finish the action,
        // and a second press does nothing.
        timerFound = false;
        StepToDeactivate?.SetActive(false);
        // The named state's first action must be a GetSpeedUpButton, or the cast throws.
        if (sendTimer)
            ((GetSpeedUpButton)Machine.GetState(sendTimerState).Actions[0]).TimerSetup(timer);
        Send(timerButtonPressed);
    }
}
