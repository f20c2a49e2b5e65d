using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using System.Runtime.Loader;
using System.Text.Json;

namespace Zund.Harness;

/// <summary>
/// A process that runs scenarios one after another, each in a <see cref="Sandbox"/>, and is replaced after a few to
/// give their memory back. Unloading sandboxes instead crashed the runtime now and then, and the whole run with it.
/// </summary>
public sealed class Worker
{
    private const int MostJobs = 10;

    private static readonly SemaphoreSlim Seats = new(Environment.ProcessorCount);
    private static readonly ConcurrentStack<Worker> Idle = [];

    private readonly Process _process = Process.Start(Launch())!;
    private int _jobs;

    /// <summary>Arguments travel as JSON. A failure is thrown with the text of the original.</summary>
    public static void Run(string name, MethodInfo method, params object?[] arguments)
    {
        var job = new Job(
            name,
            method.ReflectedType!.AssemblyQualifiedName!,
            method.MetadataToken,
            [.. arguments.Select(argument => JsonSerializer.SerializeToElement(argument))]
        );
        Seats.Wait();
        try
        {
            if ((Idle.TryPop(out var idle) ? idle : new Worker()).Do(job) is { } failure)
                throw new PlayException(failure);
        }
        finally
        {
            Seats.Release();
        }
    }

    // A job is a line on standard input and its outcome a line on standard output. The end of input ends the process.
    private static void Main()
    {
        var outcomes = Console.Out;
        Console.SetOut(Console.Error);
        AssemblyLoadContext.Default.Resolving += (context, name) =>
            File.Exists(Sandbox.PathOf(name)) ? context.LoadFromAssemblyPath(Sandbox.PathOf(name)) : null;
        while (Console.ReadLine() is { } line)
            outcomes.WriteLine(JsonSerializer.Serialize(Attempt(JsonSerializer.Deserialize<Job>(line)!)));
        Environment.Exit(0);
    }

    private static string? Attempt(Job job)
    {
        try
        {
            var method = Sandbox.Find(Type.GetType(job.Owner, throwOnError: true)!, job.Method);
            var arguments = method
                .GetParameters()
                .Zip(job.Arguments, (parameter, json) => json.Deserialize(parameter.ParameterType));
            Sandbox.Run(job.Name, method, [.. arguments]);
            return null;
        }
        catch (Exception failure)
        {
            return GalleryRunner.Describe(failure) + "\n" + CallSites(failure);
        }
    }

    private static string CallSites(Exception failure) =>
        string.Join(
            '\n',
            (failure.GetBaseException().StackTrace ?? "")
                .Split('\n')
                .Where(line => line.Contains("Tests.") || line.Contains("Gallery."))
        );

    // Most code here runs once, so the settings favour compiling quickly.
    private static ProcessStartInfo Launch() =>
        new("dotnet", [Sandbox.PathOf(typeof(Worker).Assembly.GetName())])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            Environment =
            {
                ["DOTNET_TieredPGO"] = "0",
                ["DOTNET_TC_CallCountThreshold"] = "1000",
                ["DOTNET_EnableWriteXorExecute"] = "0",
                ["DOTNET_gcConcurrent"] = "0",
            },
        };

    private string? Do(Job job)
    {
        _process.StandardInput.WriteLine(JsonSerializer.Serialize(job));
        var outcome = _process.StandardOutput.ReadLine();
        var failure =
            outcome == null ? $"The process that ran {job.Name} died." : JsonSerializer.Deserialize<string>(outcome);

        // A failed scenario may have left the shared server code in any state.
        if (failure == null && ++_jobs < MostJobs)
            Idle.Push(this);
        else
            Retire();
        return failure;
    }

    private void Retire()
    {
        _process.StandardInput.Close();
        _process.Dispose();
    }

    private sealed record Job(string Name, string Owner, int Method, JsonElement[] Arguments);
}
