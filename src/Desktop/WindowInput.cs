/*
 * Turns the window's state into calls on Input, once for each Poll, and notes in LastUsed when the
 * player last did something. On Linux the waiting button events are read first; then Raylib polls,
 * and the pointer, wheel, keyboard, further fingers and gamepad follow. The pointer's position,
 * its button and the number of fingers are remembered between polls, so that the pointer is
 * reported only when it changes and a lifted finger is noticed.
 */
using Raylib_cs;

namespace Zund.Desktop;

/// <summary>Feeds the window's mouse, touches, keyboard and gamepad to the engine.</summary>
internal sealed class WindowInput
{
    private static readonly Dictionary<KeyboardKey, Key> Keys = new()
    {
        [KeyboardKey.Escape] = Key.Escape,
        [KeyboardKey.Enter] = Key.Enter,
        [KeyboardKey.KpEnter] = Key.Enter,
        [KeyboardKey.Backspace] = Key.Backspace,
        [KeyboardKey.Delete] = Key.Delete,
        [KeyboardKey.Left] = Key.Left,
        [KeyboardKey.Right] = Key.Right,
        [KeyboardKey.Up] = Key.Up,
        [KeyboardKey.Down] = Key.Down,
        [KeyboardKey.Tab] = Key.Tab,
        [KeyboardKey.Home] = Key.Home,
        [KeyboardKey.End] = Key.End,
    };

    private static readonly Dictionary<KeyboardKey, Key> WithControl = new()
    {
        [KeyboardKey.A] = Key.SelectAll,
        [KeyboardKey.C] = Key.Copy,
        [KeyboardKey.X] = Key.Cut,
        [KeyboardKey.V] = Key.Paste,
    };

    /// <summary>
    /// ReadKeyboard looks these up in Keys without a check, so a key added here needs an entry
    /// there.
    /// </summary>
    private static readonly KeyboardKey[] Repeating =
    [
        KeyboardKey.Backspace,
        KeyboardKey.Delete,
        KeyboardKey.Left,
        KeyboardKey.Right,
        KeyboardKey.Up,
        KeyboardKey.Down,
    ];

    private readonly GamepadInput _gamepad = new();
    private Vector2 _position;
    private int _fingers;
    private bool _isDown;

    /// <summary>When the mouse or a key was last touched, on the window library's clock.</summary>
    public double LastUsed { get; private set; }

    private static bool ControlIsDown =>
        Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl);

    private static bool ShiftIsDown =>
        Raylib.IsKeyDown(KeyboardKey.LeftShift) || Raylib.IsKeyDown(KeyboardKey.RightShift);

    private static bool AltIsDown => Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);

    public void Poll()
    {
        // Has to come before PollInputEvents, which empties the queue. A tap within one frame is
        // pressed and released here; SetButton below then finds the button already up and does
        // nothing.
        var notches = OperatingSystem.IsLinux() ? ReadWaitingButtons() : 0;
        // If Ctrl was held and is let go in the frame in which C is struck, only the state before
        // the poll still shows it.
        var (controlWasDown, shiftWasDown, altWasDown) = (ControlIsDown, ShiftIsDown, AltIsDown);
        Raylib.PollInputEvents();
        // ToScreen reads Screen.Height, so the resize precedes the conversion of the positions
        // below.
        if (!Raylib.IsWindowMinimized())
            Screen.Resize(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        MoveTo(Raylib.GetMousePosition());
        SetButton(Raylib.IsMouseButtonDown(MouseButton.Left));
        // Notches counted from the queue replace Raylib's figure; added to it, the same turn would
        // count twice.
        if ((notches != 0 ? notches : Raylib.GetMouseWheelMoveV().Y) is var wheel and not 0)
        {
            Touch();
            Input.TurnWheel(wheel);
        }
        ReadKeyboard(controlWasDown || ControlIsDown, shiftWasDown || ShiftIsDown, altWasDown || AltIsDown);
        ReadFingers();
        if (_gamepad.Poll() is { } key)
        {
            Touch();
            Input.PressKey(key);
        }
    }

    private static Vector2 ToScreen(Vector2 pixel)
    {
        var window = GameWindow.Size;
        // The window counts from the top, the screen from the bottom. With a window 600 high and a
        // screen 1200 high, pixel (100, 150) becomes (100, 450) and then (200, 900).
        return new Vector2(pixel.X, window.Height - pixel.Y) * Screen.Height / window.Height;
    }

    // The first finger arrives as the mouse.
    private void ReadFingers()
    {
        var fingers = Raylib.GetTouchPointCount();
        // The larger count also covers fingers that have gone: when it falls from 3 to 1, fingers
        // 1 and 2 are lifted.
        for (var finger = 1; finger < Math.Max(fingers, _fingers); finger++)
        {
            if (finger < fingers)
                Input.MoveFinger(finger, ToScreen(Raylib.GetTouchPosition(finger)));
            else
                Input.LiftFinger(finger);
        }
        _fingers = fingers;
    }

    // Keys and letters come in two queues. Of those struck within one frame, edits go first and Enter last.
    private void ReadKeyboard(bool control, bool shift, bool alt)
    {
        var enter = false;
        while ((KeyboardKey)Raylib.GetKeyPressed() is var struck and not KeyboardKey.Null)
        {
            Touch();
            // A modifier both struck and released within the frame is down neither before nor
            // after the poll. The queue still tells of it, in time for the keys struck after it.
            control |= struck is KeyboardKey.LeftControl or KeyboardKey.RightControl;
            shift |= struck is KeyboardKey.LeftShift or KeyboardKey.RightShift;
            alt |= struck is KeyboardKey.LeftAlt or KeyboardKey.RightAlt;
            if (struck == KeyboardKey.F11 || (alt && struck is (KeyboardKey.Enter or KeyboardKey.KpEnter)))
            {
                GameWindow.ToggleFullScreen();
                // The Enter of Alt+Enter is used up here and does not reach the engine.
                continue;
            }
            // A plain A is in neither case a key for the engine; it arrives as a letter from the
            // second queue.
            if (!Keys.TryGetValue(struck, out var key) && !(control && WithControl.TryGetValue(struck, out key)))
                continue;
            if (key == Key.Enter)
                enter = true;
            else
                Input.PressKey(key, shift);
        }
        foreach (var held in Repeating)
            if (Raylib.IsKeyPressedRepeat(held))
                Input.PressKey(Keys[held], shift);
        // Each letter is a whole code point, which may take two chars in a string.
        while (Raylib.GetCharPressed() is var letter and not 0)
            Input.Type(char.ConvertFromUtf32(letter));
        // Several Enters within one frame become one.
        if (enter)
            Input.PressKey(Key.Enter);
    }

    /// <summary>Passes on each press and release where it happened, and returns the wheel's notches.</summary>
    private int ReadWaitingButtons()
    {
        var notches = 0;
        foreach (var waiting in X11.PeekButtons())
        {
            notches += waiting.Notches;
            if (!waiting.IsLeft)
                continue;
            MoveTo(new Vector2(waiting.X, waiting.Y));
            SetButton(waiting.IsPress);
        }
        return notches;
    }

    private void Touch() => LastUsed = Raylib.GetTime();

    private void MoveTo(Vector2 mouse)
    {
        var position = ToScreen(mouse);
        // A resting mouse leaves LastUsed alone, so it does not pass for a player at work.
        if (position == _position)
            return;
        Touch();
        Input.MovePointer(_position = position);
    }

    private void SetButton(bool down)
    {
        // On Linux one press is seen twice, in the queue and in the polled state; this passes it
        // on once.
        if (down == _isDown)
            return;
        Touch();
        _isDown = down;
        if (down)
            Input.PressPointer();
        else
            Input.ReleasePointer();
    }
}
