/*
 * Stores the service's keys by platform, region and kind of build, and picks the active one among
 * the Android keys. The choice rests on ActiveFlurrySetup, which starts as Zund, and on whether
 * ZundEnvironment reports a production build.
 */
namespace tovo.Metrics;

public enum FlurrySetup
{
    Zund,
    RegionalNaver,
    RegionalGoogle,
}

// The keys of a service for which the game has no client.
public sealed partial class AnalyticsSettings
{
    public string flurry_dev_android_zund { get; set; } = "";
    public string flurry_prod_android_zund { get; set; } = "";
    public string flurry_dev_android_korea { get; set; } = "";
    public string flurry_prod_android_KoNaver { get; set; } = "";
    public string flurry_dev_iOS_zund { get; set; } = "";
    public string flurry_prod_iOS_zund { get; set; } = "";
    public string flurry_dev_iOS_korea { get; set; } = "";
    public string flurry_prod_iOS_korea { get; set; } = "";
    public string flurry_prod_android_KoGoogle { get; set; } = "";
    public bool IsActiveFlurry { get; set; } = true;
    public FlurrySetup ActiveFlurrySetup { get; set; }

    /// <summary>
    /// The arms are tried from the top, so the regional ones must stay above the catch-alls.
    /// RegionalNaver in production gives the KoNaver key, both regional setups share the korea key
    /// in development, and any other setup falls through to the zund pair.
    /// </summary>
    public string FlurryActiveKey =>
        (ActiveFlurrySetup, ZundEnvironment.Instance.IsProductionBuild) switch
        {
            (FlurrySetup.RegionalGoogle, true) => flurry_prod_android_KoGoogle,
            (FlurrySetup.RegionalNaver, true) => flurry_prod_android_KoNaver,
            (FlurrySetup.RegionalGoogle or FlurrySetup.RegionalNaver, false) => flurry_dev_android_korea,
            (_, true) => flurry_prod_android_zund,
            (_, false) => flurry_dev_android_zund,
        };
}
