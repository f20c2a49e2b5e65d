/*
 * Tells which troop a player trained and how many; TutorialArea listens for it.
 */
using Zund.LocalServer.City;

namespace Zund.LocalServer.Troops;

public sealed record TroopsTrained(Troop Troop, int Amount);
