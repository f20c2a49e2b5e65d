namespace tovo.Metrics;

public enum FlurrySetup
{
    Zund,
    RegionalNaver,
    RegionalGoogle,
}

/// <summary>The ids and keys of the analytics and attribution services.</summary>
public sealed class AnalyticsSettings
{
    public static AnalyticsSettings Instance { get; } = SettingsAsset.Load<AnalyticsSettings>("analyticsSettings");

    public string IdentityPoolId { get; set; } = "";
    public string appId { get; set; } = "";
    public string CognitoIdentityRegion { get; set; } = "us-east-1";
    public string AnalyticsRegion { get; set; } = "us-east-1";
    public string AttributionDeveloperKey { get; set; } = "";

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
