/*
 * Builds the map's menu at the lower left: the places button with its list of jumps, the
 * full-screen button, and the notification for coordinates. The places button and its list share
 * backgroundHolder, which the full-screen mode fades and which decides whether a press fell
 * outside the list. The full-screen button stays out of it, so that it remains to end the mode.
 */
namespace tovo.MapScreens;

public sealed partial class UIKingdomViewTopMenu
{
    /// <summary>The menu continues the HUD's left column, over the zoom and search buttons.</summary>
    private static readonly Vector2 OverHudButtons = new(52, 500);

    private Panel backgroundHolder = null!;
    private Image fullscreenButtonSprite = null!;
    /// <summary>
    /// Shown only while there is a KvKGameEvent; UpdateKvKButton sees to that.
    /// </summary>
    private Node jumpToKvKButton = null!;
    private Node _places = null!;

    public UICoordinatesNotification coordinatesNotification { get; private set; } = null!;

    protected override Node Build()
    {
        var fullScreen = Theme
            .HudButton("fullscreen_on_button", null, OnFullScreenButton, Tone.Blue)
            .Named("Full Screen");
        // ShowInterface swaps this picture. Finding it depends on the button's face having a child
        // named "Icon".
        fullscreenButtonSprite = fullScreen.Face.Find("Icon")!.Require<Image>();
        var places = Theme.HudButton("places_signpost", null, TogglePlaces, Tone.Blue).Named("Places");
        // In an upright window the way home is shown at the same height.
        _places = Places().Anchor(Align.BottomLeft, 132).SortAt(SortingOrder.Hud + 1).Hidden();
        // The Panel is what lets ShowInterface fade this group and block its input.
        backgroundHolder = Ui.Stack(places, _places).GetOrAdd<Panel>();
        // The notification lies outside backgroundHolder, so jumps are still announced in full
        // screen.
        return Ui.Stack(
                Ui.Column(Theme.SmallGap, backgroundHolder, fullScreen)
                    .Anchor(Align.BottomLeft, OverHudButtons.X, OverHudButtons.Y),
                coordinatesNotification = Node.With<UICoordinatesNotification>().Anchor(Align.Center, 0, 280).Hidden()
            )
            .InSafeArea();
    }

    /// <summary>
    /// The landmark entry differs from the rest: its handler announces a place without moving the
    /// map or closing the list, so repeated presses step through the landmarks.
    /// </summary>
    private Node Places() =>
        Theme
            .Slate(
                Place("icon_castle", "PlacesCastle", CenterOnCastle),
                Place("MiniWonder_Temple", "PlacesWarZone", JumpToWarZone),
                jumpToKvKButton = Place("attack_icon", "PlacesEnemyKingdom", JumpToKvkWonder),
                Place("map_landmark_4", "PlacesLandmarks", JumpToLandmark)
            )
            .Width(520);

    /// <summary>
    /// The term is both the button's text and its node's name.
    /// </summary>
    private static Node Place(string icon, string term, Action jump) =>
        Theme
            .Button(
                Ui.Row(Theme.SmallGap, Theme.Icon(icon, 64), Theme.ButtonText(term).FontSize(32).Grow()).FillWidth(),
                jump,
                Tone.Blue
            )
            .FillWidth()
            .Named(term);
}
