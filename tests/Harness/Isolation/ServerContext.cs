using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.Loader;

namespace Zund.Harness;

/// <summary>
/// The server's assemblies and the logger, lent to one sandbox at a time. The server keeps no game in statics, and
/// compiling it and reading its tables afresh would be half of a scenario's time.
/// </summary>
internal sealed class ServerContext() : AssemblyLoadContext("Server")
{
    private static readonly ConcurrentStack<ServerContext> Idle = [];

    public static ServerContext Borrow() => Idle.TryPop(out var idle) ? idle : new ServerContext();

    public static bool Holds(AssemblyName name) =>
        name.Name is "Zund.LocalServer" or "Zund.Protocol" || name.Name!.StartsWith("Serilog");

    public void Return() => Idle.Push(this);

    protected override Assembly? Load(AssemblyName name) =>
        Holds(name) ? LoadFromAssemblyPath(Sandbox.PathOf(name)) : null;
}
