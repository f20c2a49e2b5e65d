using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Bonuses;

/// <summary>A player's running boosts. Each is a timer that carries its strength.</summary>
public static class Boosts
{
    internal const string TimerKind = "boost";

    internal sealed record Running(BoostKind Kind, int Percent, DateTimeOffset EndsAt);

    private sealed record Strength(int Percent);

    public static bool HasBoost(this Player player, BoostKind kind) =>
        player.Timers.Find(TimerKind, kind.Id) is not null;

    /// <summary>Replaces a running boost of the kind, never lengthens it, and ends its rivals: the client assumes both.</summary>
    public static void StartBoost(this Player player, BoostKind kind, TimeSpan duration, int percent = 0)
    {
        if (kind == BoostKind.PeaceShield && player.ShieldAge() is { } age)
            player.FileReport(
                "shieldDeactivated",
                new
                {
                    reason = "replaced",
                    seconds = (int)age.TotalSeconds,
                    newSeconds = (int)duration.TotalSeconds,
                }
            );
        foreach (var rival in BoostKind.All.Where(kind.Excludes))
            player.Timers.Cancel(TimerKind, rival.Id);
        player.Timers.Restart(TimerKind, duration, new Strength(percent), kind.Id);
        player.Raise(new BoostStarted(kind));
    }

    /// <summary>Starts one that comes from no item, so that the client has to be told of it.</summary>
    public static void GrantBoost(this Player player, BoostKind kind, TimeSpan duration, int percent)
    {
        player.StartBoost(kind, duration, percent);
        player.Push("onBoostsGranted", Describe(player.RunningBoosts().Where(boost => boost.Kind == kind)));
    }

    /// <summary>How long the peace shield has stood; null without one.</summary>
    public static TimeSpan? ShieldAge(this Player player) =>
        player.Timers.Find(TimerKind, BoostKind.PeaceShield.Id) is { } shield
            ? TimeSpan.FromSeconds(shield.Seconds - shield.SecondsLeft(player.Now))
            : null;

    /// <summary>For any hostile act.</summary>
    public static void DropPeaceShield(this Player player)
    {
        if (player.Timers.Find(TimerKind, BoostKind.PeaceShield.Id) is not { } shield)
            return;
        player.Timers.Cancel(TimerKind, shield.Id);
        player.Push("onPeaceShieldExpired");
    }

    internal static IEnumerable<Running> RunningBoosts(this Player player) =>
        from timer in player.Timers.All(TimerKind)
        join kind in BoostKind.All on timer.Id equals kind.Id
        select new Running(kind, timer.Details.To<Strength>().Percent, timer.EndsAt);

    internal static JsonNode Describe(IEnumerable<Running> boosts) =>
        Wire.ToJson(
            boosts.ToDictionary(
                boost => boost.Kind.Key,
                boost => new { finishAt = boost.EndsAt, bonus = boost.Percent }
            )
        );

    internal static void Ended(Player player, GameTimer timer)
    {
        if (timer.Id != BoostKind.PeaceShield.Id)
            return;
        player.Push("onPeaceShieldExpired");
        player.FileReport("shieldDeactivated", new { reason = "expired", seconds = timer.Seconds });
    }
}
