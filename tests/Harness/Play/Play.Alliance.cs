using Zund.LocalServer.Alliances;

namespace Zund.Harness;

public sealed partial class Play
{
    public Play OpenAlliance() => Tap("Alliance").Wait(1);

    /// <summary>Takes the player out of his alliance, as a kick would.</summary>
    public Play WithoutAlliance()
    {
        Server.With(player => player.Leave());
        return Wait(1);
    }

    public Play WithAllianceRank(int rank)
    {
        Server.With(player => player.SetRank(rank));
        return Wait(1);
    }

    /// <summary>Has the lord do a deed that sends a march to the player, and waits until that has arrived.</summary>
    public Play AwaitFrom(string lord, string deed)
    {
        var id = Lord(lord).Does(deed).Id;
        var seconds = Server.InWorld(world => LocalServer.Marches.Expeditions.MarchesOf(world, id)[^1].Leg.Seconds);
        return Wait(seconds + 1);
    }
}
