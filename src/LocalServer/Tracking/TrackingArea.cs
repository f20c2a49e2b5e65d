namespace Zund.LocalServer.Tracking;

/// <summary>A step of the client's own reporting. The server keeps none, but an area may listen for it.</summary>
public sealed record Tracked(string Topic, Fields Details);

public sealed class TrackingArea : Area
{
    private static readonly string[] Topics =
    [
        "onboarding",
        "metrics",
        "tutorial",
        "store",
        "rateMyApp",
        "logGooglePlayServices",
    ];

    public override void Configure(JsonObject config) =>
        config.Merge(new { appsflyerEvents = Tables.Load<JsonObject>("first-day") });

    public override void Register(Registry on)
    {
        foreach (var topic in Topics)
            on.Route($"city.trackingHandler.{topic}", request => request.Player.Raise(new Tracked(topic, request)));
    }
}
