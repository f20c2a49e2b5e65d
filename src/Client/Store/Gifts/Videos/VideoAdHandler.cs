namespace tovo.Store;

/// <summary>Rewarded videos, which speed up a timer at most once in an interval.</summary>
public static partial class VideoAdHandler
{
    public static TimeSpan TimeSinceLastView() => Game.Instance.CurrentUtcTime - Game.Instance.LastViewedVideoAd;

    public static bool CanShowVideoAd() => TimeSinceLastView() >= Game.Instance.VideoAdsInterval;

    /// <summary>The seconds that one video is expected to take off a timer.</summary>
    public static int ExpectedSpeedUp(int timeLeft)
    {
        var game = Game.Instance;
        var share = Math.Min(game.VideoAdsSpeedupPercent * timeLeft, game.VideoAdsMaxTimer);
        return Math.Min(timeLeft, (int)Math.Max(share, game.VideoAdsMinTimer));
    }
}
