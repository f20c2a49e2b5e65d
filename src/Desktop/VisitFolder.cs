using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zund.Desktop;

/// <summary>
/// The client's files for one remote server, apart from those for the built-in one. What a server knows a player by opens
/// his account, so no server may learn what another one knows.
/// </summary>
internal static class VisitFolder
{
    private const string Preferences = "preferences.json";

    /// <summary>By these a server knows the player, or owes him something.</summary>
    private static readonly string[] Credentials =
    [
        Preferences,
        "purchases.json",
        "games-identities.json",
        "social-identities.json",
    ];

    private static readonly string[] Tastes = ["language", "isGameMusicOn", "isGameSFXOn", "isSnowFXOn"];

    /// <param name="tell">Hears, at the first visit beside others, how to take a kingdom along to a new address.</param>
    public static string Open(string dataFolder, ServerAddress server, Action<string>? tell = null)
    {
        var folder = PathOf(dataFolder, server);
        if (!Directory.Exists(folder) && WasReported(dataFolder, server))
            CopyCredentials(dataFolder, folder);
        else if (!Directory.Exists(folder))
        {
            if (Others(folder) is { Length: > 0 } others)
                tell?.Invoke(
                    $"""
                    A new kingdom begins at {server.Host}:{server.Port}.
                    If you have played on this server under another address, your old kingdom still stands. To go on with it,
                    quit, delete the folder {folder}
                    and give its name to the folder of the old address beside it: {string.Join(", ", others)}
                    """
                );
            CopyTastes(dataFolder, folder);
        }
        return folder;
    }

    /// <summary>
    /// Before servers had folders, all knew the player by the same files, and the configuration's label named the last one.
    /// </summary>
    public static void KeepLast(string dataFolder)
    {
        if (
            Read(Path.Combine(dataFolder, "configId.json"))?["server"]?.ToString() is { } name and not "built-in"
            && ServerAddress.Parse(name) is { } server
            && !Directory.Exists(PathOf(dataFolder, server))
        )
            CopyCredentials(dataFolder, PathOf(dataFolder, server));
    }

    private static string[] Others(string folder) =>
        new DirectoryInfo(folder).Parent is { Exists: true } visits
            ? [.. visits.GetDirectories().Select(visit => visit.Name).Order(StringComparer.Ordinal)]
            : [];

    private static string PathOf(string dataFolder, ServerAddress server)
    {
        // This machine has several names.
        var host = server.IsLoopback ? "localhost" : server.Host.Replace(':', '_');
        return Path.Combine(dataFolder, "visits", $"{host}_{server.Port}");
    }

    /// <summary>Whether an earlier version has been there. For a server on this machine the reports do not tell.</summary>
    private static bool WasReported(string dataFolder, ServerAddress server) =>
        !server.IsLoopback
        && Directory
            .EnumerateFiles(dataFolder, "reports.log*")
            .Any(log => File.ReadAllText(log).Contains($"\"host\":\"{server.Host.ToUpperInvariant()}\""));

    private static void CopyCredentials(string dataFolder, string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var file in Credentials.Where(file => File.Exists(Path.Combine(dataFolder, file))))
            File.Copy(Path.Combine(dataFolder, file), Path.Combine(folder, file));
    }

    private static void CopyTastes(string dataFolder, string folder)
    {
        var tastes = Read(Path.Combine(dataFolder, Preferences)) ?? [];
        foreach (var other in tastes.Select(preference => preference.Key).Except(Tastes).ToList())
            tastes.Remove(other);
        AtomicFile.Write(Path.Combine(folder, Preferences), tastes.ToJsonString());
    }

    private static JsonObject? Read(string path)
    {
        try
        {
            return File.Exists(path) ? JsonNode.Parse(File.ReadAllBytes(path)) as JsonObject : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
