/*
 * Loads the analyticsSettings asset once, in a static initializer, and shares that one instance.
 * Both regions are us-east-1 unless something sets them otherwise.
 */
namespace tovo.Metrics;

/// <summary>The ids and keys of the analytics and attribution services.</summary>
public sealed partial class AnalyticsSettings
{
    public static AnalyticsSettings Instance { get; } = SettingsAsset.Load<AnalyticsSettings>("analyticsSettings");

    public string IdentityPoolId { get; set; } = "";
    public string appId { get; set; } = "";
    public string CognitoIdentityRegion { get; set; } = "us-east-1";
    public string AnalyticsRegion { get; set; } = "us-east-1";
    public string AttributionDeveloperKey { get; set; } = "";
}
