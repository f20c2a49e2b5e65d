using System.Reflection;
using System.Runtime.ExceptionServices;
using System.Runtime.Loader;

namespace Zund.Harness;

/// <summary>
/// Runs a method with its own copy of the client's assemblies, and so of every static field. Libraries that hold no
/// state of the game's, the native ones among them, are shared. It stays in memory until its <see cref="Worker"/> ends.
/// </summary>
public sealed class Sandbox : AssemblyLoadContext
{
    private readonly AssemblyLoadContext _server;

    private Sandbox(string name, AssemblyLoadContext server)
        : base(name) => _server = server;

    internal static bool IsInside => GetLoadContext(typeof(Sandbox).Assembly) != Default;

    /// <summary>Arguments must be of shared types, or enums. A failure is thrown as it stands.</summary>
    public static void Run(string name, MethodInfo method, params object?[] arguments)
    {
        var server = ServerContext.Borrow();
        var sandbox = new Sandbox(name, server);
        var entry = sandbox.Own(
            typeof(Sandbox).GetMethod(nameof(Enter), BindingFlags.NonPublic | BindingFlags.Static)!
        );
        var own = sandbox.Own(method);
        Exception? failure = null;
        // A thread of its own takes its thread statics with it, and has no test runner's context.
        var thread = new Thread(() => failure = (Exception?)entry.Invoke(null, [name, own, arguments])) { Name = name };
        thread.Start();
        thread.Join();
        server.Return();
        if (failure != null)
            ExceptionDispatchInfo.Throw(failure);
    }

    /// <summary>From inside a sandbox: calls a static method in a new one, on this thread and with the same server.</summary>
    internal static object? CallBeside(MethodInfo method, params object?[] arguments) =>
        new Sandbox("Guest", GetLoadContext(typeof(LocalServer.GameServer).Assembly)!)
            .Own(method)
            .Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);

    internal static string PathOf(AssemblyName name) => Path.Combine(AppContext.BaseDirectory, name.Name + ".dll");

    internal static MethodInfo Find(Type owner, int token) =>
        owner
            .GetMethods(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance)
            .Single(method => method.MetadataToken == token && method.Module == owner.Module);

    protected override Assembly? Load(AssemblyName name) =>
        ServerContext.Holds(name) ? _server.LoadFromAssemblyName(name)
        : name.Name is "R3" || name.Name!.StartsWith("Zund.") ? LoadFromAssemblyPath(PathOf(name))
        : null;

    private static Exception? Enter(string name, MethodInfo method, object?[] arguments)
    {
        try
        {
            Play.Supervise(name, () => Call(method, arguments));
            return null;
        }
        catch (Exception failure)
        {
            return failure;
        }
    }

    private static void Call(MethodInfo method, object?[] arguments)
    {
        var own = method
            .GetParameters()
            .Select((parameter, i) => Adopt(arguments[i], parameter.ParameterType))
            .ToArray();
        var instance = method.IsStatic
            ? null
            : Activator.CreateInstance(
                method.ReflectedType!,
                BindingFlags.DoNotWrapExceptions | BindingFlags.Public | BindingFlags.Instance,
                null,
                null,
                null
            );
        using (instance as IDisposable)
        {
            var result = method.Invoke(instance, BindingFlags.DoNotWrapExceptions, null, own, null);
            (result as System.Threading.Tasks.Task)?.GetAwaiter().GetResult();
        }
    }

    private static object? Adopt(object? argument, Type type) =>
        argument is Enum ? Enum.ToObject(Nullable.GetUnderlyingType(type) ?? type, argument) : argument;

    private MethodInfo Own(MethodInfo method)
    {
        var owner = method.ReflectedType!;
        var type = LoadFromAssemblyName(owner.Assembly.GetName()).GetType(owner.FullName!, throwOnError: true)!;
        return Find(type, method.MetadataToken);
    }
}
