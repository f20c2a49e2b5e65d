/*
 * Shows where the button leads, as an icon with a caption band, and LeadAwayFrom swaps both
 * together.
 */
namespace tovo.UI;

/// <summary>The look of a button that leads from the city to the kingdom, or back.</summary>
public sealed class ViewSwitchFace : View
{
    private Image _icon = null!;
    private Label _caption = null!;

    /// <summary>
    /// The argument is the view being left, so City gives the kingdom's caption.
    /// </summary>
    public void LeadAwayFrom(GameView view) =>
        (_icon.SpriteName, _caption.Term) =
            view == GameView.City ? ("world_view_icon", "Kingdom") : ("kingdom_view_icon", "City");

    protected override Node Build()
    {
        // The negative gap draws the band up over the icon's lower edge.
        var face = Ui.Column(
                -34,
                _icon = Theme.Icon(size: 196),
                Ui.Stack(_caption = Theme.Outlined().FontSize(30).OneLine())
                    .Pad(16, 0)
                    .Size(196, 54)
                    .Background("frame_band")
            )
            .AlignChildren(Align.Center);
        // Gives the face a valid look before its owner first calls LeadAwayFrom.
        LeadAwayFrom(GameView.City);
        return face;
    }
}
