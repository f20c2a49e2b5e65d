namespace tovo.Core;

public partial class GameManager
{
    private const float VideoPollSeconds = 0.5f;

    public void WatchVideoAd(Action<ShowResult> callback) => StartRoutine(StartWatchVideoAd(callback));

    public void VideoAdSuccessView() => StartRoutine(StartVideoAdSuccessView());

    private IEnumerator StartWatchVideoAd(Action<ShowResult> callback)
    {
        var videos = PhoneServices.Current.Videos;
        while (!videos.IsReady(VideoAdHandler.Placement))
            yield return Yielders.Get(VideoPollSeconds);
        if (!videos.IsReady(VideoAdHandler.Placement))
        {
            UINotification.Instance.ShowFailure("PleaseTryAgainLater", "VideoNotAvailable");
            yield break;
        }
        BlockUI();
        videos.Show(VideoAdHandler.Placement, callback);
        yield return Yielders.EndOfFrame;
        UnBlockUI();
    }

    private IEnumerator StartVideoAdSuccessView()
    {
        if (!Preferences.Has(VideoAdHandler.videoAdSpeedupKey))
            yield break;
        // The gate's connection would refuse it, and so lose it.
        while (!IsLoggedIn)
            yield return null;
        var response = new Response();
        yield return m_RequestManager.SendVideoAdWatchedSuccesseful(
            response,
            Preferences.GetString(VideoAdHandler.videoAdSpeedupKey)
        );
        // Without a reply the claim is still owed, and the next log-in makes it again.
        if (response.Code == 0)
            yield break;
        Game.Instance.LastViewedVideoAd = Game.Instance.CurrentUtcTime;
        Preferences.Delete(VideoAdHandler.videoAdSpeedupKey);
        UnBlockUI();
    }
}
