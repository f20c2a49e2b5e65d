/*
 * Shows one item with its icon, title and weight, and a bar for the part already won. The tile
 * popup creates the rows and calls SetInfo again at each update, so a row can change its item.
 */
namespace tovo.Events;

/// <summary>One item of a loot tile, and how far an army has come in winning it.</summary>
public sealed class UIBattleRoyaleItem : View
{
    private IconSlot icon = null!;
    private Label title = null!;
    private Label lootCapacity = null!;
    private ProgressBar progressBar = null!;

    public int progress { get; private set; }

    public void SetInfo(Item item, bool showProgress, int lootProgress)
    {
        icon.Show(item.GetIconSpriteName());
        (title.Text, lootCapacity.Text) = (item.GetTitle(), Utils.FormatNumber(item.Weight));
        // Caps the progress at the weight: 250 for an item of 100 gives 100. It is set even when
        // the bar is hidden.
        progress = Math.Min(lootProgress, item.Weight);
        progressBar.SetActive(showProgress);
        // A progress of 150 out of 200 fills the bar to 0.75. The divisor is at least 1, so a
        // weight of 0 does not divide by zero.
        if (showProgress)
            (progressBar.Text, progressBar.Value) = (
                Utils.FormatNumber(progress),
                (float)progress / Math.Max(1, item.Weight)
            );
    }

    protected override Node Build() =>
        Ui.Row(
                Theme.Gap,
                icon = Theme.Slot().Size(104),
                Ui.Column(4, title = Theme.Strong().OneLine(), progressBar = Theme.ProgressBar()).Grow(),
                Ui.Row(8, Theme.Icon("icon_bag", 48), lootCapacity = Theme.Strong())
            )
            .OnDark();
}
