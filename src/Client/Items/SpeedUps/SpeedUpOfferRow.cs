/*
 * Offer stores the timer, shows or hides the row and fills it at once; while the row is enabled, a
 * repeating Refresh keeps it in step with the time left. Derived rows write their texts in
 * Refresh(QueueTimer) and act on a tap in Use.
 */
namespace tovo.Items;

/// <summary>A way to shorten a timer that costs no item; it follows the timer every second.</summary>
public abstract class SpeedUpOfferRow : View
{
    private QueueTimer? _timer;

    protected abstract string Icon { get; }
    protected Label Title { get; private set; } = null!;
    protected Label Description { get; private set; } = null!;
    protected Label Caption { get; private set; } = null!;
    protected Button Button { get; private set; } = null!;

    /// <summary>Null hides the row.</summary>
    public void Offer(QueueTimer? timer)
    {
        _timer = timer;
        SetActive(timer != null);
        Refresh();
    }

    /// <summary>
    /// Stands between the repeat and the derived rows, so that they are never handed a null timer.
    /// </summary>
    public void Refresh()
    {
        if (_timer != null)
            Refresh(_timer);
    }

    protected abstract void Refresh(QueueTimer timer);

    protected abstract void Use(QueueTimer timer);

    /// <summary>
    /// The button reads _timer when tapped, so it acts on the timer offered last; Offer hides the
    /// row whenever that is null.
    /// </summary>
    protected override Node Build() =>
        Theme.Card(
            Tone.Green,
            Ui.Row(
                Theme.Gap,
                Theme.Slot(Icon),
                Ui.Column(4, Title = Theme.Strong(), Description = Theme.Caption()).Grow(),
                Button = Theme.Button(Caption = Theme.ButtonText(), () => Use(_timer!)).Small()
            )
        );

    protected override void OnEnabled() => Repeat(Refresh, 1, 1);

    protected override void OnDisabled() => CancelInvoke(Refresh);
}
