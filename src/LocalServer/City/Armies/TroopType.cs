/*
 * Numbers the kinds of troop from 1, so a default value of 0 names none.
 */
namespace Zund.LocalServer.City;

public enum TroopType
{
    Infantry = 1,
    Ranged = 2,
    Cavalry = 3,
    Siege = 4,
}
