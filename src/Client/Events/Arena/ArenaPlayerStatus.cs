namespace tovo.Events;

public enum ArenaPlayerStatus
{
    Alive,

    /// <summary>Eliminated, but still watching.</summary>
    Spectator,
    Dead,
}
