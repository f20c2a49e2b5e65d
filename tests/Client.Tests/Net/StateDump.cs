/*
 * Writes the state that can be reached from some root objects as lines of path and value, so that
 * two states can be compared as text. AddFields walks the fields of the game's own types and hands
 * each value to Add, which writes it, leaves it out or goes deeper through AddFields. The array
 * above holds the objects on the way down from the root, which keeps a reference back to a parent
 * from recursing for ever.
 */
using System.Reflection;

namespace Zund.Client.Tests.Net;

/// <summary>Every value that the game's own objects hold, one a line, to compare two ways of reaching a state.</summary>
internal static class StateDump
{
    private const BindingFlags Fields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static string Of(params object[] roots)
    {
        List<string> lines = [];
        foreach (var root in roots)
            AddFields(root.GetType().Name, root, lines, [root]);
        return string.Join('\n', lines);
    }

    public static void ShouldMatch(string expected, params object[] roots)
    {
        // Except compares sets, so neither the order of lines nor repeated ones matter. A power
        // that went from 5 to 6 gives two differences, one line with a minus and one with a plus.
        var (then, now) = (expected.Split('\n'), Of(roots).Split('\n'));
        string[] differences =
        [
            .. then.Except(now).Select(line => "- " + line),
            .. now.Except(then).Select(line => "+ " + line),
        ];
        Assert.True(differences.Length == 0, string.Join('\n', differences.Take(60)));
    }

    private static bool IsOurs(Type? type) => type?.Assembly == typeof(Game).Assembly;

    private static void AddFields(string path, object owner, List<string> lines, object[] above)
    {
        // Base types are visited one by one because reflection does not return their private
        // fields from a derived type. Static fields are read only at a root, where above has a
        // single entry. An automatic property is written under its plain name,
        // <Power>k__BackingField as Power.
        for (var type = owner.GetType(); IsOurs(type); type = type.BaseType!)
            foreach (var field in type.GetFields(above.Length == 1 ? Fields | BindingFlags.Static : Fields))
                if (!field.Name.Contains("Resets"))
                    Add(
                        $"{path}.{field.Name.Replace(">k__BackingField", "").TrimStart('<')}",
                        field.GetValue(owner),
                        lines,
                        above
                    );
    }

    /// <summary>
    /// A null writes no line, so a value that was lost shows up only as a missing one. An object
    /// that is reached by two paths is written under both, as only parents are checked.
    /// </summary>
    private static void Add(string path, object? value, List<string> lines, object[] above)
    {
        // Times and the count of pushes differ between any two log-ins, and scene objects are no state.
        if (
            value is null or DateTime or TimeSpan or Component or JsonNode or PushBacklog
            || above.Any(parent => ReferenceEquals(parent, value))
        )
            return;
        var type = value.GetType();
        // Strings must be caught before the next branch, since they are enumerable too and would
        // be written letter by letter. Dictionary entries end in the last branch, which puts the
        // key into the path.
        if (type.IsPrimitive || value is string or Enum)
            lines.Add($"{path} = {value}");
        else if (value is IEnumerable items)
            foreach (var (index, item) in items.Cast<object?>().Index())
                Add($"{path}[{index}]", item, lines, above);
        else if (IsOurs(type))
            AddFields(path, value, lines, [.. above, value]);
        else if (type.IsGenericType && type.GetProperty("Value") is { } held)
            Add($"{path}{type.GetProperty("Key")?.GetValue(value)}", held.GetValue(value), lines, above);
    }
}
