/*
 * Keeps a world timer going while lords act and someone is online, and rolls dice for each human
 * and each registered deed. A login or a call to Stir starts the timer, and TakeTurn stops it once
 * nobody is left. Visit only rolls; a deed that comes up runs later in Do, which draws the lord
 * then.
 */
using Zund.LocalServer.Royale;

namespace Zund.LocalServer;

/// <summary>Gives the lords their turns while a human is online.</summary>
public sealed class DeedsArea : Area
{
    private const string Turn = "lordsTurn";
    private const string LaterVisits = "lordsVisits";
    private const int MostVisitsAtOnce = 10;

    private static readonly TimeSpan Period = TimeSpan.FromSeconds(5);

    public override void Register(Registry on)
    {
        on.WorldTimer(Turn, (world, _) => TakeTurn(world));
        on.WorldTimer(LaterVisits, (world, timer) => Visit(world, timer.Details.To<int[]>()));
    }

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
        // All at once they would keep everybody waiting, so the lords spread a large crowd over their turn.
        var groups = world.Online.Chunk(MostVisitsAtOnce).ToList();
        Visit(world, groups[0]);
        // With 25 humans the three groups come 0, 1.7 and 3.3 seconds into the turn; the index as
        // id keeps their timers apart.
        foreach (var (index, humans) in groups.Index().Skip(1))
            world.Timers.Restart(LaterVisits, Period * index / groups.Count, humans, id: index);
    }

    private static void Visit(World world, int[] humanIds)
    {
        foreach (var humanId in humanIds.Where(id => world.IsOnline(id) && !world.IsInMatch(id)))
        {
            foreach (var deed in world.Loop.Registry.Deeds.Values)
            {
                // A deed with a mean of ten minutes has a chance of 5 / 600 each turn.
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
