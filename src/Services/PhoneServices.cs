namespace Zund.Services;

/// <summary>What the game asks of the device it runs on. The program sets <see cref="Current"/> before the first scene.</summary>
public sealed record PhoneServices
{
    public static PhoneServices Current
    {
        get => field ?? throw new InvalidOperationException("PhoneServices.Current has not been set");
        set;
    }

    public required DeviceInfo Device { get; init; }
    public required IReachability Reachability { get; init; }
    public required ITimeServer TimeServer { get; init; }
    public required IPushService Push { get; init; }
    public required IGeolocation Geolocation { get; init; }

    /// <summary>Opens the analytics service of the given name; the game reports to several.</summary>
    public required Func<string, IAnalytics> Analytics { get; init; }
    public required IAttribution Attribution { get; init; }
    public required ICrashReporter Crashes { get; init; }
    public required IBundleStore Bundles { get; init; }
    public required IBilling Billing { get; init; }
    public required IRewardedVideos Videos { get; init; }
    public required IShortcuts Shortcuts { get; init; }
    public required IBrowser Browser { get; init; }
    public required IGamesService Games { get; init; }
    public required ISocialService Social { get; init; }
    public required IShareSheet Share { get; init; }

    /// <summary>The dialogs of the services that are stand-ins, which the game has to draw for them.</summary>
    public StandInDesk? StandIns { get; init; }
}
