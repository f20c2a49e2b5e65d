/*
 * Checks each frame whether the pressed pointer has gone more than 10 from its press position on
 * either axis, and adds up its movement over successive presses until the next enabling.
 */
namespace tovo.UI;

/// <summary>Watches whether the finger that is down has moved.</summary>
public sealed class TouchHandler : Component
{
    private const float StillWithin = 10;

    public static bool moveIsHappening { get; private set; }

    public Vector2 MovedSinceLastTerrainCheckUpdate { get; private set; }

    protected override void OnEnabled() => MovedSinceLastTerrainCheckUpdate = Vector2.Zero;

    protected override void OnUpdate()
    {
        var travel = Vector2.Abs(Pointer.Position - Pointer.PressPosition);
        // Once set, the flag holds until release, even if the finger comes back.
        moveIsHappening = Pointer.IsDown && (moveIsHappening || travel.X > StillWithin || travel.Y > StillWithin);
        if (Pointer.IsDown)
            MovedSinceLastTerrainCheckUpdate += Pointer.Delta;
    }
}
