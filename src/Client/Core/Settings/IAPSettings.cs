using Stores = tovo.Store.IAPStoreManager.Stores;

namespace tovo.Core;

/// <summary>The store that this build is deployed to, with each store's public key and package identifier.</summary>
public sealed class IAPSettings
{
    public static IAPSettings Instance { get; } = SettingsAsset.Load<IAPSettings>("iapSettings");

    public Stores DeployStore { get; set; }

    public string GooglePlayKey { get; set; } = "";
    public string IOSKey { get; set; } = "";
    public string OneStoreKey { get; set; } = "";
    public string NaverKey { get; set; } = "";
    public string GooglePlayKoreeaKey { get; set; } = "";

    public string GooglePlayBundleId { get; set; } = "";
    public string IOSBundleId { get; set; } = "";
    public string OneStoreBundleId { get; set; } = "";
    public string NaverBundleId { get; set; } = "";
    public string GooglePlayKoreeaBundleId { get; set; } = "";

    public string OneStoreAppId { get; set; } = "";
    public string FacebookProductUrl { get; set; } = "";

    public string ActiveBundleID => Active.BundleId;
    public string IAPActiveKey => Active.Key;

    private (string BundleId, string Key) Active =>
        DeployStore switch
        {
            Stores.OneStore => (OneStoreBundleId, OneStoreKey),
            Stores.NAVER => (NaverBundleId, NaverKey),
            Stores.GoogleKoreea => (GooglePlayKoreeaBundleId, GooglePlayKoreeaKey),
            _ => (GooglePlayBundleId, GooglePlayKey),
        };
}
