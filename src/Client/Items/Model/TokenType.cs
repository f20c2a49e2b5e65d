/*
 * Grades event tokens; None is the fallback ItemToken passes when parsing.
 */
namespace tovo.Items;

public enum TokenType
{
    None,
    Common,
    Rare,
}
