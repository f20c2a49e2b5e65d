/*
 * Builds the popup's tooltip with its pointing arrow, fades it in and out, and keeps it under the
 * selected row. OnAttached makes the labels and button that Show later fills. OnLateUpdate places
 * the popup again each frame while SelectedItem is alive.
 */
namespace tovo.UI;

public sealed partial class MarchPanelPopup
{
    private const float Width = 440;
    private const float arrowMaxXOffset = 180;
    private const float FadeTime = 0.1f;

    private Label descriptionLabel = null!;
    private Label _turnsLabel = null!;
    private Label marchButtonLabel = null!;
    private Button marchButton = null!;
    private Node arrowRect = null!;

    protected override void OnAttached()
    {
        this.Width(Width)
            .Anchor(Align.Top)
            .Opacity(0)
            .With(
                Theme
                    .Tooltip(
                        descriptionLabel = Theme.Strong().Centered(),
                        _turnsLabel = Theme.Body("MarchPanelPopupTurns").Centered(),
                        marchButton = Theme.Button(out marchButtonLabel, "March", OnMarchClicked).Named("Send March")
                    )
                    .Margin(top: 22),
                arrowRect = Ui.Stack(Ui.Image("frame_tooltip_pointer").Rotate(180)).Size(48, 28).Anchor(Align.Top)
            );
        onEnabledState = ShowHideState.Hidden;
        onShow += () => FadeTo(1);
        // The node stays active until the fade ends; ShowPopupOver waits on that before it shows
        // the popup under another row.
        onHide += () => FadeTo(0).OnComplete(() => SetActive(false));
    }

    // Rows move when the timers above them do.
    protected override void OnLateUpdate()
    {
        if (SelectedItem.IsAlive())
            PlaceUnder(SelectedItem);
    }

    private Tween FadeTo(float alpha)
    {
        // Without this, a show during a fade-out would leave two tweens driving the opacity.
        Node.KillTweens();
        return this.Fade(alpha, FadeTime);
    }

    /// <summary>As nearly centred as the screen's edges allow, with the arrow still pointing at the row.</summary>
    private void PlaceUnder(MarchPanelItem itm)
    {
        var row = itm.Node.Widget.ScreenRect;
        var x = Math.Clamp(row.Center.X, Width / 2, Screen.Width - Width / 2);
        Node.Widget.MoveToScreen(new Vector2(x, row.Min.Y));
        // The arrow takes up what the clamp held back: a row centred at 100 puts the popup at 220
        // and the arrow at -120.
        arrowRect.Widget.Offset = new Vector2(Math.Clamp(row.Center.X - x, -arrowMaxXOffset, arrowMaxXOffset), 0);
    }
}
