namespace Zund.Services;

/// <summary>Shows a placard for a few seconds in place of a video.</summary>
public sealed class PlacardVideos(StandInDesk desk) : IRewardedVideos
{
    private const int Seconds = 5;

    private bool _isInitialized;

    public void Initialize(string gameId, bool testMode) => _isInitialized = true;

    public bool IsReady(string placementId) => _isInitialized;

    public void Show(string placementId, Action<ShowResult> finished)
    {
        // A second tap must not queue a second video behind the first.
        if (desk.Current is not StandInSheet.Video)
            desk.Show(
                new StandInSheet.Video(Seconds)
                {
                    Answered = watched => finished(watched == null ? ShowResult.Skipped : ShowResult.Finished),
                }
            );
    }
}
