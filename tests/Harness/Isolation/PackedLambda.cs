/*
 * Takes a lambda apart into its class name, method token and captured values, and puts it together
 * again where the same assembly has been loaded a second time. Pack runs on the sending side and
 * Call on the receiving one, and both rely on the same build, since a token means nothing in
 * another.
 */
using System.Reflection;

namespace Zund.Harness;

/// <summary>Carries a lambda into another sandbox, with the numbers and texts that it has captured.</summary>
internal static class PackedLambda
{
    private const BindingFlags Members = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance;

    /// <summary>The result holds only types that all sandboxes share.</summary>
    public static object[] Pack(Delegate lambda)
    {
        var owner = lambda.Method.DeclaringType!;
        // Captured values of other types, generic ones included, are left out, so in the copy
        // those fields keep their defaults.
        var captured = owner
            .GetFields(Members)
            .Where(member => member.FieldType.Assembly == typeof(string).Assembly && !member.FieldType.IsGenericType)
            .ToDictionary(member => member.Name, member => member.GetValue(lambda.Target));
        return [owner.AssemblyQualifiedName!, lambda.Method.MetadataToken, captured];
    }

    public static object? Call(object[] packed, Play game)
    {
        var owner = Type.GetType((string)packed[0], throwOnError: true)!;
        var method = Sandbox.Find(owner, (int)packed[1]);
        // A lambda that captures lives on an instance of a class made for it, so a fresh one is
        // created and filled by field name.
        var target = method.IsStatic ? null : Activator.CreateInstance(owner, nonPublic: true);
        foreach (var (name, value) in (Dictionary<string, object?>)packed[2])
            owner.GetField(name, Members)!.SetValue(target, value);
        return method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, [game], null);
    }
}
