namespace tovo.Core;

// What nothing reads now: the public keys of the stores, and what other ways to pay need.
public sealed partial class IAPSettings
{
    public string GooglePlayKey { get; set; } = "";
    public string IOSKey { get; set; } = "";
    public string OneStoreKey { get; set; } = "";
    public string NaverKey { get; set; } = "";
    public string GooglePlayKoreeaKey { get; set; } = "";

    public string IOSBundleId { get; set; } = "";
    public string OneStoreAppId { get; set; } = "";
    public string FacebookProductUrl { get; set; } = "";

    public string IAPActiveKey => OfStore(GooglePlayKey, OneStoreKey, NaverKey, GooglePlayKoreeaKey);
}
