/*
 * Names the stages a player can start from, by which Seeds.Pick chooses one of three values.
 */
namespace Zund.LocalServer;

public enum Seed
{
    New,
    Midgame,
    Maxed,
}
