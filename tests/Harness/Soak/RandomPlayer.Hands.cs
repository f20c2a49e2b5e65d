/*
 * Turns random choices into taps, drags, wheel turns, typing and window changes, sent to the game
 * through Input and _game. TapSomething decides where to look for a target, TapControl and
 * TapBuilding hand their candidates to _curiosity, and Tap carries out the press. PointOn
 * hit-tests a control before it is pressed, scrolling its list if need be. Tap, Drag, Resize,
 * TurnWheel, Type and Escape write their Note before they act, so the log names a move even if the
 * game fails in the midst of it.
 */
namespace Zund.Harness;

// The mouse and the keyboard.
internal sealed partial class RandomPlayer
{
    /// <summary>
    /// What Type enters: small and negative numbers, a fraction, 99999999999999999999, which is
    /// more than 64 bits can hold, a lone space, markup with a format placeholder, and text with an
    /// emoji and a right-to-left script.
    /// </summary>
    private static readonly string[] Texts =
    [
        "0",
        "1",
        "7",
        "250",
        "-3",
        "1.5",
        "99999999999999999999",
        " ",
        "Ada",
        "[b]<color=#f00>{0}",
        "王 👑 ملك",
    ];

    private static BaseItemScript? Selected => CityManager.instance.selectedItem;

    /// <summary>The log-in outlasts its city while the player signs in to another account.</summary>
    private static bool IsSignedIn =>
        GameManager.Instance.IsLoggedIn && !StartSceneManager.Instance.IsAccountOverlayShowing;

    /// <summary>
    /// An open screen makes this false even with the city behind it, so buildings are not tried
    /// then.
    /// </summary>
    private static bool IsInCity =>
        IsSignedIn && GameManager.Instance.isCityViewActive && ScreenList.Showing().Count == 0;

    /// <summary>
    /// Digits are dropped so that the rows of a list count as one kind: paths ending in Item1 and
    /// Item12 both end in Item. The label's Term tells apart controls whose paths are otherwise the
    /// same.
    /// </summary>
    private static string KindOf(Control control) =>
        string.Concat(control.Node.Path.Where(letter => !char.IsDigit(letter)))
        + control.Node.GetInChildren<Label>()?.Term;

    /// <summary>
    /// Asks which node would receive a press at the point, so a control that lies under another
    /// does not count as reached.
    /// </summary>
    private static bool Reaches(Control control, Vector2 point) => HitTest.Receiver(HitTest.At(point)) == control.Node;

    /// <summary>Where a finger works the control, after scrolling to it if its list is in reach.</summary>
    private static Vector2? PointOn(Control control)
    {
        // A list whose own centre is covered is not scrolled, since the control would stay out of
        // reach anyway.
        if (
            !Reaches(control, control.Widget.ScreenRect.Center)
            && control.Node.GetInParents<ScrollView>() is { } list
            && HitTest.At(list.Widget.ScreenRect.Center)?.IsWithin(list.Node) == true
        )
            list.CenterOn(control.Node);
        // Read anew, because CenterOn may have moved the control.
        var point = control.Widget.ScreenRect.Center;
        return Reaches(control, point) ? point : null;
    }

    /// <summary>
    /// Each axis is moved by -0.5 to just under 0.5 of the size, so the point stays in the area: at
    /// a width of 100, x lies at most 50 from the centre.
    /// </summary>
    private Vector2 PointIn(Rect area) =>
        area.Center + area.Size * new Vector2(_random.NextSingle() - 0.5f, _random.NextSingle() - 0.5f);

    private void TapSomething()
    {
        var ring = IsInCity && Selected is { UI.IsSelectionShown: true } building ? building : null;
        // While a building's ring is up, four moves in five go to the ring. Otherwise a building
        // is tried in 45 % of moves in the city, and the map in 60 % of those on it. If nothing
        // was pressed, any control on the stage will do, and failing that, Escape.
        var done =
            ring != null && Chance(0.8)
                ? TapControl(ring.UI.Node, $"{ring.building?.Type}")
                : (IsInCity && Chance(0.45) && TapBuilding()) || (IsOnMap && Chance(0.6) && TapOnMap());
        if (!done && !TapControl(Stage.Root, ""))
            Escape();
    }

    /// <summary>
    /// The context is part of the kind, so the same button counts apart for each type of building.
    /// False means that nothing was pressed.
    /// </summary>
    private bool TapControl(Node within, string context) =>
        _curiosity.Try(
            within.GetAllInChildren<Control>().Where(control => control is not ScrollView && control.IsUsable).ToList(),
            control => context + KindOf(control),
            control =>
            {
                if (PointOn(control) is not { } point)
                    return false;
                var caption = control.Node.GetInChildren<Label>()?.PlainText;
                // The point is already fixed, so the press goes there even if the stage changes
                // during this pause.
                if (Chance(0.3))
                    LookAround();
                Tap(
                    control is Slider ? PointIn(control.Widget.ScreenRect) : point,
                    $"\"{caption}\" {control.Node.Path}"
                );
                if (control is TextField)
                    Type();
                return true;
            }
        );

    private bool TapBuilding() =>
        _curiosity.Try(
            CityManager.instance.GetItemInstances().Values.ToList(),
            item => $"building {item.building?.Type} {item.BuildingState}",
            TapOn
        );

    /// <summary>
    /// The camera moves first, because Aim yields a point on the screen. If there is none, nothing
    /// is pressed and the result is false.
    /// </summary>
    private bool TapOn(BaseItemScript item)
    {
        CameraManager.instance.CenterOn(item.GetCenterPosition());
        if (Play.Aim(item) is not { } point)
            return false;
        Tap(point, $"{item.building?.Name ?? item.Node.Name} on tile {item.instanceId}");
        return true;
    }

    private void TapAnywhere()
    {
        var point = PointIn(Screen.Rect);
        Tap(point, $"{point:0} on {HitTest.At(point)?.Path ?? "the world"}");
    }

    /// <summary>What has only just come takes no press that it costs him something.</summary>
    private void LookAround() => _game.Frames(3, perSecond: 6);

    private void Tap(Vector2 point, string what)
    {
        // A button that costs a payment is clicked in a row in 40 % of cases, anything else in 5
        // %, to see what impatient clicking does where it matters. A running flow or a missing
        // user rules the row out.
        var isDear = HitTest.Receiver(HitTest.At(point))?.Get<Button>()?.Stake == Stake.Payment;
        if (_game.Flow == null && IsSignedIn && Game.Instance.HasUser && Chance(isDear ? 0.4 : 0.05))
        {
            ClickInRow(point, what);
            return;
        }
        var taps = Chance(0.1) ? 2 : 1;
        Note($"{(taps == 2 ? "double-tap" : "tap")} {what}");
        for (var i = 0; i < taps; i++)
        {
            _game.PressAt(point);
            Lift();
        }
        if (_hasBadLink && Chance(0.25))
            TapAgain(point);
    }

    /// <summary>Nothing has happened yet, so he tries once or twice more.</summary>
    private void TapAgain(Vector2 point)
    {
        for (var taps = OneOf(1, 1, 2); taps > 0; taps--)
        {
            _game.Frames(OneOf(1, 2, 3), perSecond: 6);
            // Hit-tested again, since the earlier tap may have put something else under the
            // finger.
            Note($"tap there again, on {HitTest.At(point)?.Path ?? "the world"}");
            _game.PressAt(point);
            Lift();
        }
    }

    /// <summary>
    /// The frames after the release let the game handle it before the next input comes.
    /// </summary>
    private void Lift()
    {
        Input.ReleasePointer();
        _game.Frames();
    }

    private void Drag()
    {
        // Starts on the selected building if it can be aimed at, else anywhere. The random share
        // of the way makes drags of all lengths: near 0 the finger hardly moves.
        var from = (IsInCity && Selected is { } item ? Play.Aim(item) : null) ?? PointIn(Screen.Rect);
        var to = Vector2.Lerp(from, PointIn(Screen.Rect), _random.NextSingle());
        Note($"drag from {from:0} to {to:0} on {HitTest.At(from)?.Path ?? "the world"}");
        _game.DragAndHold(from, to);
        // Now and then something else happens while the finger is down.
        if (Chance(0.1))
            OneOf<Action>(Escape, Escape, JumpClock, TurnWheel, Minimise, Resize)();
        // DragAndHold leaves the pointer down, so this must come last, whatever struck in between.
        Lift();
    }

    private void Resize()
    {
        var (width, height) = OneOf((1600, 900), (900, 1600), (900, 2100), (1024, 768), (2560, 1080), (1000, 1000));
        Note($"the window becomes {width} x {height}");
        _game.Resize(width, height);
    }

    private void TurnWheel()
    {
        // The upper bound of Next is exclusive, so the wheel turns by -6 to 6 notches, 0 included.
        // The pointer moves there first, as the turn goes to what lies under it.
        var (point, notches) = (PointIn(Screen.Rect), _random.Next(-6, 7));
        Note($"turn the wheel by {notches} at {point:0}");
        Input.MovePointer(point);
        Input.TurnWheel(notches);
        _game.Frames();
    }

    private void Type()
    {
        // After SelectAll the text replaces what the field holds, after Home it goes in front. All
        // three are drawn before the Note, so that it can name them.
        var (before, text, after) = (
            OneOf(Key.SelectAll, Key.SelectAll, Key.Home),
            OneOf(Texts),
            OneOf(Enum.GetValues<Key>())
        );
        Note($"press {before}, type \"{text}\", press {after}");
        Input.PressKey(before);
        Input.Type(text);
        Input.PressKey(after);
        if (Chance(0.7))
            Input.PressKey(Key.Enter);
        _game.Frames();
    }

    private void Escape()
    {
        Note("press Escape");
        Input.PressKey(Key.Escape);
        _game.Frames();
    }
}
