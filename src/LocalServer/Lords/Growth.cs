using Zund.LocalServer.City;

namespace Zund.LocalServer;

/// <summary>The stage of the world's age that a lord's state has been raised to. He catches up when he is looked at.</summary>
internal sealed record Growth(int Stage)
{
    public static void CatchUp(Player player, Lord lord)
    {
        var (world, grown) = (player.World, player.Find<Growth>());
        var stage = world.Loop.Roster.StageAt(world.Present);
        if (grown is null || grown.Stage < stage)
        {
            var days = DaysAt(world, lord, stage);
            var standing = new Standing(lord, days, CastleAfter(days), IsFirst: grown is null);
            world.Areas.ForEach(area => area.Grow(player, standing));
            player.Set(new Growth(stage));
        }
        player.MarkBaseline();
    }

    /// <summary>The level of a lord's castle at any time, without the cost of loading him.</summary>
    public static int CastleAt(World world, Lord lord, DateTimeOffset time) =>
        CastleAfter(DaysAt(world, lord, world.Loop.Roster.StageAt(time)));

    private static double DaysAt(World world, Lord lord, int stage)
    {
        var table = LordTable.Instance;
        var isIdler = lord.HeadStart < table.Idlers.HeadStart && world.Peek<Founding>()!.HasIdlers;
        var pace = lord.Zeal * (isIdler ? table.Idlers.Pace : 1);
        return lord.HeadStart + pace * stage * table.StageHours / 24;
    }

    private static int CastleAfter(double days) =>
        BuildingTable.Levels.Last(level => LordTable.Instance.DaysToCastleLevel.Exact(level) <= days);
}
