/*
 * Tells apart the two sides of a battle.
 */
namespace tovo.Reports;

public enum BattleSide
{
    Attacker,
    Defender,
}
