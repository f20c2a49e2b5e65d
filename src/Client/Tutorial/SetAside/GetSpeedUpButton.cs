namespace tovo.Tutorial;

/// <summary>Holds the speed-up list still and listens to its fourth item. Finishes when a timer handed to it ends.</summary>
public sealed class GetSpeedUpButton : PressAction
{
    private const int Row = 3;

    private UIQueueTimer? timer;
    private bool timerFound;

    public required Func<Node?> speedUpItems { get; init; }
    public required Func<Node?> speedUpScroolView { get; init; }

    public void TimerSetup(UIQueueTimer? t) => (timer, timerFound) = (t, timerFound || t != null);

    protected override void OnEnter() => GameManager.Instance.StartRoutine(IOnEnter());

    protected override void OnUpdate() => CheckIfTimerFinished();

    protected override void OnExit() => timerFound = false;

    protected override void StopListening()
    {
        speedUpScroolView()?.Get<ScrollView>()?.Enabled = true;
        base.StopListening();
    }

    private IEnumerator IOnEnter()
    {
        while (speedUpItems() is not { ChildCount: > Row })
            yield return null;
        speedUpScroolView()?.Get<ScrollView>()?.Enabled = false;
        // Of a row's "use" and "buy and use", one shows.
        Listen(speedUpItems()!.Children[Row].GetAllInChildren<Button>().LastOrDefault());
    }

    private void CheckIfTimerFinished()
    {
        if (!timerFound || timer.IsAlive())
            return;
        Finish();
        StopListening();
        deactivateStateOnPress?.SetActive(false);
    }
}
