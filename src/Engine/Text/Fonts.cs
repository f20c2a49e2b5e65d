/*
 * Chooses the typefaces that the text shaper works with, and answers whether a character can be
 * drawn at all. The static constructor installs a Mapper, for the font a style asks for, and a
 * Matcher, for characters which that font lacks. Both are thin: Mapper ends in Face and Matcher in
 * Fallback, which keep their answers in two process-wide dictionaries. Prepare and CanDraw go
 * through the same Fallback, so they fill the cache that shaping later reads.
 */
using System.Collections.Concurrent;
using SkiaSharp;
using Topten.RichTextKit;

namespace Zund.Engine;

/// <summary>The system's Noto fonts. Asking the system is slow, so every answer is kept.</summary>
public static class Fonts
{
    private const int BoldWeight = 700;
    private const int RegularWeight = 400;

    private static readonly string[] Fallbacks = ["Noto Sans", "Noto Sans Arabic", "Noto Color Emoji"];
    private static readonly ConcurrentDictionary<(string Family, int Weight, bool Italic), SKTypeface> Faces = [];
    /// <summary>
    /// Null is kept as well, so a character without a font is searched for once. The Han font is
    /// part of the key because a change of it can change the answer.
    /// </summary>
    private static readonly ConcurrentDictionary<(int Character, int Weight, string Han), SKTypeface?> Matches = [];

    /// <summary>
    /// Runs before the first use of any static member here, and after the dictionaries above are
    /// set up.
    /// </summary>
    static Fonts()
    {
        FontMapper.Default = new Mapper();
        FontFallback.CharacterMatcher = new Matcher();
    }

    /// <summary>Asking for it here makes sure that ours is installed.</summary>
    internal static FontMapper Mapping => FontMapper.Default;

    /// <summary>Looks up the fallback fonts of these characters ahead of their first use.</summary>
    public static void Prepare(string characters)
    {
        // Weight is part of the cache key, so regular and bold each need a lookup of their own.
        foreach (var character in characters)
        foreach (var weight in (int[])[RegularWeight, BoldWeight])
            Fallback(character, weight);
    }

    /// <summary>False for a character that would show as an empty box.</summary>
    public static bool CanDraw(int character) => Fallback(character, RegularWeight) != null;

    internal static string Family(Typeface typeface) => typeface == Typeface.Serif ? "Noto Serif" : "Noto Sans";

    internal static int Weight(bool bold) => bold ? BoldWeight : RegularWeight;

    private static SKTypeface Face(string family, int weight, bool italic) =>
        Faces.GetOrAdd(
            (family, weight, italic),
            static key =>
                SKTypeface.FromFamilyName(
                    key.Family,
                    key.Weight,
                    (int)SKFontStyleWidth.Normal,
                    key.Italic ? SKFontStyleSlant.Italic : SKFontStyleSlant.Upright
                ) ?? SKTypeface.Default
        );

    private static SKTypeface? Fallback(int character, int weight) =>
        Matches.GetOrAdd(
            (character, weight, Localization.Info.HanFont),
            static key => Match(key.Character, key.Weight, key.Han)
        );

    /// <summary>
    /// The first family with the glyph wins, and the query is lazy, so later fonts are not opened
    /// once one fits. The Han font comes after the fixed families, and the system's own choice
    /// last. Emoji are asked for at regular weight even in bold text.
    /// </summary>
    private static SKTypeface? Match(int character, int weight, string han) =>
        Fallbacks
            .Append(han)
            .Select(family =>
                Face(family, family.EndsWith("Emoji", StringComparison.Ordinal) ? RegularWeight : weight, false)
            )
            .FirstOrDefault(face => Has(face, character))
        ?? SKFontManager.Default.MatchCharacter(character);

    private static bool Has(SKTypeface face, int character)
    {
        using var font = new SKFont(face);
        return font.ContainsGlyph(character);
    }

    private sealed class Mapper : FontMapper
    {
        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) =>
            Face(style.FontFamily, style.FontWeight, style.FontItalic);
    }

    private sealed class Matcher : ICharacterMatcher
    {
        /// <summary>
        /// Only the character and weight count; family, slant and languages do not affect the
        /// fallback.
        /// </summary>
        public SKTypeface? MatchCharacter(
            string familyName,
            int weight,
            int width,
            SKFontStyleSlant slant,
            string[] bcp47,
            int character
        ) => Fallback(character, weight);
    }
}
