/*
 * Runs a countdown that reschedules itself each second, and on each tick picks the button, bar
 * colour and state that fit the timer. DisplayTimer stores the timer and schedules UpdateTimer,
 * which calls ShowState while time is left and End once it is gone. With a queue the component is
 * a row: its node's name serves as its key, and the row is destroyed at the end. Without one it is
 * a display, which hides itself instead and can be given another timer.
 */
namespace tovo.UI;

/// <summary>One timer's bar with the one button that suits its state: a row of a queue, or a display on a screen.</summary>
public sealed partial class UIQueueTimer : Component
{
    /// <summary>
    /// The state does not tell the buttons fully apart: the video, recall and details buttons all
    /// count as Default.
    /// </summary>
    public enum TimerState
    {
        FreeSpeedUp,
        Help,
        Default,
    }

    /// <summary>
    /// These keys become names of row nodes. Show never renames a row that has this one, whatever
    /// its state.
    /// </summary>
    internal const string TutorialKey = "0";
    private const string FreeKey = "1";
    private const string HelpKey = "2";
    private const string VideoKey = "3";

    private readonly TimerQueue? _queue;
    private Action? onCompletionCallback;
    private bool shouldShowVideoIndicator;

    private UIQueueTimer(TimerQueue? queue) => _queue = queue;

    /// <summary>Raised once a second while the timer runs.</summary>
    public Signal<QueueTimer> QueueTick { get; } = new();

    public QueueTimer? QueueTimer { get; private set; }
    public TimerState queueTimerState { get; private set; } = TimerState.Default;
    public bool isDisplayOnly => _queue == null;

    public bool canShowVideoAdIndicator => QueueTimer is { IsOnMap: false };

    /// <summary>A display for a screen. When its timer ends it hides, and the window that shows it closes.</summary>
    /// <param name="withButtons">False on the screens that the buttons lead to.</param>
    public static UIQueueTimer Embedded(bool withButtons = true) =>
        new Node("Timer").Add(new UIQueueTimer(null)).Do(display => display._buttons.SetActive(withButtons));

    internal static UIQueueTimer RowOf(TimerQueue queue) => new Node().Add(new UIQueueTimer(queue));

    /// <summary>Shows the timer in place of any other; with none, stops and calls back at once.</summary>
    public void DisplayTimer(QueueTimer? queueTimer, Action? onCompletion = null)
    {
        // The tick of the former timer must go first, or it would run on beside the new one.
        CancelInvoke(UpdateTimer);
        QueueTimer = queueTimer;
        if (queueTimer == null)
        {
            onCompletion?.Invoke();
            return;
        }
        onCompletionCallback = onCompletion;
        SetActive(true);
        timerNameLabel.Text = queueTimer.Description;
        progressBarLabel.Text = queueTimer.TimeLeftText;
        SetIconSprite(queueTimer.Icon);
        loader.SetActive(false);
        // A timer without a usual command still gets the speed-up button from UsualButtonOf, but
        // greyed out.
        speedUpButton.Interactable = queueTimer.UsualCommand != QueueTimer.Command.None;
        // The first tick comes just after this call has returned, so even a timer that is already
        // over reaches End later and not in here.
        Invoke(UpdateTimer, 0.001);
    }

    public void UpdateTimer()
    {
        // A missing timer ends the same way as one with no time left.
        if (QueueTimer is not { TimeLeft: > 0 } timer)
        {
            End();
            return;
        }
        // The method is public, so a call from outside may come while a tick is pending. Without
        // the cancel, two chains of ticks would run from then on.
        CancelInvoke(UpdateTimer);
        Invoke(UpdateTimer, timer.UntilNextSecond);
        ShowState(timer);
        foregroundBar.TweenFill(timer.Progress, 0.2f);
        progressBarLabel.Text = timer.TimeLeftText;
        QueueTick.Fire(timer);
        // This must follow ShowState, which sets the state that is read here.
        videoAd.SetActive(queueTimerState == TimerState.Default && OffersVideo);
    }

    public void SetVideoIndicator(bool isVisible) => shouldShowVideoIndicator = isVisible;

    public void SetIconSprite(string spriteName) => iconSprite.SpriteName = spriteName;

    public void RequestHelp()
    {
        if (QueueTimer != null)
            GameManager.Instance.RequestHelp(QueueTimer);
    }

    public void EnableLoader() => loader.SetActive(true);

    public void OnGatheringRecallPressed() => QueueTimer?.Execute();

    public void OpenRallyDetails() => QueueTimer?.Execute();

    /// <summary>
    /// All three must hold: the indicator was asked for, a video can be shown now, and it would
    /// take some time off. Without a timer the time left counts as 0.
    /// </summary>
    private bool OffersVideo =>
        shouldShowVideoIndicator
        && VideoAdHandler.CanShowVideoAd()
        && VideoAdHandler.ExpectedSpeedUp(QueueTimer?.TimeLeft ?? 0) > 0;

    private void OpenSpeedUps() => UIWindowSpeedup.OpenInAnyMode(QueueTimer);

    /// <summary>
    /// The spinner turns until DisplayTimer is next called, which switches it off.
    /// </summary>
    private void UseFreeSpeedUp()
    {
        GameManager.Instance.UseFreeSpeedUp(QueueTimer);
        EnableLoader();
    }

    /// <summary>
    /// The order is the priority: a timer that can both finish free and ask for help shows the free
    /// button. The video button needs a short time left and a timer off the map; otherwise the
    /// timer's usual button shows.
    /// </summary>
    private void ShowState(QueueTimer timer)
    {
        if (timer.CanFinishFree)
            Show(TimerState.FreeSpeedUp, freeSpeedUpButton, "progress-bar-purple", FreeKey);
        else if (timer.CanAskForHelp)
            Show(TimerState.Help, requestHelpButton, "progress-bar-orange", HelpKey);
        else if (timer.TimeLeft < Game.Instance.VideoAdsMinTimer && canShowVideoAdIndicator && OffersVideo)
            Show(TimerState.Default, freeVideoAdButton, "progress-bar-blue", VideoKey);
        else
        {
            // A row leaving the help or video state takes its time left as its key, and keeps that
            // key on later ticks. With 340 left, "2" becomes "340" and is still "340" a second
            // later, so the queue is not repositioned each second. A row named "1" keeps its name
            // here.
            var key = Node.Name is HelpKey or VideoKey ? $"{timer.TimeLeft}" : Node.Name;
            Show(TimerState.Default, UsualButtonOf(timer), "progress-bar-blue", key);
        }
    }

    private Button UsualButtonOf(QueueTimer timer) =>
        timer.UsualCommand switch
        {
            QueueTimer.Command.ShowDetails => detailsButton,
            QueueTimer.Command.Recall => marchRecallButton,
            _ => speedUpButton,
        };

    private void Show(TimerState state, Node button, string bar, string key)
    {
        queueTimerState = state;
        foregroundBar.SpriteName = bar;
        for (var i = 0; i < _buttons.ChildCount; i++)
            _buttons.Children[i].SetActive(_buttons.Children[i] == button);
        // Repositioning is only for rows whose key really changes; a display has no queue to ask.
        if (_queue == null || Node.Name == key || Node.Name == TutorialKey)
            return;
        Node.Name = key;
        _queue.Reposition();
    }

    private void End()
    {
        CancelInvoke(UpdateTimer);
        (var completed, onCompletionCallback) = (onCompletionCallback, null);
        // The callback may put another timer in this component, so the ended one is held here for
        // OnRowEnded. The callback itself was cleared before it runs, so it cannot be called
        // twice.
        var ended = QueueTimer;
        completed?.Invoke();
        SoundManager.Instance.PlayTaskCompletionSound();
        if (_queue == null)
            CloseDisplay();
        else
        {
            Node.DetachAndDestroy();
            _queue.CheckActiveProgressBars();
        }
        ended?.OnRowEnded();
    }

    // A display goes on counting after its window has closed, and must not close whichever window is open by then.
    private void CloseDisplay()
    {
        // This is read before hiding, because ActiveInHierarchy would be false afterwards.
        var isOnCurrentWindow = Node.ActiveInHierarchy && UIWindow.current is { } window && Node.IsWithin(window);
        SetActive(false);
        if (isOnCurrentWindow)
            UIWindow.GoBack();
    }
}
