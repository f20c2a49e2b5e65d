/*
 * Runs a rewarded video and claims its speed-up from the server, both as routines. WatchVideoAd
 * waits until the placement is ready, looking twice a second, and hands the callback to the
 * player. VideoAdSuccessView sends the claim stored under videoAdSpeedupKey; the presence of that
 * key is what says a claim is owed, and SettleVideoClaim removes it.
 */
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
        // The block lasts to the end of the frame in which the video is asked for, not until the
        // video is over.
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
        // Without a reply the claim is still owed, and the next log-in makes it again.
        yield return Server.Ask(
            this,
            response =>
                m_RequestManager.SendVideoAdWatchedSuccesseful(
                    response,
                    Preferences.GetString(VideoAdHandler.videoAdSpeedupKey)
                ),
            accepted: _ => SettleVideoClaim(),
            refused: refusal =>
            {
                // Code 0 leaves the key in place; any other code is an answer and ends the claim.
                if (refusal.Code != 0)
                    SettleVideoClaim();
            }
        );
    }

    private void SettleVideoClaim()
    {
        // Restarts the interval that CanShowVideoAd measures.
        Game.Instance.LastViewedVideoAd = Game.Instance.CurrentUtcTime;
        Preferences.Delete(VideoAdHandler.videoAdSpeedupKey);
        UnBlockUI();
    }
}
