/*
 * Raised when a village has given its gift; Recruits is empty if that held no troops.
 */
namespace Zund.LocalServer.Map;

public sealed record VillageVisited(Tile Tile, City.TroopSet Recruits);
