/*
 * Draws the game's screens and its sprite sheets to PNG files from the command line. Create
 * declares the arguments and hands their values to Run. Run lets GalleryRunner do the screens,
 * then has SaveArt write the sheets in a sandbox, and gathers the failures of both in one
 * dictionary. These are printed by name at the end and decide the exit code.
 */
using System.CommandLine;
using Zund.Harness;

namespace Zund.Dev;

/// <summary>Pictures every registered screen and every group of sprites, and reports what looks wrong.</summary>
internal static class GalleryCommand
{
    /// <summary>
    /// Begins each sheet's file name; Run finds the sheets again by it, and a filter can match it.
    /// </summary>
    private const string ArtPrefix = "Art.";

    public static Command Create()
    {
        var folder = new Argument<string>("folder") { Description = "Where the PNGs go" };
        var filter = new Argument<string>("filter")
        {
            Description = "Comma-separated parts of Area.Entry; art sheets are Art.<group>",
            DefaultValueFactory = _ => "",
        };
        var width = new Option<int>("--width")
        {
            Description = "A screen's width in pixels; 0 checks the screens without drawing them",
            DefaultValueFactory = _ => 540,
        };
        var language = new Option<string>("--language")
        {
            Description = "A two-letter code",
            DefaultValueFactory = _ => Localization.English,
        };
        var shape = new Option<string>("--shape")
        {
            Description = "A window's size, such as 1600x900, in place of the phone's shape",
            DefaultValueFactory = _ => "",
        };
        var command = new Command("gallery", "Draws screens and art sheets without a window")
        {
            folder,
            filter,
            width,
            language,
            shape,
        };
        command.SetAction(arguments =>
            Run(
                Path.GetFullPath(arguments.GetValue(folder)!),
                arguments.GetValue(filter)!,
                arguments.GetValue(width),
                arguments.GetValue(language)!,
                arguments.GetValue(shape)!
            )
        );
        return command;
    }

    private static int Run(string folder, string filter, int width, string language, string shape)
    {
        var names = GalleryRunner.Names(filter);
        var failures = GalleryRunner.Run(names, folder, width, language, shape).ToDictionary();
        var sheets = 0;
        // Width 0 only checks screens, so it draws no sheets either. A filter must contain "art"
        // somewhere to get this far: "Art.Heroes" does, while "Heroes" alone leaves the sheets
        // out.
        if (width > 0 && (filter.Length == 0 || filter.Contains("Art", StringComparison.OrdinalIgnoreCase)))
        {
            try
            {
                // Sandbox takes the method and its arguments apart, so SaveArt has to stay static
                // and its parameters must match this list in order.
                Sandbox.Run("Art", ((Delegate)SaveArt).Method, folder, filter);
            }
            catch (Exception failure)
            {
                // Kept as one more entry, so that the screens' results are still reported.
                failures["Art"] = failure;
            }
            // SaveArt returns nothing, so the sheets are counted on disk, which also works when it
            // broke off halfway.
            sheets = Directory.Exists(folder) ? Directory.GetFiles(folder, ArtPrefix + "*").Length : 0;
        }
        foreach (var (name, failure) in failures.OrderBy(entry => entry.Key))
            Console.Error.WriteLine($"FAILED {name}: {GalleryRunner.Describe(failure)}\n");
        Console.WriteLine($"{names.Count} entries and {sheets} art sheets in {folder}, {failures.Count} failed");
        // A filter that matches nothing counts as a failure too, so a mistyped name does not pass
        // unnoticed.
        return failures.Count == 0 && names.Count + sheets > 0 ? 0 : 1;
    }

    private static void SaveArt(string folder, string filter)
    {
        foreach (var group in ContactSheet.Groups())
        {
            // A slash in the key would name a subfolder: "a/b" becomes "Art.a.b".
            var name = ArtPrefix + group.Key.Replace('/', '.');
            // Splitting an empty filter gives one empty word, which every name contains, so all
            // groups are saved.
            if (filter.Split(',').Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase)))
                ContactSheet.Save(group, Path.Combine(folder, name + ".png"));
        }
    }
}
