/*
 * Chooses the package identifier that belongs to the store of this build. The shared instance is
 * loaded from the settings once, and OfStore then picks among parallel values by DeployStore at
 * each read, so a changed DeployStore takes effect at once.
 */
using Stores = tovo.Store.IAPStoreManager.Stores;

namespace tovo.Core;

/// <summary>The store that this build is deployed to, with the identifier of its package in each.</summary>
public sealed partial class IAPSettings
{
    public static IAPSettings Instance { get; } = SettingsAsset.Load<IAPSettings>("iapSettings");

    /// <summary>
    /// If the settings leave it out, this is GoogleIOS, the enum's first value.
    /// </summary>
    public Stores DeployStore { get; set; }

    public string GooglePlayBundleId { get; set; } = "";
    public string OneStoreBundleId { get; set; } = "";
    public string NaverBundleId { get; set; } = "";
    public string GooglePlayKoreeaBundleId { get; set; } = "";

    public string ActiveBundleID =>
        OfStore(GooglePlayBundleId, OneStoreBundleId, NaverBundleId, GooglePlayKoreeaBundleId);

    /// <summary>
    /// GoogleIOS has no arm of its own and takes the last one, as would a newly added store. The
    /// four parameters are all strings, so the compiler does not notice arguments in the wrong
    /// order.
    /// </summary>
    private string OfStore(string googlePlay, string oneStore, string naver, string googlePlayKoreea) =>
        DeployStore switch
        {
            Stores.OneStore => oneStore,
            Stores.NAVER => naver,
            Stores.GoogleKoreea => googlePlayKoreea,
            _ => googlePlay,
        };
}
