namespace tovo.City;

/// <summary>Text tables indexed by a type number, in which an empty term stands for an empty text.</summary>
internal static class TypeTable
{
    public static string Translate(string term) => term.Length == 0 ? "" : Localization.Get(term);

    public static string[] Translate(int count, Func<int, string> term) =>
        [.. Enumerable.Range(0, count).Select(type => Translate(term(type)))];

    /// <summary>The entry of a type number sent by the server, which may know types that this client does not.</summary>
    public static string EntryOrEmpty(this string[] table, int type) => table.ElementAtOrDefault(type) ?? "";
}
