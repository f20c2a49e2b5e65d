using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Zund.Harness;

/// <summary>
/// Counts every object that the client's and the engine's static fields keep alive: nodes, routines, tweens, event
/// handlers, observers and all the rest. Unlike the collector's total, it is not disturbed by tests running beside it.
/// </summary>
public sealed class Census
{
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const int HeaderBytes = 16;

    private static readonly Assembly[] Ours = [typeof(Game).Assembly, typeof(Node).Assembly];

    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);
    private readonly Stack<object> _waiting = [];
    private readonly Dictionary<Type, FieldInfo[]> _fields = [];

    private Census() { }

    /// <summary>By type; handlers by method.</summary>
    public Dictionary<string, int> Counts { get; } = [];

    /// <summary>An estimate of the managed memory that those objects take.</summary>
    public long Bytes { get; private set; }

    public static Census Take()
    {
        var census = new Census();
        var types = Ours.SelectMany(assembly => assembly.GetTypes()).SelectMany(Lineage).Distinct();
        foreach (var type in types.Where(type => Ours.Contains(type.Assembly) && !type.ContainsGenericParameters))
        foreach (var field in type.GetFields(Declared | BindingFlags.Static).Where(field => !field.IsLiteral))
            census.Meet(field.GetValue(null));
        while (census._waiting.TryPop(out var next))
            census.Visit(next);
        return census;
    }

    /// <summary>What there is more of than before, the greatest growth first.</summary>
    public List<string> GrownSince(Census before, int atLeast) =>
        [
            .. from count in Counts
            let growth = count.Value - before.Counts.GetValueOrDefault(count.Key)
            where growth >= atLeast
            orderby growth descending
            select $"{count.Key} +{growth}",
        ];

    private static IEnumerable<Type> Lineage(Type? type)
    {
        for (; type != null; type = type.BaseType)
            yield return type;
    }

    // These lead out of the game: to the runtime, the server, the log or the harness.
    private static bool IsForeign(object value) =>
        value is MemberInfo or Assembly or Thread or TimeProvider or System.Reflection.Pointer or Play
        || value.GetType().Namespace?.StartsWith("Serilog") == true
        || value.GetType().Namespace?.StartsWith("System.Net") == true;

    // These libraries keep caches that the tests running beside this one fill too.
    private static bool IsShared(Type type) =>
        type == typeof(JsonSerializerOptions) || type.Namespace is "System.Globalization" or "SkiaSharp";

    private void Meet(object? value)
    {
        if (
            value != null
            && !value.GetType().IsPrimitive
            && !IsForeign(value)
            && (value is ValueType || _seen.Add(value))
        )
            _waiting.Push(value);
    }

    private void Visit(object value)
    {
        var type = value.GetType();
        if (value is Delegate handlers)
        {
            foreach (var handler in handlers.GetInvocationList())
            {
                Count($"handler {handler.Method.DeclaringType}.{handler.Method.Name}", 64);
                Meet(handler.Target);
            }
        }
        else if (value is string text)
            Count("text", 2 * text.Length);
        else if (value is Array array)
        {
            var element = type.GetElementType()!;
            Count($"{type}", array.LongLength * RuntimeHelpers.SizeOf(element.TypeHandle));
            if (!element.IsPrimitive)
                foreach (var item in array)
                    Meet(item);
        }
        else if (IsShared(type))
            Count($"{type}", 0);
        else
        {
            var fields = FieldsOf(type);
            if (!type.IsValueType)
                Count($"{type}", 8 * fields.Length);
            foreach (var field in fields)
                Meet(field.GetValue(value));
        }
    }

    private FieldInfo[] FieldsOf(Type type) =>
        _fields.GetValueOrDefault(type)
        ?? (_fields[type] = [.. Lineage(type).SelectMany(owner => owner.GetFields(Declared | BindingFlags.Instance))]);

    private void Count(string kind, long bytes)
    {
        Counts[kind] = Counts.GetValueOrDefault(kind) + 1;
        Bytes += HeaderBytes + bytes;
    }
}
