/*
 * Binds rallies into the registry: the orders to call, cancel and join one, the timer that starts
 * it, and the world events that may change it. Orders, timer and march changes go straight to
 * Rallies. A changed tile goes through ReviewLater, which only picks out rallies that no longer
 * fit the world, and then Review, which disbands them, sends leavers home or announces them anew.
 */
namespace Zund.LocalServer.Marches;

/// <summary>The orders for rallies, and what in the world can break one up.</summary>
public sealed class RalliesArea : Area
{
    public override void Register(Registry on)
    {
        on.Route(
            "city.cityHandler.startRally",
            request => Rallies.Call(request.Player, Tile.Read(request), request.Int("minutes"), request)
        );
        on.Route("city.cityHandler.cancelRally", Cancel);
        on.Errand(MarchType.RallyJoin, SiteKind.Castle, new Joining());
        on.Rally(SiteKind.Castle, new CastleGoal(), new Siege());
        on.WorldTimer(Rallies.StartTimer, (world, timer) => Rallies.SetOutIfReady(world, world.Find<Rally>(timer.Id)!));
        on.TimerFailed<World>(
            Rallies.StartTimer,
            (world, timer) => Rallies.Disband(world, world.Find<Rally>(timer.Id)!)
        );
        on.WorldEvent<MarchChanged>(Rallies.Follow);

        // A castle's tile also changes when its owner joins or leaves an alliance.
        on.WorldEvent<TileChanged>((world, _) => ReviewLater(world));
    }

    public override void DescribeInitialState(Player player, JsonObject state) =>
        state.Merge(RallyNews.DescribeAll(player));

    private static void Cancel(Request request) =>
        Rallies.Disband(
            request.World,
            request.World.Peek<Rally>(request.PlayerId) ?? throw Refuse("ServerNoSuchRally")
        );

    private static void ReviewLater(World world)
    {
        // Only the owner's id is handed on, since the rally may have changed or ended by the time
        // Review runs and has to be looked up again.
        foreach (var rally in world.PeekAll<Rally>().Where(rally => IsOutOfDate(world, rally)))
            world.Afterwards(next => Review(next, rally.OwnerId));
    }

    /// <summary>
    /// Told is compared as pairs of id and side, so a human who changes sides makes the rally out
    /// of date even if the ids are the same.
    /// </summary>
    private static bool IsOutOfDate(World world, Rally rally) =>
        WhyPointless(world, rally) != null
        || Leavers(world, rally).Count > 0
        || !RallyNews.Audience(world, rally).ToHashSet().SetEquals(rally.Told);

    /// <summary>
    /// Once the rally has set out, a vanished or allied target no longer ends it here.
    /// </summary>
    private static string? WhyPointless(World world, Rally rally) =>
        rally.HasSetOut ? null : Rallies.WhyPointless(world, rally);

    private static void Review(World world, int ownerId)
    {
        if (world.Peek<Rally>(ownerId) is { } lost && WhyPointless(world, lost) is { } reason)
            Rallies.Disband(world, lost, reason);
        // Leavers are read anew on each pass, because a march sent home drops out of MarchIds
        // through Rallies.Follow. If the caller himself has left, the whole rally is disbanded.
        while (world.Peek<Rally>(ownerId) is { } current && Leavers(world, current) is [var leaver, ..])
        {
            if (leaver.OwnerId == ownerId)
                Rallies.Disband(world, current);
            else
                world.Open(leaver).GoHome();
        }
        if (world.Find<Rally>(ownerId) is { } rally)
            RallyNews.Announce(world, rally);
    }

    /// <summary>The marches of those who have left its alliance.</summary>
    private static List<March> Leavers(World world, Rally rally) =>
        rally
            .Marches(world)
            .FindAll(march => march.FightId is null && world.Summary(march.OwnerId).AllianceId != rally.AllianceId);
}
