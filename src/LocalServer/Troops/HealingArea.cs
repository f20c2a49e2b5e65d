/*
 * Moves wounded troops back home. Start checks the request, takes the troops out of Wounded and
 * spends the resources; then it either finishes directly or stores the batch in the timer's
 * details, from which the timer's handler reads it back. Until that timer ends the batch is in
 * neither Wounded nor Home, and Patients is the way to find it.
 */
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;

namespace Zund.LocalServer.Troops;

/// <summary>Healing: one batch at a time, on a timer or at once for gold.</summary>
public sealed class HealingArea : Area
{
    public const string TimerKind = "healTroops";

    private sealed record Batch(TroopSet Troops, long Amount);

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.startHeal", Start);
        on.Timer(
            TimerKind,
            finished: (player, timer) => Finish(player, timer.Details.To<Batch>().Troops),
            changed: Announce
        );
    }

    public override void DescribeInitialState(Player player, JsonObject state)
    {
        if (player.Timers.Find(TimerKind) is { } timer)
            state["healTroopsTimer"] = timer.Describe(player);
    }

    /// <summary>The batch that is being healed.</summary>
    public static TroopSet Patients(Player player) => player.Timers.Find(TimerKind)?.Details.To<Batch>().Troops ?? [];

    private static void Start(Request request)
    {
        var (player, troops) = (request.Player, TroopSet.Read(request.Object("troops")));
        var beds = player.Get<Town>().Total(BuildingType.Hospital, BuildingStat.Capacity);
        // The field "instant" must be present either way, so that a request without it is not
        // taken for a timed one.
        Require(troops.Total > 0 && request.Has("instant"));
        Require(troops.Total <= beds, "ServerOverCapacity");
        // Tested before the branch, so that an instant heal is refused too while a batch is under
        // way; Timers.Start would stop only a timed one.
        Require(player.Timers.Find(TimerKind) is null, "ServerAlreadyInProgress");

        player.Get<Army>().Wounded.Take(troops);
        foreach (var (troop, amount) in troops.Groups)
            player.Wallet.Spend(troop.HealRequirements.Resources, amount);

        var duration = Duration(troops);
        if (request.Flag("instant"))
        {
            // A small batch can be cut to no time at all: two troops at 0.4 seconds make 0.8,
            // which becomes 0, and nothing is paid to skip.
            if (duration > TimeSpan.Zero)
                player.PayToSkip(duration);
            Finish(player, troops);
        }
        else
            Announce(player, player.Timers.Start(TimerKind, duration, new Batch(troops, troops.Total)));
    }

    /// <summary>Each kind's time is cut to whole seconds, as on the hospital screen; no bonus shortens it.</summary>
    private static TimeSpan Duration(TroopSet troops) =>
        TimeSpan.FromSeconds(troops.Groups.Sum(group => (long)(group.Troop.HealRequirements.Time * group.Amount)));

    private static void Announce(Player player, GameTimer timer) =>
        player.Push("onRefreshHealTroopsTimer", timer.Describe(player));

    /// <summary>
    /// Timed and instant healing both end here, so listeners need not tell them apart.
    /// </summary>
    private static void Finish(Player player, TroopSet troops)
    {
        player.Get<Army>().Home.Add(troops);
        player.Push("onFinishHealTroopsTimer");
        player.Raise(new TroopsHealed(troops));
    }
}
