using System.Collections.Concurrent;
using System.Reflection;

namespace Zund.Harness;

/// <summary>Runs the gallery's entries side by side, each in its own sandbox.</summary>
public static class GalleryRunner
{
    private const BindingFlags AnyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>The entries, as "Area.Method", whose names contain any of the comma-separated words.</summary>
    public static List<string> Names(string filter = "") =>
        [
            .. Entries()
                .Select(NameOf)
                .Where(name => filter.Split(',').Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase)))
                .Order(StringComparer.Ordinal),
        ];

    /// <summary>Returns what went wrong, by entry. With no folder the pictures are drawn and checked but not kept.</summary>
    public static IReadOnlyDictionary<string, Exception> Run(IEnumerable<string> names, string? folder, int width = 540)
    {
        ConcurrentDictionary<string, Exception> failures = [];
        var show = typeof(GalleryRunner).GetMethod(nameof(Show), AnyStatic)!;
        System.Threading.Tasks.Parallel.ForEach(
            Partitioner.Create(names, EnumerablePartitionerOptions.NoBuffering),
            new System.Threading.Tasks.ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount },
            name =>
            {
                try
                {
                    Worker.Run(name, show, name, folder, width);
                }
                catch (Exception failure)
                {
                    failures[name] = failure;
                }
            }
        );
        return failures;
    }

    /// <summary>A failure's messages, with the stack of any exception that the game threw.</summary>
    public static string Describe(Exception failure) =>
        failure is not PlayException ? failure.ToString()
        : failure.InnerException is { } cause ? $"{failure.Message}\n{Describe(cause)}"
        : failure.Message;

    private static IEnumerable<MethodInfo> Entries() =>
        typeof(GalleryRunner)
            .Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(AnyStatic))
            .Where(method => method.IsDefined(typeof(GalleryAttribute)));

    private static string NameOf(MethodInfo entry) =>
        $"{entry.DeclaringType!.Name.Replace("Gallery", "")}.{entry.Name}";

    private static void Show(string name, string? folder, int width)
    {
        var entry = Entries().Single(method => NameOf(method) == name);
        using var game = Play.From(entry.GetCustomAttribute<GalleryAttribute>()!.Save);
        (game.PictureStem, game.PictureWidth) = (folder == null ? null : Path.Combine(folder, name), width);
        entry.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [game], null);
        if (game.PicturesTaken == 0)
            game.Picture();
    }
}
