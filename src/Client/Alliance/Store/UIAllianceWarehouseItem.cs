/*
 * Draws an icon, a name, an amount and a fill bar. Create builds the card, and Show may then be
 * called repeatedly with new figures.
 */
namespace tovo.Alliances;

/// <summary>A tile of the warehouse: one resource, or the alliance's loyalty points.</summary>
public sealed class UIAllianceWarehouseItem : AppearancePulse
{
    private Label _amount = null!;
    private ProgressBar _room = null!;

    public static UIAllianceWarehouseItem Create(string icon, string term)
    {
        // Made before its card, so that the label and bar can be stored in its fields during the
        // building.
        var tile = new UIAllianceWarehouseItem();
        return Theme
            .Card(
                Ui.Stack(Theme.Icon("fx_glow", 240).Opacity(0.7f).Anchor(Align.Center), Theme.Icon(icon, 210)),
                Theme.Heading(term).FontSize(34).OneLine().Centered(),
                tile._amount = Theme.Strong().OneLine().Centered(),
                tile._room = Theme.ProgressBar(height: 30)
            )
            .Pad(24, 40, 24, 44)
            .Named(term)
            .Add(tile);
    }

    /// <param name="capacity">Null for what has no limit.</param>
    public void Show(long amount, long? capacity)
    {
        _amount.Text =
            Utils.FormatNumberKilo(amount) + (capacity is { } most ? $"/{Utils.FormatNumberKilo(most)}" : "");
        // A null or zero capacity hides the bar.
        _room.SetActive(capacity > 0);
        // 500 of 2000 gives 0.25; the floor of 1 prevents division by zero.
        _room.Value = (float)amount / Math.Max(1, capacity ?? 0);
    }
}
