namespace Zund.LocalServer.Chat;

/// <summary>The terms that the server writes with: the chat's, the store's and the FAQ's, which are built into it.</summary>
public static class Phrasebook
{
    public const string English = "en";

    private static readonly Dictionary<(string Language, string Term), string> Texts = Load();

    /// <summary>In English where the language lacks it.</summary>
    public static string Get(string term, string language) =>
        Texts.GetValueOrDefault((language, term)) ?? Texts.GetValueOrDefault((English, term), term);

    /// <summary>The terms that are a stem and a number, counted from 1: the ways of saying one thing.</summary>
    public static List<string> Variants(string stem) =>
        [
            .. Enumerable
                .Range(1, 99)
                .Select(number => $"{stem}{number}")
                .TakeWhile(term => Texts.ContainsKey((English, term))),
        ];

    private static Dictionary<(string, string), string> Load()
    {
        Dictionary<(string, string), string> texts = [];
        var server = typeof(Phrasebook).Assembly;
        foreach (
            var name in server
                .GetManifestResourceNames()
                .Where(name => name.StartsWith("terms/", StringComparison.Ordinal))
        )
        {
            using var file = new StreamReader(server.GetManifestResourceStream(name)!);
            var language = name.Split('.')[^1];
            while (file.ReadLine() is { } line)
            {
                if (!line.StartsWith('#') && line.Split('=', 2, StringSplitOptions.TrimEntries) is [var term, var text])
                    texts[(language, term)] = text.Replace("\\n", "\n");
            }
        }
        return texts;
    }
}
