using Zund.LocalServer.Royale;

namespace Zund.LocalServer;

/// <summary>Gives the lords their turns while a human is online.</summary>
public sealed class DeedsArea : Area
{
    private const string Turn = "lordsTurn";
    private static readonly TimeSpan Period = TimeSpan.FromSeconds(5);

    public override void Register(Registry on) => on.WorldTimer(Turn, (world, _) => TakeTurn(world));

    public override void LoggedIn(Player player) => Stir(player.World);

    internal static void Stir(World world)
    {
        if (world.LordsAct)
            world.Timers.Repeat(Turn, Period);
    }

    private static void TakeTurn(World world)
    {
        if (!world.LordsAct || world.Online.Count == 0)
        {
            world.Timers.Cancel(Turn);
            return;
        }
        foreach (var humanId in world.Online.Where(id => !world.IsInMatch(id)))
        {
            foreach (var deed in world.Loop.Registry.Deeds.Values)
            {
                if (world.Random.NextDouble() < Period / deed.Every)
                    world.Afterwards(next => Do(next, deed, humanId));
            }
        }
    }

    private static void Do(World world, Registry.Deed deed, int humanId)
    {
        var human = world.Summary(humanId);
        if (world.DrawLord(lord => deed.Among(lord, human)) is { } lord)
            deed.Act(lord, world.GetPlayer(humanId));
    }
}
