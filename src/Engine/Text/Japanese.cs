namespace Zund.Engine;

/// <summary>
/// Japanese has no spaces, and may break between any two letters. It reads best when a line begins with a phrase: most
/// are a word in kanji or katakana with its endings and particles in hiragana.
/// </summary>
internal static class Japanese
{
    /// <summary>Whether two neighbouring letters most likely belong to one phrase.</summary>
    public static bool Binds(char before, char after) =>
        (Script(before), Script(after)) switch
        {
            (Letters.Other, _) or (_, Letters.Other) => false,
            (_, Letters.Hiragana) => before != 'を',
            (Letters.Hiragana, Letters.Kanji) => before is 'お' or 'ご',
            (Letters.Number, _) => true,
            var (first, second) => first == second,
        };

    private static Letters Script(char letter) =>
        letter switch
        {
            >= 'ぁ' and <= 'ゖ' => Letters.Hiragana,
            (>= 'ァ' and <= 'ヺ') or 'ー' => Letters.Katakana,
            (>= '\u4E00' and <= '\u9FFF') or '々' => Letters.Kanji,
            >= '0' and <= '9' => Letters.Number,
            _ => Letters.Other,
        };

    private enum Letters
    {
        Other,
        Hiragana,
        Katakana,
        Kanji,
        Number,
    }
}
