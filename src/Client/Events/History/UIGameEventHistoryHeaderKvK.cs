/*
 * Adds a line with both kingdoms to the plain history header. The base class's Build calls Below,
 * which creates the label and both crowns, so Set can be used only after that.
 */
namespace tovo.Events;

/// <summary>The header of a finished war, with a crown beside the kingdom that won.</summary>
public sealed class UIGameEventHistoryHeaderKvK : UIGameEventHistoryHeader
{
    private Label kingdomVsKingdomLabel = null!;
    private Node kingdom1Win = null!;
    private Node kingdom2Win = null!;

    public void Set(string title, string startDate, string endDate, string kingdomVsKingdom, bool firstIsWinner)
    {
        Set(title, startDate, endDate);
        kingdomVsKingdomLabel.Text = kingdomVsKingdom;
        // Both crowns exist from the start, one on each side of the text, and exactly one of them
        // is shown.
        kingdom1Win.SetActive(firstIsWinner);
        kingdom2Win.SetActive(!firstIsWinner);
    }

    protected override Node Below() =>
        Ui.Row(
                Theme.SmallGap,
                kingdom1Win = Theme.Icon("icon_crown"),
                kingdomVsKingdomLabel = Theme.Strong(),
                kingdom2Win = Theme.Icon("icon_crown")
            )
            .AlignChildren(Align.Center);
}
