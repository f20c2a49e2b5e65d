/*
 * Maps a rarity to the sprite names and colours of a pack's card. PromoCard asks Of for the entry,
 * and each card picks the header sprite that suits its shape.
 */
namespace tovo.Store;

/// <summary>The sprites and colours that a rarity gives a pack's card.</summary>
public sealed record RarityStyle(string Colour, string SmallHeader, string StraightHeader, Color HeaderTint, Color Text)
{
    /// <summary>
    /// The order is the key: Of uses the distance from ItemRarity.Common as the index, so Common
    /// gives green and the third rarity above it yellow.
    /// </summary>
    public static readonly RarityStyle[] All =
    [
        new(
            "green",
            "small-green-header",
            "straight-header-green",
            Color.Bytes(135, 207, 106),
            Color.Bytes(36, 90, 26)
        ),
        new("blue", "small-blue-header", "straight-header-blue", Color.Bytes(213, 249, 255), Color.Bytes(26, 98, 163)),
        new(
            "purple",
            "small-purple-header",
            "straight-header-purple",
            Color.Bytes(255, 148, 200),
            Color.Bytes(150, 66, 155)
        ),
        new("yellow", "small-orange-header", "straight-header", Color.Bytes(255, 213, 213), Color.Bytes(163, 90, 26)),
    ];

    public string Holder => $"vertical-pack-{Colour}-holder";
    public string VerticalHeader => $"vertical-pack-{Colour}-header-background";

    /// <summary>
    /// An index below zero or past the end gives null, which PromoCard.SetStyle takes as "change
    /// nothing".
    /// </summary>
    public static RarityStyle? Of(ItemRarity rarity) => All.ElementAtOrDefault(rarity - ItemRarity.Common);
}
