/*
 * Fills in whatever a caller leaves out from the static settings, read at each call, and hands the
 * work to a new DumpObject. Changing a setting affects later dumps throughout the program.
 */
namespace K.Debug;

/// <summary>Renders any object as indented text, for a look at it while debugging.</summary>
public static class Dumper
{
    public static int Indent { get; set; } = 4;
    public static bool Verbose { get; set; } = true;
    public static int MaxDepth { get; set; } = 5;

    public static string Dump(object? obj) => Dump(obj, Indent, Verbose, MaxDepth);

    public static string Dump(object? obj, int indent) => Dump(obj, indent, Verbose, MaxDepth);

    public static string Dump(object? obj, bool verbose) => Dump(obj, Indent, verbose, MaxDepth);

    public static string Dump(object? obj, int indent, bool verbose, int maxDepth) =>
        new DumpObject(obj, indent, verbose, maxDepth).Dump();
}
