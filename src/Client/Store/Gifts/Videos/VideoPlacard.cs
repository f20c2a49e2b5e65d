/*
 * Counts the given seconds down on a progress bar and reports the outcome through close: false
 * from the dialog's close action, true when the tween completes. Build creates the bar that Show
 * fills.
 */
namespace tovo.Store;

/// <summary>What the desktop shows in place of a video.</summary>
/// <param name="close">Gets whether it was watched to the end.</param>
public sealed class VideoPlacard(int seconds, Action<bool> close) : View
{
    private ProgressBar _bar = null!;

    protected override Node Build() =>
        Theme.Scrim(
            Theme.DarkDialogBox(
                Theme.Title("VideoPlacardTitle"),
                () => close(false),
                Theme.Banner("store_bazaar", Theme.Strong("VideoPlacardSlogan"), 480),
                _bar = Theme.ProgressBar(Tone.Gold),
                Theme.Caption("VideoPlacardNotice").Balanced().Centered()
            )
        );

    protected override void OnStarted() =>
        Tween
            .Over(seconds, Show)
            .SetEase(Ease.Linear)
            .OnComplete(() =>
            {
                // The tween may outlive the view, and a placard already closed mustn't report a
                // finished video.
                if (this.IsAlive())
                    close(true);
            });

    private void Show(float done)
    {
        // Rounded up, so 30 seconds at 0.99 done still read as 1.
        if (this.IsAlive())
            (_bar.Value, _bar.Text) = (done, Utils.FormatTime((int)Math.Ceiling(seconds * (1 - done))));
    }
}
