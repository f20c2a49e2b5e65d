/*
 * Shows a timer's progress, remaining time and work icon, and passes taps to the item it sits
 * under. SetTimer draws the first state at once; after that OnUpdate redraws it until no time is
 * left, and then calls the item's OnFinishTimer. A null timer leaves it idle.
 */
namespace tovo.City;

/// <summary>The bar under a busy building. It is also what notices that the timer has run out.</summary>
public sealed class BaseItemProgressUIScript : View
{
    private ProgressBar _bar = null!;
    private Image ProgressIcon = null!;
    /// <summary>
    /// SetTimer resets this to -1, which no shown time equals, so a new timer's text is always
    /// written.
    /// </summary>
    private int _shownSeconds;

    public QueueTimer? CurrentTimer { get; private set; }

    public void SetTimer(QueueTimer? _timer)
    {
        (CurrentTimer, _shownSeconds) = (_timer, -1);
        if (_timer == null)
            return;
        ProgressIcon.SpriteName = _timer.WorkIcon;
        ShowTime(_timer, Math.Max(0, _timer.TimeLeft));
    }

    protected override Node Build() =>
        Ui.Stack(
                _bar = Theme
                    .ProgressBar()
                    .Margin(left: 30)
                    .Do(bar => bar.Label.FontSize(28).Margin(left: 26, right: 8)),
                ProgressIcon = Theme.Icon(size: 56).Anchor(Align.Left)
            )
            .Width(220)
            .OnTap(() => CityManager.instance.OnItemTap(Node.GetInParents<BaseItemScript>()!));

    protected override void OnUpdate()
    {
        if (CurrentTimer is not { } timer)
            return;
        if (timer.TimeLeft is > 0 and var seconds)
            ShowTime(timer, seconds);
        else
            Node.GetInParents<BaseItemScript>()!.OnFinishTimer(timer);
    }

    private void ShowTime(QueueTimer timer, int seconds)
    {
        _bar.Value = timer.Progress;
        // The bar moves with every update, but the text is formatted only when the whole second
        // changes.
        if (seconds != _shownSeconds)
            _bar.Text = Utils.FormatTime(_shownSeconds = seconds);
    }
}
