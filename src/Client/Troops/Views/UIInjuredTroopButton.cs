/*
 * Displays one entry of the healing selection as a card with picture, name and two counts. Set
 * copies the entry's figures into the labels and keeps the entry for whoever handles the card.
 * Nothing here watches the entry, so Set has to be called again after its selection changes.
 */
namespace tovo.Troops;

/// <summary>One kind in the hospital window's list: how many are queued, and how many still wait.</summary>
public sealed class UIInjuredTroopButton : View
{
    public const float Height = 200;

    private Label troopRemainingAmount = null!;
    private Label troopSelectedAmount = null!;
    private Label troopName = null!;
    private Image troopIcon = null!;

    /// <summary>
    /// Null until the first Set.
    /// </summary>
    public HealSelection.Entry Entry { get; private set; } = null!;

    public void Set(HealSelection.Entry entry)
    {
        Entry = entry;
        Node.Name = $"Tier: {entry.Troop.Tier} Type: {entry.Troop.Type}";
        troopIcon.SpriteName = entry.Troop.SpriteName;
        troopName.Text = entry.Troop.Name;
        troopSelectedAmount.Text = Utils.FormatNumber(entry.Selected);
        // With 50 wounded and 20 queued, 30 are shown as waiting. This relies on Selected not
        // exceeding Wounded.
        troopRemainingAmount.Text = Utils.FormatNumber(entry.Wounded - entry.Selected);
    }

    protected override Node Build() =>
        Theme.CardRow(
            TroopWidgets.Picture(out troopIcon, 156),
            Ui.Column(
                    6,
                    troopName = Theme.Strong().OneLine().Shrink(0.6f),
                    Count("HospitalWaiting", Palette.Danger, out troopRemainingAmount),
                    Count("HospitalQueued", Palette.Good, out troopSelectedAmount)
                )
                .Grow()
        );

    private static Node Count(string term, Color color, out Label amount) =>
        Ui.Row(8, Theme.Caption(term).OneLine().Grow(), amount = Theme.Strong().FontSize(30).Tint(color).OneLine());
}
