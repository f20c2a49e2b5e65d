using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Zund.LocalServer;

/// <summary>One saved object, as it was last committed.</summary>
internal sealed class Document(string json)
{
    private static readonly JsonSerializerOptions Saved = new(Wire.Options)
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutComputedProperties } },
    };

    private object? _shared;

    public string Json { get; } = json;

    /// <summary>Whether a reader has changed the shared copy, which would then never be saved.</summary>
    public bool IsTampered =>
        _shared is not null && Write(_shared) != Write(JsonSerializer.Deserialize(Json, _shared.GetType(), Saved));

    public static string? Write(object? state) => state is null ? null : JsonSerializer.Serialize(state, Saved);

    public T Copy<T>() => JsonSerializer.Deserialize<T>(Json, Saved)!;

    /// <summary>The one copy that all readers share.</summary>
    public T Shared<T>() => (T)(_shared ??= Copy<T>()!);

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
