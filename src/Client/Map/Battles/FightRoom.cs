namespace tovo.Map;

/// <summary>The part of the window in which a fight and what is told of it are clear of the HUD.</summary>
public static class FightRoom
{
    /// <summary>Down to here the timers reach nearly across an upright window. That of the way home is yet to come.</summary>
    private const float TimersFoot = 424;

    /// <summary>Up from here the place and the missions do.</summary>
    private const float MissionsTop = 560;

    private const float ResultWidth = 560;
    private const float ResultHeight = 404;

    public static Rect Free =>
        (Screen.IsWide ? new Insets(460, 130, 330, 230) : new Insets(310, 250, 190, 425)).Shrink(Screen.Rect);

    /// <summary>The best of it.</summary>
    public static Rect Clear =>
        Screen.IsWide ? Free : new Insets(310, TimersFoot, 190, MissionsTop).Shrink(Screen.Rect);

    /// <summary>What is left of it for the fight itself: its result will show on the right, or above in an upright window.</summary>
    public static Rect ForFight =>
        Screen.IsWide
            ? new Insets(0, 0, ResultWidth, 0).Shrink(Free)
            : new Insets(130, TimersFoot + ResultHeight, 130, MissionsTop).Shrink(Screen.Rect);

    /// <summary>Moves a mark of that size to the nearest place that is wholly in it.</summary>
    public static Vector2 Clamp(Vector2 middle, Vector2 size)
    {
        var (least, most) = (Free.Min + size / 2, Free.Max - size / 2);
        return Vector2.Clamp(middle, least, Vector2.Max(least, most));
    }
}
