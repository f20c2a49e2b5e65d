using Serilog;
using Serilog.Events;

namespace Zund.Desktop;

internal static class DataFolder
{
    public static string Default =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            "zund"
        );

    /// <summary>Creates the folder, starts the log in it and returns its full path.</summary>
    public static string Open(string path)
    {
        if (path.Length == 0)
            throw new LaunchException("--data needs the name of a folder.");
        var folder = Directory.CreateDirectory(path).FullName;
        Log.Logger = new LoggerConfiguration()
            .WriteTo.Console(LogEventLevel.Error, standardErrorFromLevel: LogEventLevel.Error)
            .WriteTo.File(
                Path.Combine(folder, "zund.log"),
                fileSizeLimitBytes: 4 << 20,
                rollOnFileSizeLimit: true,
                retainedFileCountLimit: 2
            )
            .CreateLogger();
        Log.Information("Started in {Folder}", folder);
        return folder;
    }
}
