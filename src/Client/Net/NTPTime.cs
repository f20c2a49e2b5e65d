namespace tovo.Net;

/// <summary>Measures how far the device's clock is off. Both queries block for up to 5 s: keep them off the main thread.</summary>
public static partial class NTPTime
{
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(5);
    private static readonly string selectedPool = ZundEnvironment.Instance.NtpServers is { Length: > 0 } hosts
        ? hosts[Random.Shared.Next(hosts.Length)]
        : "";

    /// <summary>Zero when the query fails.</summary>
    public static TimeSpan GetOffset()
    {
        try
        {
            return PhoneServices.Current.TimeServer.GetOffset(selectedPool, Timeout);
        }
        catch (Exception error)
        {
            Log.Error("[Exception]: {Reason:l}", error.Message);
            return TimeSpan.Zero;
        }
    }
}
