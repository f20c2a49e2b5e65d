namespace tovo.City;

/// <summary>A run of equal figures in the <see cref="TrainTroopsWindowScript"/>.</summary>
public sealed class TrainingQueueTroopItemCtrl : View
{
    private IconSlot _thumb = null!;
    private Label _count = null!;
    private Label _time = null!;
    private Node _progressPanel = null!;
    private Label _name = null!;

    /// <summary>The place in the queue of the run's last entry, which is the one that the button removes.</summary>
    public int LastIndex { get; set; }

    public void SetId(int id)
    {
        _progressPanel.SetActive(false);
        if (CityItems.GetItem(id)?.name is not (("SwordMan" or "Archer") and var name))
            return;
        _thumb.Show($"{name}Thumb");
        _name.Term = $"EditorUnit{name}";
    }

    public void SetCount(int count) => _count.Text = Utils.FormatCount(count);

    /// <summary>Only counts down: the queue itself drops its head, and has the window drawn again.</summary>
    public void StartProgress(double endTime)
    {
        _progressPanel.SetActive(true);
        Repeat(ShowTime, firstDelay: 0, interval: 1);

        void ShowTime()
        {
            var left = Math.Max(0, (int)(endTime - Clock.RealTime));
            _time.Text = $"{left / 60}m {left % 60}s";
        }
    }

    protected override Node Build() =>
        Theme.CardRow(
            _thumb = Theme.Slot(),
            _count = Theme.Heading(),
            _name = Theme.Strong().Grow(),
            _progressPanel = Theme.IconAmount("icon_hourglass", out _time).Hidden(),
            Theme.IconButton("icon_minus", RemoveLast, Tone.Red, 80)
        );

    private void RemoveLast() => Node.GetInParents<TrainTroopsWindowScript>()!.RemoveFromTrainingQueue(LastIndex);
}
