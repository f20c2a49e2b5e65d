namespace Zund.LocalServer.Marches;

/// <summary>A joint attack, from its call until its fight is over. Part of the world's state, under its caller's id.</summary>
public sealed class Rally
{
    public int OwnerId { get; init; }
    public int AllianceId { get; init; }

    /// <summary>As it was at the call.</summary>
    public required Site Target { get; init; }
    public int Minutes { get; init; }
    public DateTimeOffset StartsAt { get; init; }
    public long Capacity { get; init; }

    /// <summary>The caller's march, and then the others in the order of their joining, also those still on their way.</summary>
    public List<long> MarchIds { get; init; } = [];
    public bool HasSetOut { get; set; }

    /// <summary>The humans who know of it; true for those on its side.</summary>
    public Dictionary<int, bool> Told { get; set; } = [];

    public List<March> Marches(World world) => MarchIds.ConvertAll(id => world.Peek<March>(id)!);

    public long Troops(World world) => Marches(world).Sum(march => march.Troops.Total);

    public int Stragglers(World world) =>
        Marches(world).Count(march => march is { Type: MarchType.RallyJoin, IsOutbound: true });

    /// <summary>False once a march has been turned, stationed or sent home.</summary>
    internal bool IsServedBy(March march) =>
        march.Phase is MarchPhase.Moving or MarchPhase.Rallied
        && (
            march.OwnerId == OwnerId
                ? march.Type == MarchType.Rally
                : march.Type == MarchType.RallyJoin && march.TargetPlayerId == OwnerId
        );
}
