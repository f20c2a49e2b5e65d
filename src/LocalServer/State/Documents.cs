using System.Diagnostics;

namespace Zund.LocalServer;

/// <summary>The whole save in memory, grouped so that the objects of one owner and type can be listed.</summary>
internal sealed class Documents
{
    /// <summary>Shorter keys first, which puts numbers in their natural order.</summary>
    public static readonly Comparer<string> KeyOrder = Comparer<string>.Create(
        (a, b) => a.Length != b.Length ? a.Length - b.Length : string.CompareOrdinal(a, b)
    );

    private readonly Dictionary<(int Owner, string Type), Dictionary<string, Document>> _groups = [];

    public IEnumerable<DocumentKey> All =>
        from entry in _groups
        from key in entry.Value.Keys
        select new DocumentKey(entry.Key.Owner, entry.Key.Type, key);

    public Document? Find(DocumentKey key) =>
        _groups.GetValueOrDefault((key.Owner, key.Type))?.GetValueOrDefault(key.Key);

    public IEnumerable<string> Keys(int owner, string type) =>
        _groups.TryGetValue((owner, type), out var group) ? group.Keys : [];

    [Conditional("DEBUG")]
    public void RequireUntampered()
    {
        if (All.Where(key => Find(key)!.IsTampered).Select(key => key.Name).FirstOrDefault() is { } name)
            throw new InvalidOperationException($"{name} was changed after a Peek. Use Get or Find to change state");
    }

    /// <param name="json">Null removes the document.</param>
    public void Set(DocumentKey key, string? json)
    {
        if (!_groups.TryGetValue((key.Owner, key.Type), out var group))
            _groups[(key.Owner, key.Type)] = group = [];
        if (json is null)
            group.Remove(key.Key);
        else
            group[key.Key] = new Document(json);
    }
}
