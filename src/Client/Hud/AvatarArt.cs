/*
 * Maps portrait numbers to looks and offers them as sprites. The hundreds of a number choose the
 * side and its last two digits the place in that side's row of Sides, which FindLook reads for
 * both ways in. Register ties sprite names to Make, whose sprites paint themselves with an
 * AvatarPainter, while LookOf hands out the look itself. A number without a look yields no sprite
 * from Make, but Stranger from LookOf.
 */
using static tovo.UI.AvatarLook;

namespace tovo.UI;

/// <summary>The players' portraits: "avatar_100" onwards for the North and "avatar_200" onwards for the South.</summary>
internal sealed class AvatarArt : ISpriteSource
{
    /// <summary>
    /// Colours are 0xRRGGBB without alpha, which AvatarPainter adds when it paints.
    /// </summary>
    private const uint Fair = 0xF6CDA4,
        Ruddy = 0xEDB48A,
        Tan = 0xD49A66,
        Brown = 0xA86E44,
        Dark = 0x80502F;
    private const uint Blond = 0xE6BC56,
        Ginger = 0xCF6A28,
        Chestnut = 0x7A4822,
        Raven = 0x33282A,
        Silver = 0xD8D8D6;
    private const uint Royal = 0x2F5E9E,
        Crimson = 0xB8382E,
        Forest = 0x3F7F3A,
        Violet = 0x74449C,
        Teal = 0x24868A;

    /// <summary>100 in one picker and 106 in the other.</summary>
    private static readonly AvatarLook Stranger = new(
        Tan,
        Raven,
        Hairstyle.Short,
        Whiskers.Goatee,
        Headgear.Hood,
        Garment.Robe,
        Violet
    );

    /// <summary>
    /// A look's position is its number, so one put in the middle would change the portraits after
    /// it: row 1, index 7 is 207. Stranger has to stay declared above this table, as static fields
    /// are set in the order of the text and its entries here would otherwise be null.
    /// </summary>
    private static readonly AvatarLook[][] Sides =
    [
        [
            Stranger,
            new(Fair, Chestnut, Hairstyle.Short, Whiskers.Goatee, Headgear.Crown, Garment.Furs, Crimson),
            new(Fair, Blond, Hairstyle.Braids, Whiskers.None, Headgear.Crown, Garment.Furs, Violet),
            new(Ruddy, Silver, Hairstyle.Long, Whiskers.Full, Headgear.Crown, Garment.Furs, Crimson),
            new(Ruddy, Raven, Hairstyle.Short, Whiskers.Moustache, Headgear.Helm, Garment.Plate, Forest),
            new(Fair, Ginger, Hairstyle.Long, Whiskers.None, Headgear.Hood, Garment.Robe, Forest),
            Stranger,
            new(Fair, Raven, Hairstyle.Long, Whiskers.None, Headgear.Circlet, Garment.Plate, Crimson),
            new(Ruddy, Blond, Hairstyle.Curls, Whiskers.Moustache, Headgear.Cap, Garment.Robe, Crimson),
            new(Fair, Chestnut, Hairstyle.Braids, Whiskers.None, Headgear.Helm, Garment.Plate, Royal),
            new(Brown, Raven, Hairstyle.Bald, Whiskers.Full, Headgear.Circlet, Garment.Furs, Teal),
            new(Ruddy, Silver, Hairstyle.Braids, Whiskers.None, Headgear.Circlet, Garment.Furs, Teal),
            new(Fair, Blond, Hairstyle.Short, Whiskers.None, Headgear.Circlet, Garment.Plate, Royal),
        ],
        [
            new(Tan, Raven, Hairstyle.Curls, Whiskers.None, Headgear.None, Garment.Robe, Teal),
            new(Brown, Raven, Hairstyle.Curls, Whiskers.Goatee, Headgear.Crown, Garment.Robe, Violet),
            new(Tan, Raven, Hairstyle.Long, Whiskers.None, Headgear.Crown, Garment.Robe, Teal),
            new(Tan, Silver, Hairstyle.Short, Whiskers.Full, Headgear.Turban, Garment.Robe, Royal),
            new(Dark, Raven, Hairstyle.Short, Whiskers.Moustache, Headgear.Helm, Garment.Plate, Crimson),
            new(Brown, Raven, Hairstyle.Long, Whiskers.None, Headgear.Hood, Garment.Robe, Violet),
            new(Ruddy, Chestnut, Hairstyle.Short, Whiskers.Goatee, Headgear.Cap, Garment.Robe, Teal),
            new(Dark, Raven, Hairstyle.Braids, Whiskers.None, Headgear.Circlet, Garment.Plate, Forest),
            new(Brown, Raven, Hairstyle.Short, Whiskers.Moustache, Headgear.Turban, Garment.Plate, Crimson),
            new(Tan, Chestnut, Hairstyle.Long, Whiskers.None, Headgear.Cap, Garment.Robe, Royal),
            new(Dark, Silver, Hairstyle.Curls, Whiskers.Full, Headgear.Crown, Garment.Furs, Forest),
            new(Brown, Chestnut, Hairstyle.Braids, Whiskers.None, Headgear.Turban, Garment.Robe, Teal),
            new(Tan, Raven, Hairstyle.Bald, Whiskers.Goatee, Headgear.None, Garment.Plate, Violet),
        ],
    ];

    public void Register()
    {
        // The prefix is optional, so "207" and "avatar_207" lead to the same look. The last
        // argument lists the full names from the table, with 1 added to the side and the index
        // padded to two digits.
        Sprites.Family(
            @"(?:avatar_)?([12])(\d\d)",
            match => Make(match.Value, int.Parse(match.Groups[1].Value), int.Parse(match.Groups[2].Value)),
            Sides.SelectMany((looks, side) => looks.Select((_, index) => $"avatar_{side + 1}{index:00}"))
        );
        // "0" lacks the three digits that the pattern asks for, so it needs an alias.
        Sprites.Alias("0", "avatar_100");
    }

    /// <param name="avatar">From 100 for the North and from 200 for the South.</param>
    public static AvatarLook LookOf(uint avatar) => FindLook((int)avatar / 100, (int)avatar % 100) ?? Stranger;

    /// <summary>
    /// A side or index outside the table gives null, not an exception: 113 asks for index 13 where
    /// the last is 12.
    /// </summary>
    private static AvatarLook? FindLook(int side, int index) =>
        Sides.ElementAtOrDefault(side - 1)?.ElementAtOrDefault(index);

    /// <summary>
    /// The pattern also lets through numbers that have no look, such as 299, hence the null.
    /// </summary>
    private static Sprite? Make(string name, int side, int index) =>
        FindLook(side, index) is { } look
            ? new Sprite(name, new Vector2(128), canvas => new AvatarPainter(canvas, look).Paint(isNorthern: side == 1))
            : null;
}
