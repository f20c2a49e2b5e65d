using Zund.LocalServer.Battles;

namespace Zund.LocalServer.Marches;

// What marches raise. All but the first and the last reach on.Event, with the player whose march it is.

/// <summary>A world event: a march has set out, turned, stopped, lost troops or come home.</summary>
/// <param name="Was">Its phase before.</param>
/// <param name="WasAt">Its target before.</param>
public sealed record MarchChanged(March March, MarchPhase Was, Tile WasAt, MarchType WasType);

/// <summary>He has sent a march on an errand, from home or by turning it.</summary>
public sealed record MarchSent(March March);

/// <summary>Joining one is a <see cref="MarchSent"/>.</summary>
public sealed record RallyCalled(Rally Rally);

/// <summary>Raised as the army leaves the field, so a listener can still add to its packs.</summary>
public sealed record FieldGathered(March March, Site Field, long Amount);

/// <summary>Raised for each player on either side.</summary>
public sealed record BattleFought(BattleResult Result, FighterResult Own, Tile Place, bool IsAttacker, bool HasWon);

public sealed record CastlePlundered(Dictionary<ResourceType, long> Loot);

public sealed record TargetScouted(Site Site, bool IsHidden);

public sealed record CellExplored(Cell Cell);

public sealed record ResourcesDelivered(int ReceiverId, Dictionary<ResourceType, long> Resources);

public sealed record CastleTeleported(Tile From);

/// <summary>A world event: the king's share of a trade's tax. Without a king it is lost, like the rest of the tax.</summary>
public sealed record KingsTaxLevied(int KingdomId, Dictionary<ResourceType, long> Resources);
