using Zund.LocalServer;

namespace Zund.Bench;

/// <summary>A route that does nothing but load the player.</summary>
internal sealed class StandInArea : Area
{
    public override void Register(Registry on) => on.Route("bench.touch", request => request.Player.Id);
}
