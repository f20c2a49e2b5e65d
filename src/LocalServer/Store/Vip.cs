namespace Zund.LocalServer.Store;

/// <summary>A player's VIP standing, in the shape that the client reads. Its benefits count only while it is active.</summary>
public sealed class Vip
{
    internal const string Timer = "vip";
    private const int PlainFreeSeconds = 300;

    public int Level { get; set; } = 1;

    /// <summary>Towards the next level.</summary>
    public long Points { get; set; }
    public int DaysInARow { get; set; } = 1;

    /// <summary>Null while not active.</summary>
    public DateTimeOffset? ExpireAt { get; set; }

    public bool HasHighestLevel() => Level >= VipTable.Instance.MaxLevel;

    /// <summary>The longest time that can be finished for free.</summary>
    public int FreeSpeedUpSeconds() =>
        ExpireAt is null ? PlainFreeSeconds : (int)VipTable.Instance.FreeSpeedUpMinutes.At(Level) * 60;

    public void AddPoints(long points)
    {
        var table = VipTable.Instance;
        Points += points;
        while (!HasHighestLevel() && Points >= table.PointsNeeded.At(Level + 1))
            Points -= table.PointsNeeded.At(++Level);
    }

    /// <summary>Switches VIP on, or lengthens it.</summary>
    public static void Activate(Player player, TimeSpan duration)
    {
        var vip = player.Get<Vip>();
        vip.ExpireAt = (vip.ExpireAt ?? player.Now) + duration;
        player.Timers.Restart(Timer, vip.ExpireAt.Value - player.Now);
    }
}
