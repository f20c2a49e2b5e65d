/*
 * Turns resources into troops over time. Start checks that the troop is unlocked and that the
 * batch fits the barracks, starts the timer with the batch in its details and spends the cost;
 * Finish reads the batch back and adds the troops to Home. The client is sent the timer when it
 * starts, when it changes and at log-in.
 */
using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Troops;

/// <summary>Training: one batch at a time, which joins the army when its timer ends.</summary>
public sealed class TrainingArea : Area
{
    public const string TimerKind = "train";

    private sealed record Batch(int Tier, TroopType Type, int Amount);

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.startTrain", Start);
        on.Timer(TimerKind, finished: Finish, changed: Announce);
    }

    // The initial state has no place for this timer.
    public override void LoggedIn(Player player)
    {
        if (player.Timers.Find(TimerKind) is { } timer)
            Announce(player, timer);
    }

    private static void Start(Request request)
    {
        var (player, town) = (request.Player, request.Player.Get<Town>());
        var batch = new Batch(request.Int("tier"), request.Enum<TroopType>("type"), request.Int("amount", min: 1));
        var troop = TroopTable.Of(batch.Tier, batch.Type);
        Require(TroopTable.IsUnlocked(troop, town), "TroopsNeedResearch");
        Require(batch.Amount <= town.Total(BuildingType.Barracks, BuildingStat.Capacity), "ServerOverCapacity");

        // The batch's time is cut as a whole, not per troop: 3 troops at 2.5 seconds make 7.5, and
        // 7 goes to TrainingTime.
        var duration = player.TrainingTime((int)(troop.TrainRequirements.Time * batch.Amount));
        // Refuses while another batch is in training, which is what keeps it to one at a time.
        var timer = player.Timers.Start(TimerKind, duration, batch);
        player.Wallet.Spend(troop.TrainRequirements.Resources, batch.Amount);
        Announce(player, timer);
    }

    private static void Announce(Player player, GameTimer timer) =>
        player.Push("onRefreshTrainTimer", timer.Describe(player));

    private static void Finish(Player player, GameTimer timer)
    {
        var batch = timer.Details.To<Batch>();
        // The batch stores only tier and type, so the troop is looked up again here.
        var troop = TroopTable.Of(batch.Tier, batch.Type);
        player.Get<Army>().Home.Add(troop, batch.Amount);
        player.Push("onFinishTrainTimer");
        player.Raise(new TroopsTrained(troop, batch.Amount));
    }
}
