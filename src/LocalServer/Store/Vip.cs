using Zund.LocalServer.City;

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

    public static void Earn(Player player, long points)
    {
        var (vip, needed) = (player.Get<Vip>(), VipTable.Instance.BuilderLevel);
        var hadBuilder = vip.Level >= needed;
        vip.AddPoints(points);
        if (!hadBuilder && vip.Level >= needed && vip.ExpireAt is { } end)
            Builders.Lengthen(player, Builders.SecondSlot, end - player.Now);
    }

    /// <summary>Switches VIP on, or lengthens it.</summary>
    public static void Activate(Player player, TimeSpan duration)
    {
        var vip = player.Get<Vip>();
        if (vip.Level >= VipTable.Instance.BuilderLevel)
            Builders.Lengthen(player, Builders.SecondSlot, duration);
        vip.ExpireAt = (vip.ExpireAt ?? player.Now) + duration;
        player.Timers.Restart(Timer, vip.ExpireAt.Value - player.Now);
    }
}
