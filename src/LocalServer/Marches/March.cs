using Zund.LocalServer.City;

namespace Zund.LocalServer.Marches;

/// <summary>
/// An army, a scout or a caravan from the moment that it leaves until it is home, wherever it stands meanwhile. Part of
/// the world's state, under its id. Change it through an <see cref="Expedition"/>, which tells all who should know.
/// </summary>
public sealed class March
{
    /// <summary>The ids of a player's marches. Part of his state.</summary>
    internal sealed class Roll
    {
        public List<long> Ids { get; init; } = [];
    }

    public long Id { get; init; }
    public int OwnerId { get; init; }
    public MarchType Type { get; set; }
    public MarchPhase Phase { get; set; }

    /// <summary>The present stretch, or the last one while it stands.</summary>
    public required Leg Leg { get; set; }

    /// <summary>The client ignores a record whose time it has seen before.</summary>
    public DateTimeOffset UpdatedAt { get; set; }

    public TroopSet Troops { get; init; } = [];
    public bool HasLord { get; set; }
    public int? CommanderId { get; set; }

    public Dictionary<ResourceType, long> Cargo { get; init; } = [];
    public long Gold { get; set; }

    /// <summary>Counts by item id.</summary>
    public Dictionary<int, int> Items { get; init; } = [];

    /// <summary>Whose castle it was sent to, if to one.</summary>
    public int TargetPlayerId { get; set; }

    /// <summary>Its errand has cost its owner his shield, and forbids him a new one.</summary>
    public bool IsHostile { get; set; }

    /// <summary>Given back if the errand ends without a fight.</summary>
    public int StaminaPaid { get; set; }

    /// <summary>The rally's march that it follows, and fights beside.</summary>
    public long? FollowsId { get; set; }

    /// <summary>While set, it can neither leave nor be sent away.</summary>
    public long? FightId { get; set; }

    /// <summary>The work under way, or else the last that was done since it left home.</summary>
    public Harvest? Harvest { get; set; }

    /// <summary>Who has been told that it is coming.</summary>
    public List<int> Warned { get; set; } = [];

    /// <summary>Where it is going, or where it stands.</summary>
    public Tile Target => Leg.To;

    /// <summary>Its owner is shown an army then, not a march. A rally stays one, and the arena's client lists no armies.</summary>
    public bool IsInBattle => FightId != null && IsOutbound && Type != MarchType.Rally && !Target.IsInArena;
    public bool IsOutbound => Phase == MarchPhase.Moving && !Type.IsHomeward();
    public bool IsHolding => Phase is MarchPhase.Gathering or MarchPhase.Garrisoned;
}
