/*
 * Carries a rewarded video from the request to the claim. Show notes the type, clears that type's
 * key and starts the video; HandleShowResult writes the key for a finished video or deletes it;
 * CheckForVideoAdsCallback then claims for the keys that are present. The result goes to the key
 * that videoAdType selects, so the type must be set before the video starts.
 */
namespace tovo.Store;

// Showing a video and claiming its reward. What is owed is kept in the preferences, so that it outlives a lost link.
public static partial class VideoAdHandler
{
    public enum VideoAdType
    {
        Default,
        SpeedUp,
        DailyReward,
    }

    public const string videoAdSpeedupKey = "videoAdSpeedupType";
    public const string videoDailyKey = "videoAdDailyReward";
    public const string Placement = "rewardedVideo";

    /// <summary>
    /// Holds back a second claim for the same key while the first may still be under way: a check 1
    /// second after the last claim is refused, one after 1.6 seconds passes.
    /// </summary>
    private static readonly TimeSpan BetweenClaims = TimeSpan.FromSeconds(1.5);

    private static VideoAdType videoAdType;
    private static string speedUpType = "";
    private static DateTime _isRunningSpeedUpTime;
    private static DateTime _isRunningDailyRewardTime;

    private static GameManager Manager => GameManager.Instance;
    private static string playerPrefsString =>
        videoAdType == VideoAdType.DailyReward ? videoDailyKey : videoAdSpeedupKey;

    public static void InitAds() =>
        PhoneServices.Current.Videos.Initialize(
            ZundEnvironment.Instance.AndroidGameId,
            testMode: !ZundEnvironment.Instance.IsProductionBuild
        );

    public static void ShowSpeedUpVideoAd(QueueTimer? timer)
    {
        // Without a timer, the type of the last request is kept.
        speedUpType = timer?.GetVideoAdStringType() ?? speedUpType;
        Show(VideoAdType.SpeedUp);
    }

    public static void ShowDailyRewardVideoAd() => Show(VideoAdType.DailyReward);

    public static void HandleShowResult(ShowResult result)
    {
        if (result != ShowResult.Finished)
        {
            Preferences.Delete(playerPrefsString);
            return;
        }
        // For a daily reward only the key's presence counts, since ClaimDailyReward doesn't read
        // the text.
        Preferences.SetString(playerPrefsString, speedUpType);
        CheckForVideoAdsCallback();
    }

    /// <summary>Claims what the preferences say is owed.</summary>
    public static void CheckForVideoAdsCallback()
    {
        if (IsDue(videoDailyKey, ref _isRunningDailyRewardTime))
            ClaimDailyReward();
        if (IsDue(videoAdSpeedupKey, ref _isRunningSpeedUpTime))
            Manager.VideoAdSuccessView();
    }

    private static void Show(VideoAdType type)
    {
        videoAdType = type;
        Preferences.Delete(playerPrefsString);
        Manager.WatchVideoAd(HandleShowResult);
    }

    private static bool IsDue(string key, ref DateTime lastClaim)
    {
        if (!Preferences.Has(key) || Clock.UtcNow - lastClaim <= BetweenClaims)
            return false;
        // Noted only when a claim goes ahead, so refused checks don't push the next one back.
        lastClaim = Clock.UtcNow;
        return true;
    }

    private static void ClaimDailyReward()
    {
        // A claim that can never succeed would put up its error at every log-in.
        if (!Game.Instance.isDailyBonusAvailable)
            Preferences.Delete(videoDailyKey);
        else if (Manager.uiLayers.Windows.Node.GetInChildren<IDailyRewardCollector>() is { } screen)
            screen.CollectDailyReward();
        else
            Manager.CollectDailyBonus(
                isCollected =>
                {
                    // A bonus that wasn't collected leaves the key for a later check.
                    if (isCollected)
                        Preferences.Delete(videoDailyKey);
                },
                videoAd: true
            );
    }
}
