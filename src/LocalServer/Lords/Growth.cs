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
            var table = LordTable.Instance;
            var isIdler = lord.HeadStart < table.Idlers.HeadStart && world.Peek<Founding>()!.HasIdlers;
            var pace = lord.Zeal * (isIdler ? table.Idlers.Pace : 1);
            var days = lord.HeadStart + pace * stage * table.StageHours / 24;
            var level = BuildingTable.Levels.Last(level => table.DaysToCastleLevel.Exact(level) <= days);
            var standing = new Standing(lord, days, level, IsFirst: grown is null);
            world.Areas.ForEach(area => area.Grow(player, standing));
            player.Set(new Growth(stage));
        }
        player.MarkBaseline();
    }
}
