namespace Zund.LocalServer;

/// <summary>
/// A player or the world, as one transaction sees it. State objects are read from the save on first use, changed
/// freely, and written back if the transaction succeeds; never keep one beyond it.
/// </summary>
public abstract class StateOwner
{
    private readonly GameLoop _loop;
    private readonly Dictionary<DocumentKey, object?> _loaded = [];
    private Dictionary<DocumentKey, string?>? _baseline;

    private protected StateOwner(int id, GameLoop loop) => (Id, _loop) = (id, loop);

    public int Id { get; }

    /// <summary>The moment of the transaction. For a timer that ended while the game was closed, the moment it ended.</summary>
    public abstract DateTimeOffset Now { get; }
    public TimerList Timers => new(this, _loop.Registry);

    /// <summary>Whether the state has only been read since <see cref="MarkBaseline"/>.</summary>
    internal bool IsAtBaseline =>
        _baseline is not null
        && _loaded.All(state => Document.Write(state.Value) == BaselineOf(state.Key, state.Value));

    private Documents Saved => _loop.Save.Documents;

    /// <summary>The state of this type, made on first use. Its settable properties are saved under the type's name.</summary>
    /// <param name="key">Tells apart several of one type, such as an alliance's id.</param>
    public T Get<T>(object? key = null)
        where T : class, new() => Find<T>(key) ?? Set(new T(), key);

    public T? Find<T>(object? key = null)
        where T : class => Load<T>(DocumentKey.Of<T>(Id, key));

    /// <summary>Stores an object made elsewhere, in place of what that key may hold.</summary>
    public T Set<T>(T state, object? key = null)
        where T : class
    {
        Store(DocumentKey.Of<T>(Id, key), state);
        return state;
    }

    public void Remove<T>(object? key = null) => Store(DocumentKey.Of<T>(Id, key), null);

    /// <summary>Like <see cref="Find{T}"/>, at next to no cost. Other readers share the object: never change it.</summary>
    public T? Peek<T>(object? key = null)
        where T : class
    {
        var document = DocumentKey.Of<T>(Id, key);
        return _loaded.TryGetValue(document, out var state) ? (T?)state : Saved.Find(document)?.Shared<T>();
    }

    /// <summary>The keys under which this type is stored, numbers in ascending order.</summary>
    public List<string> Keys<T>() => KeysOf(DocumentKey.Of<T>(Id).Type);

    /// <summary>All objects of a type, to be changed.</summary>
    public List<T> FindAll<T>()
        where T : class => Keys<T>().ConvertAll(key => Find<T>(key)!);

    /// <summary>All objects of a type, only to be read.</summary>
    public List<T> PeekAll<T>()
        where T : class => Keys<T>().ConvertAll(key => Peek<T>(key)!);

    /// <summary>For migrations: removes what an earlier version saved under that name, and returns it.</summary>
    public JsonNode? TakeOld(string name)
    {
        var key = DocumentKey.Parse(Id, name);
        var json = _loaded.TryGetValue(key, out var state) ? Document.Write(state) : Saved.Find(key)?.Json;
        Store(key, null);
        return json is null ? null : JsonNode.Parse(json);
    }

    internal T? Load<T>(DocumentKey key)
        where T : class
    {
        if (!_loaded.TryGetValue(key, out var state) && Saved.Find(key) is { } document)
            _loaded[key] = state = document.Copy<T>();
        return (T?)state;
    }

    internal void Store(DocumentKey key, object? state) => _loaded[key] = state;

    internal List<string> KeysOf(string type)
    {
        var keys = Saved.Keys(Id, type).ToHashSet();
        foreach (var (key, state) in _loaded.Where(loaded => loaded.Key.Type == type))
            _ = state is null ? keys.Remove(key.Key) : keys.Add(key.Key);
        return [.. keys.Order(Documents.KeyOrder)];
    }

    internal void MarkBaseline() => _baseline = _loaded.ToDictionary(s => s.Key, s => Document.Write(s.Value));

    internal void CollectChanges(Dictionary<DocumentKey, string?> changes)
    {
        foreach (var (key, state) in _loaded)
        {
            var json = Document.Write(state);
            if (json != Saved.Find(key)?.Json)
                changes[key] = json;
        }
    }

    // An object that Get made only because there was none is no change.
    private string? BaselineOf(DocumentKey key, object? state) =>
        _baseline!.TryGetValue(key, out var json) ? json
        : Saved.Find(key) is { } saved ? saved.Json
        : state?.GetType().GetConstructor([]) is { } blank ? Document.Write(blank.Invoke(null))
        : null;
}
