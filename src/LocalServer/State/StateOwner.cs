using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Zund.LocalServer;

/// <summary>
/// A player or the world, as one transaction sees it. State objects are read from the save on first use, changed
/// freely, and written back if the transaction succeeds; never keep one beyond it.
/// </summary>
public abstract class StateOwner
{
    private static readonly JsonSerializerOptions Saved = new(Wire.Options)
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutComputedProperties } },
    };

    private readonly GameLoop _loop;
    private readonly Dictionary<string, object?> _loaded = [];

    private protected StateOwner(int id, GameLoop loop) => (Id, _loop) = (id, loop);

    public int Id { get; }

    /// <summary>The moment of the transaction. For a timer that ended while the game was closed, the moment it ended.</summary>
    public abstract DateTimeOffset Now { get; }
    public TimerList Timers => new(this, _loop.Registry);

    /// <summary>The state of this type, made on first use. Its settable properties are saved under the type's name.</summary>
    /// <param name="key">Tells apart several of one type, such as an alliance's id.</param>
    public T Get<T>(object? key = null)
        where T : class, new() => Find<T>(key) ?? (T)(_loaded[NameOf<T>(key)] = new T());

    public T? Find<T>(object? key = null)
        where T : class
    {
        var name = NameOf<T>(key);
        if (!_loaded.TryGetValue(name, out var state) && _loop.Save.Documents.TryGetValue(new(Id, name), out var json))
            _loaded[name] = state = JsonSerializer.Deserialize<T>(json, Saved);
        return (T?)state;
    }

    public void Remove<T>(object? key = null) => _loaded[NameOf<T>(key)] = null;

    internal static string NameOf<T>(object? key = null) =>
        typeof(T).FullName!.Replace("Zund.LocalServer.", "") + (key is null ? "" : $"/{key}");

    internal void CollectChanges(Dictionary<DocumentKey, string?> changes)
    {
        foreach (var (name, state) in _loaded)
        {
            var json = state is null ? null : JsonSerializer.Serialize(state, Saved);
            if (json != _loop.Save.Documents.GetValueOrDefault(new(Id, name)))
                changes[new(Id, name)] = json;
        }
    }

    private static void LeaveOutComputedProperties(JsonTypeInfo type)
    {
        foreach (var property in type.Properties.Where(p => p.Set is null && p.AssociatedParameter is null).ToList())
        {
            // A get-only collection looks like state but could never be read back.
            var backingField = $"<{((MemberInfo)property.AttributeProvider!).Name}>k__BackingField";
            if (type.Type.GetField(backingField, BindingFlags.Instance | BindingFlags.NonPublic) is not null)
                throw new InvalidOperationException(
                    $"{type.Type.Name}.{property.Name} needs a set or init accessor to be saved"
                );
            type.Properties.Remove(property);
        }
    }
}
