using Zund.LocalServer.City;
using Zund.LocalServer.Royale;

namespace Zund.LocalServer.Marches;

/// <summary>A lord's orders to his army. They go through the routes, so what would be refused a human is refused him.</summary>
public static class Warpath
{
    private const int CastleLevelsPerTier = 7;

    private static FeudTable Table => FeudTable.Instance;

    /// <summary>The power of a raid that a player with this castle can beat, if he has kept up.</summary>
    public static double FairRaidOn(int castleLevel)
    {
        var tier = Math.Min(1 + castleLevel / CastleLevelsPerTier, TroopTable.HighestTrainedTier);
        var march = BuildingTable.Of(BuildingType.Castle).StatAt(BuildingStat.MarchCapacity, castleLevel);
        return Table.RaidShare * march * TroopTable.Of(tier, TroopType.Infantry).Power;
    }

    /// <summary>A human who has not kept up is raided more gently: a raid should stir him, not ruin him.</summary>
    public static double FairRaidOn(World world, PlayerSummary victim)
    {
        var most = FairRaidOn(victim.CastleLevel);
        if (victim.IsLord)
            return most;
        var army =
            (world.PeekPlayer<Army>(victim.Id)?.Home.Power ?? 0)
            + world.MarchesOf(victim.Id).Sum(march => march.Troops.Power);
        return Math.Min(most, Math.Max(Table.LeastRaidPower, Table.ShareOfArmy * army));
    }

    /// <summary>A cross-section of the troops at home, within all of these limits and leaving a guard.</summary>
    public static TroopSet Detach(
        this Player lord,
        double power = double.MaxValue,
        double load = double.MaxValue,
        double count = double.MaxValue
    )
    {
        var home = lord.Get<Army>().Home;
        Require(home.Total > 0, "ServerNotEnoughTroops");
        var size = Math.Min(count, lord.Get<Town>().Total(BuildingType.Castle, BuildingStat.MarchCapacity));
        double[] limits = [Table.ShareThatLeaves, power / home.Power, load / home.Load, size / home.Total];
        return home.Share(limits.Min());
    }

    public static void SendMarch(this Player lord, MarchType type, Tile target, TroopSet? troops = null) =>
        lord.Ask(
            "city.cityHandler.startMarch",
            new
            {
                type,
                finishCoordinateX = target.X,
                finishCoordinateY = target.Y,
                troops,
                useHero = type is MarchType.Attack or MarchType.AttackMonster && lord.LordIsHome(),
            }
        );

    public static bool MayCallRally(this Player lord) =>
        lord.World.Summary(lord.Id).AllianceId > 0
        && lord.Get<Town>().LevelOf(BuildingType.HallOfWar) > 0
        && lord.World.Peek<Rally>(lord.Id) is null;

    public static bool MayCallRally(this Player lord, Tile target) =>
        lord.MayCallRally()
        && lord.World.Land.At(target) is { } site
        && Rallies.BarTo(lord.World, lord.World.Summary(lord.Id).AllianceId, site) is null;

    public static void CallRally(this Player lord, Tile target, TroopSet troops) =>
        lord.Ask(
            "city.cityHandler.startRally",
            new
            {
                minutes = 5,
                target.X,
                target.Y,
                troops,
                useHero = lord.LordIsHome(),
            }
        );

    /// <summary>He leaves room for the others, and against a human he adds only a little.</summary>
    public static void JoinRally(this Player lord, Rally rally)
    {
        var world = lord.World;
        var victim = world.FindSummary(world.GoalOf(rally).HolderOf(world, rally.Target));
        var power = victim is { IsLord: false }
            ? FairRaidOn(world, victim) / (2 * Table.MostLordsInRally)
            : double.MaxValue;
        var troops = lord.Detach(power, count: (rally.Capacity - rally.Troops(world)) / (double)Table.MostLordsInRally);
        lord.SendMarch(MarchType.RallyJoin, world.Summary(rally.OwnerId).Castle, troops);
    }
}
