/*
 * Registers two families of sprites that are made from their names: plain flags, drawn from the
 * system's emoji, and flags on a staff. Hoist gets its flag through CountryFlags.TryGet, so it
 * works for any code that has a plain flag, however that one came about. Both makers return null
 * when they lack a picture.
 */
using SkiaSharp;

namespace tovo.Accounts;

/// <summary>The countries' flags come from the system's colour font. The few that it lacks are files of the atlas.</summary>
internal sealed class FlagArt : ISpriteSource
{
    private const int RegionalIndicatorA = 0x1F1E6;

    private static readonly Vector2 Size = new(128, 96);

    public void Register()
    {
        Sprites.Family(
            CountryFlags.Atlas + "/([A-Z]{2})",
            match => Make(match.Groups[1].Value),
            $"{CountryFlags.Atlas}/DE"
        );
        Sprites.Family(
            CountryFlags.HoistedPrefix + "(.+)",
            match => Hoist(match.Value, match.Groups[1].Value),
            CountryFlags.HoistedPrefix + "GB"
        );
    }

    private static Sprite? Hoist(string name, string code)
    {
        if (!CountryFlags.TryGet(code, out var flag) || Sprites.Get("hoisting_staff") is not { } staff)
            return null;
        return new Sprite(
            name,
            staff.Size,
            canvas =>
            {
                // The flag is painted first, so that the staff lies over its edge.
                flag.Paint(canvas, SKRect.Create(20, 18, Size.X, Size.Y));
                staff.Paint(canvas);
            }
        );
    }

    private static Sprite? Make(string code)
    {
        // Each letter becomes its regional indicator symbol, and a pair of those is the emoji of a
        // flag: DE gives 0x1F1E6 + 3 and 0x1F1E6 + 4.
        var sequence = string.Concat(code.Select(letter => char.ConvertFromUtf32(RegionalIndicatorA + letter - 'A')));
        if (Emoji.Painter(sequence) is not { } paint)
            return null;
        return new Sprite(
            code,
            Size,
            canvas =>
            {
                // Moves the origin to the middle of the picture, (64, 48), for the painter;
                // restoring keeps that shift from affecting whatever is drawn next.
                canvas.Save();
                canvas.Translate(Size.X / 2, Size.Y / 2);
                paint(canvas);
                canvas.Restore();
            }
        );
    }
}
