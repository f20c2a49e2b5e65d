/*
 * Tells a player's side; User casts a number to it, so the order fixes the values 0, 1 and 2.
 */
namespace tovo.Accounts;

public enum PlayerSide
{
    None,
    North,
    South,
}
