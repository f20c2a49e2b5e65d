/*
 * Draws one row of the training queue: a thumbnail, a count, a remove button and a time that stays
 * hidden until training starts. Set fills the row, and StartProgress then reveals the time and
 * refreshes it at intervals.
 */
namespace tovo.City;

/// <summary>A run of equal figures in the <see cref="TrainTroopsWindowScript"/>.</summary>
public sealed class TrainingQueueTroopItemCtrl : View
{
    private IconSlot _thumb = null!;
    private Label _count = null!;
    private Label _time = null!;
    private Node _progressPanel = null!;
    private Button _remove = null!;

    public void Set(int id, int count, Action remove)
    {
        // Any item not named "Archer", an unknown id included, gets the sword.
        _thumb.Show(CityItems.GetItem(id)?.name == "Archer" ? "rangedAttack" : "icon_sword");
        _count.Text = $"{count}x";
        _remove.Clicked.Set(remove);
    }

    /// <summary>Only counts down: the queue itself drops its head, and has the window drawn again.</summary>
    public void StartProgress(float endTime)
    {
        _progressPanel.SetActive(true);
        // No first delay, so that the label is filled before the first interval has passed.
        Repeat(ShowTime, firstDelay: 0, interval: 1);

        void ShowTime()
        {
            // The cast drops the fraction and Max stops at zero: 125.9 seconds left reads "2m 5s",
            // and a time already past reads "0m 0s".
            var left = Math.Max(0, (int)(endTime - Clock.RealTime));
            _time.Text = $"{left / 60}m {left % 60}s";
        }
    }

    protected override Node Build() =>
        Theme.CardRow(
            _thumb = Theme.Slot(),
            _count = Theme.Heading().Grow(),
            _progressPanel = Theme.IconAmount("icon_hourglass", out _time).Hidden(),
            _remove = Theme.IconButton("icon_minus", tone: Tone.Red, size: 80)
        );
}
