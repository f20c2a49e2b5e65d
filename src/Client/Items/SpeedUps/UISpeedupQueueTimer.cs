/*
 * DisplayTimer shows a timer and starts a loop: UpdateTimer redraws and schedules Tick for the
 * next second, and Tick calls UpdateTimer and then notifies TimerTick. UpdateTimer can also be
 * called from outside, when an item has just shortened the timer. DisplayTimer(null) ends the
 * loop; when the time runs out, UpdateTimer does so itself and hides the screens.
 */
namespace tovo.UI;

/// <summary>The timer that is being sped up: its bar glides, and sparkles when it jumps.</summary>
public sealed class UISpeedupQueueTimer : View
{
    private const float JumpSeconds = 5;

    private ProgressBar _queueTimerProgressBar = null!;
    private Image _queueTimerIcon = null!;
    private Label _queueTimerDescriptionLabel = null!;
    private Node _speedUpFx = null!;
    private QueueTimer? _queueTimer;
    private Tween? _glide;

    /// <summary>Notified once a second while a timer shows.</summary>
    public ReactiveProperty<bool> TimerTick { get; } = new();

    public void DisplayTimer(QueueTimer? timer)
    {
        _queueTimer = timer;
        // A glide left running would go on writing to the bar after it has passed to another
        // timer.
        _glide?.Kill(complete: true);
        CancelInvoke(Tick);
        if (timer == null)
            return;
        _queueTimerDescriptionLabel.Text = timer.Description;
        _queueTimerIcon.SpriteName = timer.WorkIcon;
        // Set at once, so that UpdateTimer finds no jump and a newly shown timer does not sparkle.
        _queueTimerProgressBar.Value = timer.Progress;
        UpdateTimer();
    }

    public void UpdateTimer()
    {
        if (_queueTimer is not { } timer)
            return;
        // Drops the pending tick, so that a call from outside does not leave two loops running.
        CancelInvoke(Tick);
        Invoke(Tick, timer.UntilNextSecond);
        var bar = _queueTimerProgressBar;
        bar.Text = timer.TimeLeftText;
        // The share gained times RealTime gives the jump in seconds: from 0.5 to 0.6 of 600 is 60,
        // which sparkles, while an ordinary second stays below the limit. It is measured before
        // the new glide moves the bar.
        _speedUpFx.SetActive((timer.Progress - bar.Value) * timer.RealTime > JumpSeconds);
        _glide?.Kill();
        _glide = Tween
            .To(() => bar.Value, value => bar.Value = value, timer.Progress, 0.4f)
            .OnComplete(() => _speedUpFx.SetActive(false));
        if (timer.TimeLeft > 0)
            return;
        // Comes before the idle texts, because it also ends the glide just started, which would
        // overwrite the bar's 0.
        DisplayTimer(null);
        (_queueTimerDescriptionLabel.Text, bar.Text, bar.Value) = ("Idle ...", "", 0);
        GameManager.Instance.ScreenManager.HideAll();
    }

    protected override Node Build() =>
        Theme.Slate(
            Ui.Row(
                28,
                Ui.Stack(_speedUpFx = Theme.Rays().Cover(-60).Hidden(), _queueTimerIcon = Theme.Icon("speedup_l", 150)),
                Ui.Column(
                        14,
                        _queueTimerDescriptionLabel = Theme.Heading().OneLine(),
                        _queueTimerProgressBar = Theme.ProgressBar().Height(60)
                    )
                    .Grow()
            )
        );

    protected override void OnDisabled() => DisplayTimer(null);

    private void Tick()
    {
        UpdateTimer();
        TimerTick.OnNext(true);
    }
}
