/*
 * Turns an object graph into indented text by reflection. Dump starts at level 0 and calls itself
 * through Inner for each item or member, one level deeper each time, while Block puts the brackets
 * and margins round the lines. Plain values end the recursion, and so does the depth limit, which
 * also stops cycles.
 */
using System.Reflection;

namespace K.Debug;

public sealed class DumpObject(object? data, int indent, bool verbose, int maxDepth)
{
    private const char SPACE = ' ';
    private const string CRLF = "\r\n";
    private const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;

    public string Dump() => Dump(data, level: 0, showType: true);

    /// <summary>
    /// Types such as decimal and DateTime are not primitive, so they are opened up like any other
    /// object.
    /// </summary>
    private static bool IsPlain(Type type) => type.IsPrimitive || type == typeof(string);

    /// <summary>
    /// Generic names keep their arity mark: a list of int is labelled List`1&lt;Int32&gt;.
    /// </summary>
    private static string Label(Type type) =>
        type.IsGenericType
            ? $"{type.Name}<{string.Join(", ", type.GetGenericArguments().Select(argument => argument.Name))}>"
            : type.Name;

    /// <summary>The declared type of a list's items or a dictionary's values.</summary>
    private static Type ItemType(Type type) =>
        type.GetElementType() ?? type.GetGenericArguments().LastOrDefault() ?? typeof(object);

    /// <summary>
    /// Fields come first, then readable properties. Indexers are left out because they cannot be
    /// read without an argument. The property getters really run, with whatever effects they have.
    /// </summary>
    private static IEnumerable<(string Name, Type Type, object? Value)> Members(object owner) =>
        [
            .. owner
                .GetType()
                .GetFields(Public)
                .Select(member => (member.Name, member.FieldType, member.GetValue(owner))),
            .. owner
                .GetType()
                .GetProperties(Public)
                .Where(member => member.CanRead && member.GetIndexParameters().Length == 0)
                .Select(member => (member.Name, member.PropertyType, member.GetValue(owner))),
        ];

    private string Dump(object? value, int level, bool showType)
    {
        if (value == null)
            return "Null";
        var type = value.GetType();
        var label = showType && verbose ? Label(type) : "";
        if (IsPlain(type))
            return (label == "" ? "" : $"({label}) ") + (value is string ? $"\"{value}\"" : value);
        // Tested after the plain values, which are thus printed at any depth. With a limit of 5,
        // objects at levels 0 to 5 are opened and one at level 6 becomes dots.
        if (level > maxDepth)
            return label + " ...";
        // Dictionaries are matched before lists. A collection that is neither, such as a HashSet,
        // is shown by its public members.
        return value switch
        {
            IDictionary map => Block(
                "{}",
                map.Keys.Cast<object>().Select(key => $"{key} : {Inner(map[key], ItemType(type))},")
            ),
            IList list => Block("[]", list.Cast<object?>().Select(item => Inner(item, ItemType(type)) + ",")),
            _ => Block(
                "()",
                Members(value)
                    .Select(member =>
                        (verbose ? $"({Label(member.Type)}) " : "")
                        + $"{member.Name} = {Inner(member.Value, member.Type)};"
                    )
            ),
        };

        // A plain declared type is already named by the member or the container, so the value goes
        // without a label. An int held in an object member still gets one.
        string Inner(object? item, Type declared) => Dump(item, level + 1, showType: !IsPlain(declared));

        // At level 0 with an indent of 4, the list 1, 2 gives its label and "[", then "1," and
        // "2," each behind four spaces, then "]" at the margin.
        string Block(string brackets, IEnumerable<string> lines) =>
            $"{label} {brackets[0]}{CRLF}"
            + string.Concat(lines.Select(line => Margin(level + 1) + line + CRLF))
            + Margin(level)
            + brackets[1];
    }

    private string Margin(int level) => new(SPACE, level * indent);
}
