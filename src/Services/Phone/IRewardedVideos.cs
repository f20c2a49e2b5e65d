namespace Zund.Services;

public enum ShowResult
{
    Failed,
    Skipped,
    Finished,
}

/// <summary>The service that plays advertisements for a reward. It answers on the main thread, on a later frame.</summary>
public interface IRewardedVideos
{
    void Initialize(string gameId, bool testMode);

    bool IsReady(string placementId);

    void Show(string placementId, Action<ShowResult> finished);
}
