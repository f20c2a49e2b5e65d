using Zund.LocalServer.Bonuses;
using Zund.LocalServer.Chat;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Marches;

/// <summary>The life of a rally: its call, its start and its end.</summary>
public static class Rallies
{
    internal const string StartTimer = "rallyStart";
    private static readonly int[] Preparations = [5, 15, 30, 60, 480];

    public static RallyGoal GoalOf(this World world, Rally rally) => world.Loop.Registry.RallyGoals[rally.Target.Kind];

    /// <param name="order">As for <see cref="Muster.Raise"/>.</param>
    internal static void Call(Player caller, Tile place, int minutes, Fields order)
    {
        var world = caller.World;
        Require(Preparations.Contains(minutes));
        var (site, goal) = Aim(caller, place);
        var rally = new Rally
        {
            OwnerId = caller.Id,
            AllianceId = world.Summary(caller.Id).AllianceId,
            Target = site,
            Minutes = minutes,
            StartsAt = world.Now.AddMinutes(minutes),
            Capacity = CapacityOf(caller, site),
        };
        Require(rally.AllianceId > 0, "ServerRallyNeedsAlliance");
        Require(world.Peek<Rally>(caller.Id) is null, "ServerRallyCalledAlready");
        if (BarTo(world, rally.AllianceId, site) is { } reason)
            throw Refuse(reason);

        var head = Muster.Raise(caller, MarchType.Rally, order);
        Require(head.March.Troops.Total <= rally.Capacity, "ServerRallyTooLarge");
        goal.Enlist(head, site);

        // The client starts the caller's countdown only when he joins a rally that it knows.
        RallyNews.Announce(world, world.Set(rally, caller.Id));
        rally.MarchIds.Add(head.March.Id);
        head.Stay(MarchPhase.Rallied);
        world.Timers.Start(StartTimer, TimeSpan.FromMinutes(minutes), id: caller.Id);
        caller.Raise(new RallyCalled(rally));
    }

    /// <summary>Why an alliance may not call a rally against a site; null when it may.</summary>
    internal static string? BarTo(World world, int allianceId, Site site) =>
        world.PeekAll<Rally>().Exists(rally => rally.AllianceId == allianceId && rally.Target.Tile == site.Tile)
            ? "OneRallyPerPlayerPerAllianceMessage"
            : world.Loop.Registry.RallyGoals[site.Kind].Bar(world, site);

    /// <summary>Sends all home, and that ends it. They hear why.</summary>
    /// <param name="reason">The term for why nothing came of it; null when its caller wants it so.</param>
    internal static void Disband(World world, Rally rally, string? reason = null)
    {
        foreach (var member in rally.Marches(world).Select(march => world.GetPlayer(march.OwnerId)))
        {
            if (reason != null)
                MarchNews.TellWhyItTurns(member, reason);
            else if (member.Id != rally.OwnerId)
                member.Inform("LetterRallyOff", ("NAME", world.Summary(rally.OwnerId).Name));
        }
        var head = world.Open(rally.Marches(world)[0]);
        if (head.March.FightId is { } fight)
            Fighting.Retreat(world, fight);
        else
            head.GoHome();
    }

    /// <summary>Once its time is up, it waits only for those who are still on their way to it.</summary>
    internal static void SetOutIfReady(World world, Rally rally)
    {
        if (rally.HasSetOut || world.Now < rally.StartsAt || rally.Stragglers(world) > 0)
            return;
        var hindrance =
            WhyPointless(world, rally) ?? world.GoalOf(rally).Hindrance(world.GetPlayer(rally.OwnerId), rally.Target);
        if (hindrance != null)
        {
            Disband(world, rally, hindrance);
            return;
        }

        rally.HasSetOut = true;
        var party = world.Open(rally.Marches(world));
        var holder = world.FindPlayer(world.GoalOf(rally).HolderOf(world, rally.Target));
        party[0]
            .Lead(
                party[1..],
                rally.Target.Tile,
                slowedBy: holder?.EffectiveBonus(BonusType.RallyMarchSpeedDebuff) ?? 0
            );
    }

    /// <summary>The term for why there is nobody left to fight; null while there is.</summary>
    internal static string? WhyPointless(World world, Rally rally)
    {
        var target = rally.Target;
        if (world.Land.At(target.Tile) is not { } site || (site.Kind, site.Type) != (target.Kind, target.Type))
            return "ServerNoSuchTarget";
        var holder = world.FindSummary(world.GoalOf(rally).HolderOf(world, target));
        return holder?.AllianceId == rally.AllianceId ? "ServerTargetIsAlly" : null;
    }

    /// <summary>Keeps the rallies in step with a march that is in one, or that defends against one.</summary>
    internal static void Follow(World world, MarchChanged change)
    {
        var march = change.March;
        foreach (var rally in world.PeekAll<Rally>())
        {
            if (rally.MarchIds.Contains(march.Id) && world.Find<Rally>(rally.OwnerId) is { } own)
                FollowMember(world, own, march);
            else if (RallyNews.Defends(march, rally))
                RallyNews.TellOfReinforcement(world, rally, march, hasLeft: false);
            else if (
                change.WasAt == rally.Target.Tile
                && (change.Was == MarchPhase.Garrisoned || change.WasType == MarchType.Reinforce)
            )
                RallyNews.TellOfReinforcement(world, rally, march, hasLeft: true);
        }
    }

    private static void FollowMember(World world, Rally rally, March march)
    {
        var hasLeft = !rally.IsServedBy(march);
        if (hasLeft)
            rally.MarchIds.Remove(march.Id);
        if (hasLeft && march.OwnerId == rally.OwnerId)
        {
            End(world, rally);
            return;
        }

        RallyNews.TellOfMember(world, rally, march, hasLeft);
        SetOutIfReady(world, rally);
    }

    private static void End(World world, Rally rally)
    {
        var members = world.Open(rally.Marches(world));
        world.Remove<Rally>(rally.OwnerId);
        world.Timers.Cancel(StartTimer, rally.OwnerId);
        RallyNews.TellEnd(world, rally);

        // After a fight, its errand says what becomes of them.
        if (!rally.HasSetOut)
            members.ForEach(member => member.GoHome());
    }

    private static (Site, RallyGoal) Aim(Player caller, Tile place)
    {
        Require(place.KingdomId == caller.Profile.KingdomId, "ServerOtherKingdom");
        var site = caller.World.Land.At(place) ?? throw Refuse("ServerNoSuchTarget");
        var goal =
            caller.World.Loop.Registry.RallyGoals.GetValueOrDefault(site.Kind) ?? throw Refuse("ServerNoSuchTarget");
        return goal.Hindrance(caller, site) is { } reason ? throw Refuse(reason) : (site, goal);
    }

    private static long CapacityOf(Player caller, Site site)
    {
        var town = caller.Get<Town>();
        Require(town.LevelOf(BuildingType.HallOfWar) > 0, "ServerNeedsHallOfWar");
        var research =
            site.Kind == SiteKind.Wonder ? ResearchType.WonderRallyCapacity : ResearchType.AttackRallyCapacity;
        return town.Total(BuildingType.HallOfWar, BuildingStat.TotalRallyCapacity)
            + (long)town.LevelOf(research) * ResearchTable.Of(research).PerLevel;
    }
}
