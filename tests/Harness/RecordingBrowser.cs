/*
 * Keeps each URL it is asked to open in a list, in call order, and launches nothing.
 */
namespace Zund.Harness;

public sealed class RecordingBrowser : IBrowser
{
    public List<string> Opened { get; } = [];

    public void OpenUrl(string url) => Opened.Add(url);
}
