/*
 * Shows an icon, a title and, where a count is given, an amount in one row. Build creates the
 * nodes that the Set overloads write to, so it must run before them.
 */
namespace tovo.Reports;

/// <summary>One line of loot.</summary>
public sealed class UIMonsterReportLootItem : View
{
    private Label label = null!;
    private Label amount = null!;
    private Image icon = null!;

    public void Set(string labelText, string spriteName) => (label.Text, icon.SpriteName) = (labelText, spriteName);

    public void Set(Item item) => Set(item.GetTitle(), item.GetIconSpriteName());

    public void Set(Item item, int amount)
    {
        Set(item);
        // The label is built hidden, so a row set without a count shows no number.
        this.amount.SetActive(true);
        this.amount.Text = $"{amount}";
    }

    protected override Node Build() =>
        Ui.Row(
                Theme.SmallGap,
                icon = Theme.Icon(size: 80),
                label = Theme.Body().Grow(),
                amount = Theme.Strong().OneLine().Hidden()
            )
            .Pad(12, 6);
}
