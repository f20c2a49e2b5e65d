/*
 * Pins each season to an explicit number, with gaps between some.
 */
namespace Zund.LocalServer.Events;

/// <summary>By the client's numbers.</summary>
public enum Season
{
    None = 0,
    Halloween = 1,
    Christmas = 2,
    Thanksgiving = 3,
    Chinese = 4,
    Easter = 6,
    Winter = 11,
}
