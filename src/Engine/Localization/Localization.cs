using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Zund.Engine;

/// <summary>Texts by term, from content/&lt;area&gt;/terms/&lt;topic&gt;.&lt;language&gt;.txt, with English behind every language.</summary>
public static class Localization
{
    public const string English = "en";

    private static readonly ConcurrentDictionary<string, Dictionary<string, string>> Tables = [];
    private static readonly ConcurrentDictionary<string, bool> Missing = [];

    public static event Action? LanguageChanged;

    /// <summary>A two-letter code.</summary>
    public static string Language
    {
        get;
        set
        {
            if (field == value)
                return;
            (field, Info) = (value, LanguageInfo.Of(value));
            LanguageChanged?.Invoke();
        }
    } = English;

    /// <summary>For the capitals and the months' names of what is shown, whatever the system's locale is.</summary>
    public static CultureInfo Culture => CultureInfo.GetCultureInfo(Language);

    /// <summary>How the language writes what the code puts together.</summary>
    public static LanguageInfo Info { get; private set; } = LanguageInfo.Of(English);

    public static bool IsRightToLeft => Info.IsRightToLeft;

    /// <summary>The terms that <see cref="Get(string)"/> was asked for and did not have.</summary>
    public static ICollection<string> MissingTerms => Missing.Keys;

    /// <summary>The term's text. A missing term is logged once and stands for itself.</summary>
    public static string Get(string term)
    {
        if (TryGet(term, out var text))
            return text;
        if (term.Length > 0 && Missing.TryAdd(term, true))
            Log.Warning("Missing term {Term}", term);
        return term;
    }

    /// <summary>The text with its placeholders filled: Get("Cost", ("AMOUNT", 5)) replaces "{AMOUNT}".</summary>
    public static string Get(string term, params ReadOnlySpan<(string Name, object? Value)> placeholders)
    {
        var text = Get(term);
        foreach (var (name, value) in placeholders)
            text = text.Replace("{" + name + "}", value?.ToString());
        return text;
    }

    /// <summary>"Name: value", for the name's term.</summary>
    public static string Fact(string term, object? value) => Pair(Get(term), value);

    /// <summary>"Name: value", for a name that is no term. Either may carry markup.</summary>
    public static string Pair(string name, object? value) =>
        IsRightToLeft ? $"{value} :{name}" : $"{name}{Info.Colon}{value}";

    /// <summary>A term that its value ends: "Marching to X: 5 Y: 8".</summary>
    public static string Phrase(string term, object? value)
    {
        // A full-width colon brings its own blank.
        var text = Get(term);
        return text.EndsWith('\uFF1A') ? $"{text}{value}" : $"{text} {value}";
    }

    /// <summary>"Name:", for a value that stands below it or in a label of its own.</summary>
    public static string Caption(string name) => IsRightToLeft ? $":{name}" : name + Info.Colon.TrimEnd();

    /// <summary>For terms that may rightly be absent: logs nothing.</summary>
    public static bool TryGet(string term, [NotNullWhen(true)] out string? text) =>
        Table(Language).TryGetValue(term, out text) || Table(English).TryGetValue(term, out text);

    /// <summary>For terms that need not exist, such as seasonal variants.</summary>
    public static string GetOrEmpty(string term) => TryGet(term, out var text) ? text : "";

    public static bool Has(string term) => TryGet(term, out _);

    /// <summary>Every definition of a language, with the file that holds it.</summary>
    public static IEnumerable<(string File, string Term, string Text)> Definitions(string language) =>
        from file in ContentFolder.Files("terms", $"*.{language}.txt")
        from line in File.ReadLines(file)
        let sign = line.IndexOf('=')
        where sign > 0 && !line.StartsWith('#')
        select (file, line[..sign].Trim(), line[(sign + 1)..].Trim().Replace("\\n", "\n"));

    private static Dictionary<string, string> Table(string language) =>
        Tables.GetOrAdd(
            language,
            static code =>
                Definitions(code).DistinctBy(entry => entry.Term).ToDictionary(entry => entry.Term, entry => entry.Text)
        );
}
