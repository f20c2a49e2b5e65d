/*
 * None is 99, not 0, so a default value matches no member and a numeric comparison puts None above
 * Legendary.
 */
namespace tovo.Items;

public enum ItemRarity
{
    Common = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
    None = 99,
}
