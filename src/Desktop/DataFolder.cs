using System.Globalization;
using System.Runtime.Versioning;
using Serilog;
using Serilog.Events;
using Zund.LocalServer;

namespace Zund.Desktop;

/// <summary>The folder for everything a program writes, which it has to itself until this is disposed.</summary>
internal sealed class DataFolder(string fullName, FileStream claim) : IDisposable
{
    private const string PortFile = "server.port";
    private const UnixFileMode OwnersFolder = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
    private const UnixFileMode OwnersFile = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Earlier versions let every user of the machine read these.</summary>
    private static readonly string[] LeftOpen = ["preferences.json", "save.db", "save.db-wal"];

    public static string Default =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            "zund"
        );

    public string FullName => fullName;

    /// <summary>Creates the folder and starts the log in it.</summary>
    /// <param name="program">Names the log and the lock, so that a game and a lone server can share a folder.</param>
    public static DataFolder Open(string path, string program)
    {
        var folder = Create(path);
        var claim = Claim(folder, program);
        Log.Logger = new LoggerConfiguration()
            .WriteTo.Console(LogEventLevel.Error, standardErrorFromLevel: LogEventLevel.Error)
            .WriteTo.File(
                Path.Combine(folder, $"{program}.log"),
                fileSizeLimitBytes: 4 << 20,
                rollOnFileSizeLimit: true,
                retainedFileCountLimit: 2
            )
            .CreateLogger();
        Log.Information("Started in {Folder}", folder);
        return new DataFolder(folder, claim);
    }

    /// <summary>On a full disk the log's last lines are lost, which must not hide why the game stopped.</summary>
    public static void CloseLog()
    {
        try
        {
            Log.CloseAndFlush();
        }
        catch (IOException error)
        {
            Console.Error.WriteLine($"zund: the log is incomplete. {error.Message}");
        }
    }

    /// <summary>Tells the games that start in the same folder which server is the folder's own.</summary>
    public static void AnnounceServer(string folder, int port) =>
        File.WriteAllText(Path.Combine(folder, PortFile), port.ToString(CultureInfo.InvariantCulture));

    /// <summary>Whether that server runs on this folder. An old announcement does not count: anybody may have its port by now.</summary>
    public static bool IsServedAt(string folder, ServerAddress address)
    {
        var path = Path.Combine(folder, PortFile);
        return address.IsLoopback
            && File.Exists(path)
            && File.ReadAllText(path) == address.Port.ToString(CultureInfo.InvariantCulture)
            && IsClaimed(folder, "server");
    }

    public void Dispose() => claim.Dispose();

    private static bool IsClaimed(string folder, string program)
    {
        try
        {
            File.OpenRead(LockOf(folder, program)).Dispose();
            return false;
        }
        catch (IOException error)
        {
            return error is not FileNotFoundException;
        }
    }

    private static string LockOf(string folder, string program) => Path.Combine(folder, $"{program}.lock");

    private static string Create(string path)
    {
        try
        {
            if (!OperatingSystem.IsWindows())
                KeepOthersOut(path);
            return Directory.CreateDirectory(path).FullName;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new LaunchException($"{path} cannot be the data folder. {error.Message}");
        }
    }

    /// <summary>The player's ids open his accounts. A folder that he chose may hold more than the game, so it stays open.</summary>
    [UnsupportedOSPlatform("windows")]
    private static void KeepOthersOut(string path)
    {
        if (!Directory.Exists(path))
            Directory.CreateDirectory(path, OwnersFolder);
        else if (path == Default || !Directory.EnumerateFileSystemEntries(path).Any())
            Close(path, OwnersFolder);
        foreach (var file in LeftOpen.Select(name => Path.Combine(path, name)).Where(File.Exists))
            Close(file, OwnersFile);
    }

    [UnsupportedOSPlatform("windows")]
    private static void Close(string path, UnixFileMode mode)
    {
        try
        {
            File.SetUnixFileMode(path, mode);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Some disks know no owners.
        }
    }

    private static FileStream Claim(string folder, string program)
    {
        try
        {
            return File.Open(LockOf(folder, program), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw SaveException.For(folder, error);
        }
    }
}
