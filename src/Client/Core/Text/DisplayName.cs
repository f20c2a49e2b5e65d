namespace tovo.Core;

/// <summary>A name behind its alliance's tag, if it has one.</summary>
public static class DisplayName
{
    public static string Join(string? acronym, string? name) =>
        string.IsNullOrEmpty(acronym) ? name ?? "" : $"<{acronym}>{name}";

    /// <summary>The tag keeps its brackets, and is "-" where there is none.</summary>
    public static (string Tag, string Name) Split(string displayName) =>
        displayName.Contains('<') && displayName.IndexOf('>') is >= 0 and var end
            ? (displayName[..(end + 1)], displayName[(end + 1)..])
            : ("-", displayName);
}
