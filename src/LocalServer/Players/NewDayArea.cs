/*
 * Sets a daily timer for the whole world and, when it fires, pushes "onNewDay" to the players
 * online. Tell gathers one state object from just those areas that say they change at midnight.
 */
namespace Zund.LocalServer;

/// <summary>Tells whoever stays online over midnight, UTC, what the new day has brought.</summary>
public sealed class NewDayArea : Area
{
    private const string Midnight = "newDay";

    public override void Register(Registry on) =>
        on.WorldTimer(Midnight, (world, _) => world.Online.ConvertAll(world.GetPlayer).ForEach(Tell));

    public override void Started(World world) => world.Timers.RepeatByTheClock(Midnight, TimeSpan.FromDays(1));

    private static void Tell(Player player)
    {
        var state = new JsonObject();
        foreach (var area in player.World.Areas.Where(area => area.ChangesAtMidnight))
            area.DescribeInitialState(player, state);
        player.Push("onNewDay", state);
    }
}
