using System.Buffers.Binary;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;

namespace Zund.LocalServer;

/// <summary>The whole save in memory, grouped so that the objects of one owner and type can be listed.</summary>
internal sealed class Documents
{
    /// <summary>Shorter keys first, which puts numbers in their natural order.</summary>
    public static readonly Comparer<string> KeyOrder = Comparer<string>.Create(
        (a, b) => a.Length != b.Length ? a.Length - b.Length : string.CompareOrdinal(a, b)
    );

    private readonly Dictionary<(int Owner, string Type), Dictionary<string, Document>> _groups = [];

    /// <summary>A sum over all documents, which shows whether any was changed, lost or added behind our back.</summary>
    public long Seal { get; private set; }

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

    public long SealAfter(Dictionary<DocumentKey, string?> changes) =>
        changes.Aggregate(Seal, (seal, change) => SealAfter(seal, change.Key, change.Value));

    /// <param name="json">Null removes the document.</param>
    public void Set(DocumentKey key, string? json)
    {
        Seal = SealAfter(Seal, key, json);
        if (!_groups.TryGetValue((key.Owner, key.Type), out var group))
            _groups[(key.Owner, key.Type)] = group = [];
        if (json is null)
            group.Remove(key.Key);
        else
            group[key.Key] = new Document(json);
    }

    private static long SealOf(DocumentKey key, string? json) =>
        json is null
            ? 0
            : BinaryPrimitives.ReadInt64LittleEndian(
                SHA256.HashData(Encoding.UTF8.GetBytes($"{key.Owner} {key.Name} {json}"))
            );

    private long SealAfter(long seal, DocumentKey key, string? json) =>
        unchecked(seal - SealOf(key, Find(key)?.Json) + SealOf(key, json));
}
