using System.Diagnostics;

namespace Zund.Desktop.Tests;

/// <summary>A screen that nobody sees.</summary>
internal sealed class Display : IDisposable
{
    private readonly Process _xvfb;

    private Display(Process xvfb, string name) => (_xvfb, Name) = (xvfb, name);

    public string Name { get; }

    public static async Task<Display> Open()
    {
        // It picks a free display and prints its number.
        var xvfb = Process.Start(
            new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 320x400x24 -noreset") { RedirectStandardOutput = true }
        )!;
        return new Display(xvfb, ":" + await xvfb.StandardOutput.ReadLineAsync());
    }

    public void Dispose()
    {
        _xvfb.Kill();
        _xvfb.Dispose();
    }
}
