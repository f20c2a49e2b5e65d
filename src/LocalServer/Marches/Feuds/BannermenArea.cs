using Zund.LocalServer.City;

namespace Zund.LocalServer.Marches;

/// <summary>Lords who call rallies for a human's alliance, and who answer the call of any rally, one after another.</summary>
public sealed class BannermenArea : Area
{
    private const string AnswerTimer = "rallyAnswer";
    private static readonly TimeSpan AnswerTime = TimeSpan.FromSeconds(20);

    private static FeudTable Table => FeudTable.Instance;

    public override void Register(Registry on)
    {
        on.LordDeed(
            "rally",
            every: TimeSpan.FromMinutes(25),
            (lord, human) => Lords.Allies(lord, human) && Lords.Neighbours(lord, human),
            Call
        );
        on.Event<RallyCalled>((caller, _) => caller.World.Timers.Restart(AnswerTimer, AnswerTime, id: caller.Id));
        on.WorldTimer(AnswerTimer, (world, timer) => Ask(world, (int)timer.Id));
    }

    private static void Call(Player lord, Player human)
    {
        var world = lord.World;
        if (
            !lord.MayCallRally()
            || world.PeekAll<Rally>().Exists(rally => rally.AllianceId == world.Summary(lord.Id).AllianceId)
        )
            return;

        var targets = world.Land.Near(lord.Profile.Castle, Table.RallyReach).Where(site => Tempts(lord, site)).ToList();
        if (targets.Count == 0)
            return;
        var room = lord.Get<Town>().Total(BuildingType.HallOfWar, BuildingStat.TotalRallyCapacity);
        lord.CallRally(targets[world.Random.Next(targets.Count)].Tile, lord.Detach(count: room / 3.0));
    }

    private static bool Tempts(Player lord, Site site) =>
        lord.World.Loop.Registry.RallyGoals.TryGetValue(site.Kind, out var goal)
        && goal.Tempts(lord, site)
        && goal.Bar(lord.World, site) is null
        && goal.Hindrance(lord, site) is null;

    private static void Ask(World world, int callerId)
    {
        if (!world.LordsAct || world.Peek<Rally>(callerId) is not { } rally || world.Now >= rally.StartsAt)
            return;
        if (rally.Marches(world).Skip(1).Count(march => world.IsLord(march.OwnerId)) >= Table.MostLordsInRally)
            return;

        // Sooner or later, but all within its first half, so that it seldom has to wait for them.
        if (rally.StartsAt - world.Now > TimeSpan.FromMinutes(rally.Minutes) / 2)
            world.Timers.Start(
                AnswerTimer,
                AnswerTime * (0.5 + world.Random.NextDouble()) * rally.MarchIds.Count,
                id: callerId
            );
        // A caller whose link has just broken still counts on them when he is back.
        if (world.Online.Count > 0)
            world.Afterwards(next => Answer(next, callerId));
    }

    private static void Answer(World world, int callerId)
    {
        if (world.Peek<Rally>(callerId) is not { } rally)
            return;
        var (caller, members) = (world.Summary(callerId), rally.Marches(world).ConvertAll(march => march.OwnerId));
        // Small lords have few men to give, and the places are few.
        var joiner =
            world.DrawLord(lord => MayJoin(lord) && lord.CastleLevel >= Table.BannermenFromCastleLevel)
            ?? world.DrawLord(MayJoin);
        joiner?.JoinRally(rally);

        bool MayJoin(PlayerSummary lord) =>
            Lords.Allies(lord, caller)
            && lord.Castle.DistanceTo(caller.Castle) <= Table.RallyReach
            && !members.Contains(lord.Id);
    }
}
