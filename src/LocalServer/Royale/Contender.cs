using Zund.LocalServer.Bonuses;
using Zund.LocalServer.City;

namespace Zund.LocalServer.Royale;

/// <summary>Held only while a player's castle stands in the arena.</summary>
public sealed class Contender
{
    public sealed record Boost(int Bonus, DateTimeOffset FinishAt);

    public long MatchId { get; init; }

    /// <summary>Where the castle stood before.</summary>
    public Tile Home { get; init; }

    /// <summary>Those of his arena troops that are in the castle.</summary>
    public TroopSet Troops { get; init; } = [];

    /// <summary>By <see cref="BoostKind.Key"/>. Those that have ended stay listed.</summary>
    public Dictionary<string, Boost> Boosts { get; init; } = [];

    /// <summary>The weight of the loot that he has won.</summary>
    public long Gathered { get; set; }
    public long Kills { get; set; }
    public int Eliminations { get; set; }
}
