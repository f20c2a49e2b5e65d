namespace tovo;

/// <summary>What a promotion asks for. The level is also the cap of the rank below.</summary>
public sealed record CommanderRank(uint LevelRequired, uint PointItemsRequiredForUpgrade);
