namespace Zund.Engine;

/// <summary>The "content" folder, beside the program or above it: one sub-folder for each area.</summary>
public static class ContentFolder
{
    public static string Root { get; } = Locate();

    /// <summary>Every area's files of one kind, such as ("art", "*.svg"), in a stable order.</summary>
    public static IEnumerable<string> Files(string kind, string pattern) =>
        Directory
            .EnumerateDirectories(Root)
            .Select(area => Path.Combine(area, kind))
            .Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories))
            .Order(StringComparer.Ordinal);

    private static string Locate()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(content))
                return content;
        }
        throw new DirectoryNotFoundException($"No content folder in or above {AppContext.BaseDirectory}");
    }
}
