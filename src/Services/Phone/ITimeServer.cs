namespace Zund.Services;

public interface ITimeServer
{
    /// <summary>What to add to this device's clock to get the host's. Blocks, and throws on any failure.</summary>
    TimeSpan GetOffset(string host, TimeSpan timeout);
}
