/*
 * Holds shared star sprites, text colours and the look of each rarity. The two lookups read one
 * table, so a rarity's sprite and colour are kept together, and each has its own answer for a
 * rarity that is not listed.
 */
namespace tovo.Heroes;

/// <summary>The colours and sprites that the commanders' screens and the newer troop selection share.</summary>
public static class TroopsAndCommandersCommonData
{
    public const string commanderRankStar = "icon_star";
    public const string commanderRankDisabledStar = "icon_star_empty";

    public static readonly Color MonsterFightDificultyEasy_TextColor = Palette.Green;
    public static readonly Color MonsterFightDificultyMedium_TextColor = Color.Hex(0xC99A1E);
    public static readonly Color MonsterFightDificultyHard_TextColor = Color.Hex(0xD9691F);
    public static readonly Color MonsterFightDificultyImpossible_TextColor = Palette.Danger;
    public static readonly Color commanderTalentPartsHaveEnoughColor = Palette.BrightGood;
    public static readonly Color commanderTalentPartsNotEnoughColor = Palette.BrightDanger;
    public static readonly Color commanderDisabledStarColor = Color.White.WithAlpha(0.66f);

    private static readonly Dictionary<ItemRarity, (string Sprite, Color Color)> rarityBkgPairs = new()
    {
        [ItemRarity.Common] = ("slot_common", Color.Hex(0x5FA845)),
        [ItemRarity.Rare] = ("slot_rare", Color.Hex(0x3F86D0)),
        [ItemRarity.Epic] = ("slot_epic", Color.Hex(0x9456C8)),
        [ItemRarity.Legendary] = ("slot_legendary", Color.Hex(0xEE9A2A)),
    };

    /// <summary>
    /// An unlisted rarity yields the default pair, whose sprite is null, so callers have to handle
    /// null.
    /// </summary>
    public static string? GetBackgroundSpriteForRarity(ItemRarity rarity) =>
        rarityBkgPairs.GetValueOrDefault(rarity).Sprite;

    /// <summary>
    /// Tests for the entry explicitly so that an unlisted rarity gives white and not the default
    /// value of Color.
    /// </summary>
    public static Color GetBackgroundColorForRarity(ItemRarity rarity) =>
        rarityBkgPairs.TryGetValue(rarity, out var look) ? look.Color : Color.White;
}
