namespace tovo.Core;

/// <summary>The servers, addresses and version of this build.</summary>
public sealed partial class ZundEnvironment
{
    public const string zundSettingsAssetName = "zundSettings";

    public static ZundEnvironment Instance { get; } = SettingsAsset.Load<ZundEnvironment>(zundSettingsAssetName);

    /// <summary>The host of the gate that this build connects to.</summary>
    public string BuildServer { get; set; } = "";
    public int GatePort { get; set; } = 3014;

    public string ZundVersionName { get; set; } = "";
    public string ZundVersionCode { get; set; } = "";
    public bool IsProductionBuild { get; set; }

    /// <summary>Enciphers the client id in the preferences; changing it gives every installation a new id.</summary>
    public string PreferencesKey { get; set; } = "";

    /// <summary>One of these is asked for the time.</summary>
    public string[] NtpServers { get; set; } = [];

    public string TermsOfUseUrl { get; set; } = "";
    public string PrivacyPolicyUrl { get; set; } = "";
    public OSSpecificString WebsiteUrl { get; set; } = new("");
    public OSSpecificString ForumUrl { get; set; } = new("");
    public OSSpecificString DeveloperPageUrl { get; set; } = new("");

    /// <summary>By which the video service knows the game.</summary>
    public string AndroidGameId { get; set; } = "";
    public string StorePageUrl { get; set; } = "";
    public string SocialPageUrl { get; set; } = "";
    public string CommunityChatUrl { get; set; } = "";
    public string SupportEmail { get; set; } = "";

    /// <summary>The host that has a picture for an e-mail address, without a closing slash; empty to ask none.</summary>
    public string AvatarServiceUrl { get; set; } = "";

    /// <summary>Where the asset bundles are kept, ending in a slash; empty for the data folder.</summary>
    public string StorageUrl { get; set; } = "";
}
