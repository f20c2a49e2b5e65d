/*
 * Raised by ConstructionArea once a building has its new level.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Construction;

public sealed record BuildingFinished(BuildingType Type, int Level);
