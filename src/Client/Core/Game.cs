namespace tovo.Core;

/// <summary>
/// The client's mirror of the player's state, with the definitions from the configuration. It lives as long as the
/// process and is touched on the main thread only. Each area keeps its share in its own folder.
/// </summary>
public partial class Game
{
    private static Game? _instance;

    public static Game Instance => _instance ??= new Game();

    /// <summary>Server time minus the device's.</summary>
    public TimeSpan TimeOffset { get; set; }
    public DateTime CurrentUtcTime => Clock.UtcNow + TimeOffset;

    /// <summary>The player's profile. Code that can run between two log-ins asks <see cref="HasUser"/> first.</summary>
    public User User { get; set; } = null!;
    public bool HasUser => User is not null;

    public uint GoldAmount { get; set; }
    public uint TotalTroopsKilled { get; set; }
    public uint TotalMonstersKilled { get; set; }

    /// <summary>Changes whenever something begins or ends by the clock alone.</summary>
    internal partial int CountInForce();
}
