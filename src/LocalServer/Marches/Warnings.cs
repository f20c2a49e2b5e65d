/*
 * Keeps each player informed of marches heading for him or for a tile he holds. Update runs Warn
 * for the changed march and for others that share its present or former target; Warn asks
 * Concerned who is affected, pushes the differences and stores the list in March.Warned.
 * DescribeAll reads that same list for a player's full view, and Describe limits the details by
 * watchtower level.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Heroes;

namespace Zund.LocalServer.Marches;

/// <summary>Tells a player of the marches that come his way, and as much of each as his watchtower can make out.</summary>
internal static class Warnings
{
    /// <summary>
    /// Stands in for the real level when the viewer's castle is in the arena. It passes every
    /// threshold in Describe, the highest of which is 19.
    /// </summary>
    private const int ArenaWatchtowerLevel = 22;

    public static IEnumerable<object> DescribeAll(Player player) =>
        from march in player.World.AllMarches()
        where march.Warned.Contains(player.Id)
        select Describe(player.World, march, player.Id);

    /// <summary>A march that comes or goes also changes whom the others at its targets threaten.</summary>
    public static void Update(World world, March changed, Tile formerTarget)
    {
        Warn(world, changed, isNews: true);
        // The former target matters too: a holder who has left it no longer needs the warnings
        // about marches bound there.
        var others = world
            .AllMarches()
            .Where(other => other.Id != changed.Id && (other.Target == changed.Target || other.Target == formerTarget));
        foreach (var other in others.Where(other => other.IsOutbound))
            Warn(world, world.Open(other).March, isNews: false);
    }

    /// <summary>
    /// With isNews all concerned get the description again, because the march itself has changed.
    /// Otherwise only those not yet in Warned get it. In both cases those no longer concerned are
    /// told that it is over.
    /// </summary>
    private static void Warn(World world, March march, bool isNews)
    {
        var concerned = Concerned(world, march)
            .Where(id => id != march.OwnerId && !world.IsLord(id))
            .Distinct()
            .ToList();
        foreach (var id in march.Warned.Except(concerned))
            world.Push(id, "onFinishIncomingMarch", new { march.Id });
        foreach (var id in isNews ? concerned : concerned.Except(march.Warned))
            world.Push(id, "onRefreshIncomingMarch", Describe(world, march, id));
        // Stored last, as both differences above need the former list.
        march.Warned = concerned;
    }

    private static IEnumerable<int> Concerned(World world, March march)
    {
        if (!march.IsOutbound || march.Type is MarchType.Explore or MarchType.AttackMonster)
            return [];
        if (march.TargetPlayerId != 0)
            return [march.TargetPlayerId];
        // Gatherers bound for the same tile warn each other before anyone holds it. The query can
        // also match the march itself; Warn drops its owner.
        return from other in world.AllMarches()
            where
                other.Target == march.Target
                && (
                    other.IsHolding
                    || (other.IsOutbound && other.Type == MarchType.Gather && march.Type == MarchType.Gather)
                )
            select other.OwnerId;
    }

    private static object Describe(World world, March march, int viewerId)
    {
        var (viewer, sender, troops) = (
            world.Summary(viewerId),
            world.Summary(march.OwnerId),
            world.TroopsBehind(march)
        );
        var level = viewer.Castle.KingdomId == Kingdom.Arena.Id ? ArenaWatchtowerLevel : viewer.WatchtowerLevel;
        var alliance = level >= 9 ? world.Peek<Alliance>(sender.AllianceId) : null;
        // Each detail has its own threshold. At level 12 the viewer gets the sender's name, castle
        // and alliance and an estimated total, but no troops by kind, which are estimated from 13
        // and exact from 15. What he may not see is null.
        return new
        {
            march.Id,
            march.Type,
            playerMarchId = march.Id,
            targetCoordinates = march.Target,
            target = world.Land.At(march.Target)?.Kind == SiteKind.Wonder ? "wonder" : null,
            real_time = march.Leg.Seconds,
            time_left = march.Leg.SecondsLeft(world.Present),
            playerName = level >= 5 ? sender.Name : null,
            playerCoordinates = level >= 5 ? sender.Castle : (Tile?)null,
            allianceName = alliance?.Name,
            allianceAcronym = alliance?.Acronym,
            estimatedTroopsNumber = level >= 15 ? troops.Total
            : level >= 11 ? Estimates.Of(troops.Total)
            : (long?)null,
            troops = level >= 15 ? troops
            : level >= 13 ? (object)Estimates.Of(Estimates.ByKind(troops))
            : null,
            heroLevel = level >= 15 ? LeaderLevel(world, march) : null,
            researches = level >= 19 && !march.Target.IsInArena ? MilitaryResearches(world, sender.Id) : null,
        };
    }

    /// <summary>
    /// Null when no lord leads the march and its CommanderId matches none of the owner's recruited
    /// commanders.
    /// </summary>
    private static int? LeaderLevel(World world, March march) =>
        march.HasLord
            ? (march.Target.IsInArena ? HeroTable.Instance.Arena.Level : world.Summary(march.OwnerId).HeroLevel)
            : world
                .PeekPlayer<Commanders>(march.OwnerId)
                ?.Recruited.Find(commander => commander.Id == march.CommanderId)
                ?.Level;

    private static Dictionary<ResearchType, int>? MilitaryResearches(World world, int playerId) =>
        world
            .PeekPlayer<Town>(playerId)
            ?.Researches.Where(research => Fighters.CountsInBattle(research.Key))
            .ToDictionary();
}
