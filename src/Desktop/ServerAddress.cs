/*
 * Holds a remote server's host and port, which Uri takes apart: for a missing port it reports -1,
 * and the default steps in.
 */
using System.Net;
using Zund.LocalServer;

namespace Zund.Desktop;

internal sealed record ServerAddress(string Host, int Port)
{
    public bool IsLoopback => Host == "localhost" || IPAddress.TryParse(Host, out var ip) && IPAddress.IsLoopback(ip);

    /// <summary>From HOST or HOST:PORT; null for anything else.</summary>
    public static ServerAddress? Parse(string text) =>
        text.IndexOfAny(['/', '@', '?', '#']) < 0
        && Uri.TryCreate($"tcp://{text}", UriKind.Absolute, out var uri)
        && uri is { Host.Length: > 0, Port: not 0 }
            ? new ServerAddress(uri.IdnHost, uri.Port > 0 ? uri.Port : ServerOptions.DefaultPort)
            : null;
}
