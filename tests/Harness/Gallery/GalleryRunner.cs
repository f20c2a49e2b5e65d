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

    /// <summary>
    /// Returns what went wrong, by entry. With no folder the pictures are not kept, and with a width of 0 they are
    /// checked without being drawn. A run of all entries also fails for a screen that none of them shows.
    /// </summary>
    public static IReadOnlyDictionary<string, Exception> Run(
        List<string> names,
        string? folder,
        int width = 540,
        string language = Localization.English,
        string shape = ""
    )
    {
        ConcurrentDictionary<string, Exception> failures = [];
        var tally = Directory.CreateTempSubdirectory("zund-gallery-").FullName;
        System.Threading.Tasks.Parallel.ForEach(
            Partitioner.Create(names, EnumerablePartitionerOptions.NoBuffering),
            new System.Threading.Tasks.ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount },
            name =>
            {
                Attempt(name, Show, name, folder, width, language, shape, tally);
                if (!failures.ContainsKey(name) && File.ReadAllText(FaultsOf(name, tally)) is { Length: > 0 } faults)
                    failures[name] = new PlayException(faults.TrimEnd());
            }
        );
        if (failures.IsEmpty && names.Count == Names().Count)
            Attempt("Completeness", CheckAllArePictured, tally);
        Directory.Delete(tally, recursive: true);
        return failures;

        void Attempt(string name, Delegate job, params object?[] arguments)
        {
            try
            {
                Worker.Run(name, job.Method, arguments);
            }
            catch (Exception failure)
            {
                failures[name] = failure;
            }
        }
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

    private static string FaultsOf(string name, string tally) => Path.Combine(tally, name + ".faults");

    private static void Show(string name, string? folder, int width, string language, string shape, string tally)
    {
        Localization.Language = language;
        var entry = Entries().Single(method => NameOf(method) == name);
        using var game = Play.From(entry.GetCustomAttribute<GalleryAttribute>()!.Save);
        (game.PictureStem, game.PictureWidth) = (folder == null ? null : Path.Combine(folder, name), width);
        if (shape.Split('x') is [var across, var down])
            game.TakeShape(int.Parse(across), int.Parse(down));
        game.PictureFaults = [];
        entry.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [game], null);
        if (game.PicturesTaken == 0)
            game.Picture();
        File.WriteAllLines(FaultsOf(name, tally), game.PictureFaults.Distinct());
        File.WriteAllLines(Path.Combine(tally, name), game.Pictured);
    }

    private static void CheckAllArePictured(string tally)
    {
        using var game = Play.From(Saves.Midgame);
        var unseen = ScreenList
            .All()
            .Except(Names().SelectMany(name => File.ReadLines(Path.Combine(tally, name))))
            .Order()
            .ToList();
        if (unseen.Count > 0)
            throw new PlayException($"No gallery entry shows {string.Join(", ", unseen)}");
    }
}
