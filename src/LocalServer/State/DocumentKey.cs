namespace Zund.LocalServer;

/// <summary>Names one saved object: whose it is, its type, and which of that type.</summary>
internal readonly record struct DocumentKey(int Owner, string Type, string Key)
{
    public string Name => Key == "" ? Type : $"{Type}/{Key}";

    public static DocumentKey Parse(int owner, string name) =>
        name.Split('/', 2) is [var type, var key] ? new(owner, type, key) : new(owner, name, "");

    public static DocumentKey Of<T>(int owner, object? key = null) =>
        new(owner, Names<T>.Type, FormattableString.Invariant($"{key}"));

    private static class Names<T>
    {
        public static readonly string Type = typeof(T).FullName!.Replace("Zund.LocalServer.", "");
    }
}
