/*
 * Tells listeners which troops HealingArea has just put back into Home.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Troops;

public sealed record TroopsHealed(TroopSet Troops);
