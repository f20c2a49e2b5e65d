/*
 * Tells a tree branch whether to draw a lock, an hourglass, a gold frame or a plain card.
 */
namespace tovo.Alliances;

public enum ResearchState
{
    Active,
    Locked,
    InProgress,
    MaxLevel,
}
