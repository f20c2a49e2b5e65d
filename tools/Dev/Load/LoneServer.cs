/*
 * Runs the server as a separate process, so that its memory and processor time can be read apart
 * from those of the players. Start returns once the server has named its port, and Dispose ends
 * the process.
 */
using System.Diagnostics;
using Zund.Engine;

namespace Zund.Dev;

// Nearer than the client's own Task.
using System.Threading.Tasks;

/// <summary><c>./run serve</c> on a free port, as a process of its own.</summary>
internal sealed class LoneServer : IDisposable
{
    private readonly Process _process;

    private LoneServer(Process process, int port) => (_process, Port) = (process, port);

    public int Port { get; }

    public long Megabytes
    {
        get
        {
            // Process keeps the figures it has read, so without this every sample would be the
            // same.
            _process.Refresh();
            // Bytes to whole megabytes: 209715200 >> 20 is 200.
            return _process.WorkingSet64 >> 20;
        }
    }

    public TimeSpan ProcessorTime => _process.TotalProcessorTime;

    public static async Task<LoneServer> Start(string folder)
    {
        var run = Path.GetFullPath(Path.Combine(ContentFolder.Root, "../run"));
        var process = Process.Start(
            new ProcessStartInfo(run, ["serve", "--port", "0", "--data", folder]) { RedirectStandardOutput = true }
        )!;
        // "Listening on 127.0.0.1:3014"
        var line = await process.StandardOutput.ReadLineAsync();
        // Port 0 lets the system choose, so the real port is taken from behind the last colon of
        // the first line. A process that ends without writing a line gives null, and this throws.
        return new LoneServer(
            process,
            int.Parse(line?.Split(':')[^1] ?? throw new InvalidOperationException("The server did not start"))
        );
    }

    public void Dispose()
    {
        _process.Kill();
        // Kill does not wait for the end, and LoadCommand deletes the data folder right after
        // this.
        _process.WaitForExit();
        _process.Dispose();
    }
}
