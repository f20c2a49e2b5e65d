namespace Zund.Engine;

/// <summary>The pointer in this frame, for code that polls. Screen pixels, origin bottom left.</summary>
public static class Pointer
{
    /// <summary>How far a pressed pointer moves before that counts as a drag.</summary>
    public const float DragThreshold = 18;

    /// <summary>How long a player goes on with what he was doing before he notices something new.</summary>
    private const float TimeToNotice = 0.6f;

    public static Vector2 Position { get; internal set; } = new(-1);
    public static Vector2 Delta { get; internal set; }
    public static Vector2 PressPosition { get; internal set; }
    public static bool IsDown { get; internal set; }
    public static bool WentDown { get; internal set; }
    public static bool WentUp { get; internal set; }

    /// <summary>Whether the current or last press moved past the threshold.</summary>
    public static bool HasDragged { get; internal set; }

    /// <summary>Notches turned in this frame; positive is away from the player.</summary>
    public static float Wheel { get; internal set; }

    /// <summary>The widget under the pointer when the frame began.</summary>
    public static Node? Over { get; internal set; }

    /// <summary>The widget on which the current or last press began.</summary>
    public static Node? PressedOn { get; internal set; }

    public static bool IsOverUi => Over != null;

    internal static double SurprisedAt { get; set; } = double.NegativeInfinity;

    /// <summary>Whether a click now would be taken for a stray one.</summary>
    public static bool IsSurprised => Clock.RealTime - SurprisedAt < TimeToNotice;

    internal static PointerEvent Event => new(Position, Delta, PressPosition, HasDragged);

    /// <summary>Call it when something comes by itself and takes the clicks: the next ones were meant for what it covers.</summary>
    public static void Surprise() => SurprisedAt = Clock.RealTime;
}
