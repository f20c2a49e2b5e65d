using Serilog;
using Serilog.Events;
using Zund.LocalServer;

namespace Zund.Desktop;

/// <summary>The folder for everything a program writes, which it has to itself until this is disposed.</summary>
internal sealed class DataFolder(string fullName, FileStream claim) : IDisposable
{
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

    public void Dispose() => claim.Dispose();

    private static string Create(string path)
    {
        try
        {
            return Directory.CreateDirectory(path).FullName;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new LaunchException($"{path} cannot be the data folder. {error.Message}");
        }
    }

    private static FileStream Claim(string folder, string program)
    {
        var path = Path.Combine(folder, $"{program}.lock");
        try
        {
            return File.Open(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw SaveException.For(folder, error);
        }
    }
}
