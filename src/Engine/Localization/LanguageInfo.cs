namespace Zund.Engine;

/// <summary>All that sets a language apart, but for its terms. The defaults are those of English.</summary>
/// <param name="Code">Two letters, as in the names of the files with its terms.</param>
/// <param name="Name">In English, which is also the term of its name.</param>
/// <param name="DisplayName">In the language itself.</param>
public sealed record LanguageInfo(string Code, string Name = "", string DisplayName = "")
{
    private const string NoBreakSpace = "\u00A0";

    /// <summary>Those that the game is translated into, in the order in which it offers them.</summary>
    public static IReadOnlyList<LanguageInfo> Translated { get; } =
    [
        new(Localization.English, "English", "English") { ShortDate = "MM/dd/yyyy" },
        new("es", "Spanish", "Español") { DayAndTime = "d 'de' MMMM - HH:mm" },
        new("pt", "Portuguese", "Português") { DayAndTime = "d 'de' MMMM - HH:mm" },
        new("ru", "Russian", "Русский") { Sample = "Ж" },
        new("tr", "Turkish", "Türkçe") { Percent = "%{0}" },
        new("it", "Italian", "Italiano"),
        new("fr", "French", "Français")
        {
            Colon = NoBreakSpace + ": ",
            UnitGap = NoBreakSpace,
            Percent = "{0}" + NoBreakSpace + "%",
            HasUnitLetters = false,
        },
        new("de", "German", "Deutsch") { CapitalisesNouns = true, DayAndTime = "d. MMMM - HH:mm" },
        new("ja", "Japanese", "日本語")
        {
            Colon = "\uFF1A",
            UnitGap = "",
            HasUnitLetters = false,
            DayAndTime = "M月d日 HH:mm",
            Sample = "あ漢한",
            BreaksBetweenPhrases = true,
        },
        new("zh", "Chinese", "中文")
        {
            Colon = "\uFF1A",
            UnitGap = "",
            HasUnitLetters = false,
            DayAndTime = "M月d日 HH:mm",
            Sample = "あ漢한",
            HanFont = "Noto Sans CJK SC",
        },
    ];

    private static readonly LanguageInfo[] RightToLeft =
    [
        .. from code in (string[])["ar", "fa", "he", "ur"] select new LanguageInfo(code) { IsRightToLeft = true },
    ];

    /// <summary>What stands between a caption and its value.</summary>
    public string Colon { get; init; } = ": ";

    /// <summary>What stands between a number and its unit.</summary>
    public string UnitGap { get; init; } = " ";

    /// <summary>Where the sign stands, and whether a gap parts it from its number.</summary>
    public string Percent { get; init; } = "{0}%";

    /// <summary>Whether "5 M" says five minutes.</summary>
    public bool HasUnitLetters { get; init; } = true;

    /// <summary>Also within a sentence.</summary>
    public bool CapitalisesNouns { get; init; }

    public string DayAndTime { get; init; } = "d MMMM - HH:mm";
    public string ShortDate { get; init; } = "d";

    /// <summary>Letters whose fonts are loaded before the first text needs them.</summary>
    public string Sample { get; init; } = "";

    /// <summary>Chinese and Japanese share characters that each writes in its own way.</summary>
    public string HanFont { get; init; } = "Noto Sans CJK JP";

    /// <summary>It writes no spaces, and a line reads best when it begins with a phrase.</summary>
    public bool BreaksBetweenPhrases { get; init; }

    public bool IsRightToLeft { get; init; }

    public static LanguageInfo Of(string code) =>
        Translated.Concat(RightToLeft).FirstOrDefault(language => language.Code == code) ?? new(code);
}
