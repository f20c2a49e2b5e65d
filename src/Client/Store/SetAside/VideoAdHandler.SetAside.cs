namespace tovo.Store;

// What nothing calls now.
public static partial class VideoAdHandler
{
    /// <summary>Reports a watched video as a purchase of a cent.</summary>
    public static void LogMetrics()
    {
        const string package = "unityRewardedVideoAds";
        var currency = IAPStoreManager.Instance.currencyCode;
        FBPayments.LogPurchase(0.01m, currency, new() { ["Package Name"] = package, ["Package ID"] = "VideoAd" });
        AppsFlyerManager.TrackPurchaseCompleted("0.01", "VideoAd", package, currency);
    }

    public static TimeSpan TimeLeftToNextVideo() =>
        CanShowVideoAd() ? TimeSpan.Zero : Game.Instance.VideoAdsInterval - TimeSinceLastView();
}
