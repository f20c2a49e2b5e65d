namespace Zund.Engine;

/// <summary>Takes the window's input and hands it to the game at the start of each frame.</summary>
public static class Input
{
    private static readonly Queue<Signal> Waiting = [];
    private static PointerRouter _router = new();

    /// <summary>The pointer went down, on a widget or on none: the moment to close a tooltip.</summary>
    public static Signal<Node?> Pressed { get; private set; } = new();

    /// <summary>Escape, the back button, was pressed outside a text field.</summary>
    public static event Action? Escaped;

    private enum Kind
    {
        Move,
        Down,
        Up,
        Wheel,
        Finger,
        Lift,
        Text,
        Key,
    }

    /// <summary>True for the frame in which <see cref="Escaped"/> was raised.</summary>
    public static bool EscapePressed { get; private set; }

    public static void MovePointer(Vector2 screenPoint) => Waiting.Enqueue(new Signal(Kind.Move, screenPoint));

    public static void PressPointer() => Waiting.Enqueue(new Signal(Kind.Down));

    public static void ReleasePointer() => Waiting.Enqueue(new Signal(Kind.Up));

    /// <summary>Puts down or moves a further finger, numbered from 1; it counts while the pointer is down.</summary>
    public static void MoveFinger(int finger, Vector2 screenPoint) =>
        Waiting.Enqueue(new Signal(Kind.Finger, screenPoint, Finger: finger));

    public static void LiftFinger(int finger) => Waiting.Enqueue(new Signal(Kind.Lift, Finger: finger));

    public static void TurnWheel(float notches) => Waiting.Enqueue(new Signal(Kind.Wheel, new Vector2(0, notches)));

    public static void Type(string text) => Waiting.Enqueue(new Signal(Kind.Text, Text: text));

    public static void PressKey(Key key) => PressKey(key, shift: false);

    public static void PressKey(Key key, bool shift) => Waiting.Enqueue(new Signal(Kind.Key, Key: key, Shift: shift));

    /// <summary>The press under way has become something else, so its release taps no widget.</summary>
    public static void CancelTap() => _router.CancelTap();

    internal static void Process()
    {
        var before = Pointer.Position;
        (Pointer.WentDown, Pointer.WentUp, Pointer.Wheel, EscapePressed) = (false, false, 0, false);
        // One edge a frame, so that code which polls sees both halves of a quick click.
        while (!Pointer.WentDown && !Pointer.WentUp && !EscapePressed && Waiting.TryDequeue(out var signal))
            Apply(signal);
        Pointer.Delta = Pointer.WentDown ? default : Pointer.Position - before;
        Touches.Update();
        _router.Route();
        if (Touches.Count > 1)
            CancelTap();
        Navigator.Update();
    }

    internal static void RaisePressed(Node? hit) => Pressed.Fire(hit);

    internal static void Reset()
    {
        Waiting.Clear();
        _router = new PointerRouter();
        (Pressed, Escaped) = (new(), null);
        (Pointer.Position, Pointer.IsDown, Pointer.Over, Pointer.PressedOn) = (new Vector2(-1), false, null, null);
        Pointer.SurprisedAt = double.NegativeInfinity;
        Touches.Reset();
        Navigator.Reset();
    }

    private static void Apply(Signal signal)
    {
        switch (signal.Kind)
        {
            case Kind.Move:
                Pointer.Position = signal.Value;
                break;
            case Kind.Down when !Pointer.IsDown:
                Pointer.IsDown = Pointer.WentDown = true;
                break;
            case Kind.Up when Pointer.IsDown:
                (Pointer.IsDown, Pointer.WentUp) = (false, true);
                break;
            case Kind.Wheel:
                Pointer.Wheel += signal.Value.Y;
                break;
            case Kind.Finger:
                Touches.Move(signal.Finger, signal.Value);
                break;
            case Kind.Lift:
                Touches.Lift(signal.Finger);
                break;
            case Kind.Text:
                TextField.Focused?.Insert(signal.Text);
                break;
            case Kind.Key when signal.Key != Key.Tab && TextField.Focused is { } field:
                field.Press(signal.Key, signal.Shift);
                break;
            case Kind.Key when signal.Key == Key.Escape:
                EscapePressed = true;
                Escaped?.Invoke();
                break;
            case Kind.Key:
                Navigator.Press(signal.Key, signal.Shift);
                break;
        }
    }

    private readonly record struct Signal(
        Kind Kind,
        Vector2 Value = default,
        string Text = "",
        Key Key = default,
        bool Shift = false,
        int Finger = 0
    );
}
