using System.ComponentModel;
using System.Diagnostics;

namespace Zund.Services;

public sealed class SystemBrowser : IBrowser
{
    public void OpenUrl(string url)
    {
        // Addresses also arrive in chat and mail; a file path or a custom scheme could run a program.
        if (!Uri.TryCreate(url, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
        {
            Log.Warning("Not opening {Url}: it is no web or mail address", url);
            return;
        }
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception error)
        {
            Log.Warning("Could not open {Url}: {Reason}", url, error.Message);
        }
    }
}
