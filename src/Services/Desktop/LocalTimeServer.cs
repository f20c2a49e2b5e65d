namespace Zund.Services;

/// <summary>A server on this machine reads the same clock as the game.</summary>
public sealed class LocalTimeServer : ITimeServer
{
    public TimeSpan GetOffset(string host, TimeSpan timeout) => TimeSpan.Zero;
}
