using Raylib_cs;

namespace Zund.Desktop;

/// <summary>The first gamepad as keys: its cross and left stick are the arrows, the lower button Enter, the right one Escape.</summary>
internal sealed class GamepadInput
{
    private const int Pad = 0;
    private const float DeadZone = 0.6f;
    private const double FirstRepeat = 0.4;
    private const double NextRepeat = 0.12;

    private Key? _held;
    private double _due;

    /// <summary>The key that it gives in this frame, if any.</summary>
    public Key? Poll()
    {
        if (!Raylib.IsGamepadAvailable(Pad) || !Raylib.IsWindowFocused())
            return null;
        if (Raylib.IsGamepadButtonPressed(Pad, GamepadButton.RightFaceDown))
            return Key.Enter;
        if (Raylib.IsGamepadButtonPressed(Pad, GamepadButton.RightFaceRight))
            return Key.Escape;
        var (arrow, now) = (Arrow(), Raylib.GetTime());
        if (arrow == _held && now < _due)
            return null;
        (_due, _held) = (now + (arrow == _held ? NextRepeat : FirstRepeat), arrow);
        return arrow;
    }

    private static Key? Arrow() =>
        Leans(GamepadButton.LeftFaceUp, GamepadAxis.LeftY, -1) ? Key.Up
        : Leans(GamepadButton.LeftFaceDown, GamepadAxis.LeftY, 1) ? Key.Down
        : Leans(GamepadButton.LeftFaceLeft, GamepadAxis.LeftX, -1) ? Key.Left
        : Leans(GamepadButton.LeftFaceRight, GamepadAxis.LeftX, 1) ? Key.Right
        : null;

    private static bool Leans(GamepadButton button, GamepadAxis axis, int sign) =>
        Raylib.IsGamepadButtonDown(Pad, button) || Raylib.GetGamepadAxisMovement(Pad, axis) * sign > DeadZone;
}
