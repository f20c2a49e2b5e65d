namespace tovo.Items;

/// <summary>Offers time off a timer for watching a video.</summary>
public sealed class VideoSpeedUpRow : SpeedUpOfferRow
{
    protected override string Icon => "speedup_video";

    protected override void Refresh(QueueTimer timer)
    {
        // The timer is shortened, and the rows are listed again, before the reply starts the pause between videos.
        if (!SpeedUpRules.OffersVideo(timer))
        {
            Offer(null);
            return;
        }

        var finishes = timer.TimeLeft < Game.Instance.VideoAdsMinTimer;
        var time = $" <b>{Utils.FormatTime(VideoAdHandler.ExpectedSpeedUp(timer.TimeLeft))}</b>";
        Title.Term = finishes ? "WatchAdFreeTitle" : "WatchAdTitle";
        Description.Text = Localization.Get(finishes ? "WatchAdFreeDescription" : "WatchAdDescription", ("TIME", time));
        Caption.Term = finishes ? "WatchAdFreeButton" : "WatchAdButton";
    }

    protected override void Use(QueueTimer timer) => VideoAdHandler.ShowSpeedUpVideoAd(timer);
}
