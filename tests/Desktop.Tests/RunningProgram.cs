/*
 * Starts the desktop program under dotnet on a chosen display and data folder, and lets a test
 * follow it through the files it writes there. The constructor clears old logs before the start,
 * so what Logs finds in a *.log file comes from this run. Logs polls until its pattern matches,
 * the process ends or two minutes pass.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Zund.Desktop.Tests;

/// <summary>The real program, in a process of its own. Disposing kills it, with no chance to save anything.</summary>
internal sealed class RunningProgram : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly string _folder;
    private readonly Process _process;

    public RunningProgram(string folder, string display, params string[] arguments)
    {
        _folder = folder;
        // Other files stay, so a file such as server.port may still hold an earlier run's text.
        if (Directory.Exists(folder))
            foreach (var log in Directory.GetFiles(folder, "*.log"))
                File.Delete(log);
        var program = Path.Combine(AppContext.BaseDirectory, "Zund.Desktop.dll");
        _process = Process.Start(
            new ProcessStartInfo("dotnet", [program, .. arguments, "--data", folder])
            {
                Environment = { ["DISPLAY"] = display },
            }
        )!;
    }

    /// <summary>Waits until a log has what the pattern describes, and gives its first group.</summary>
    public async Task<string> Logs(string file, string pattern)
    {
        using var timeOut = new CancellationTokenSource(Patience);
        while (true)
        {
            if (Regex.Match(Read(file), pattern) is { Success: true } found)
                return found.Groups[1].Value;
            Assert.False(_process.HasExited, $"The program has stopped, and {file} has no {pattern}");
            await Task.Delay(100, timeOut.Token);
        }
    }

    public void Dispose()
    {
        _process.Kill();
        // Kill returns before the process is gone, and the next run or a cleanup needs its files
        // released.
        _process.WaitForExit();
        _process.Dispose();
    }

    private string Read(string name)
    {
        var path = Path.Combine(_folder, name);
        if (!File.Exists(path))
            return "";
        // FileShare.ReadWrite lets the program go on writing its log meanwhile.
        using var reader = new StreamReader(File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
