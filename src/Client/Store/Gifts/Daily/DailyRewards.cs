namespace tovo.Store;

/// <summary>A screen that collects the daily reward with an animation of its own.</summary>
public interface IDailyRewardCollector
{
    void CollectDailyReward();
}

/// <summary>The series of daily rewards, as both its screens read it.</summary>
public static class DailyRewards
{
    public static int Today => Game.Instance.CurrentRewardToBeCollectedForDailyReward;

    public static List<(int Day, Item? Item)> Series =>
        [
            .. Game
                .Instance.DailyRewards.Elements()
                .Select(entry => (entry.Int("day"), Game.Instance.Items.GetItem(entry.Text("itemId")))),
        ];

    public static bool IsFirstDay => Series.FirstOrDefault().Day == Today;

    public static string Headline =>
        IsFirstDay
            ? Localization.Get("DailyRewardsInfoText")
            : Localization.Get(
                "DailyRewardsDaysInARow",
                ("DAYS", Utils.FormatQuantity(Game.Instance.CurrentDayInARow, "Days").InSentence())
            );

    /// <summary>Whether a video has been watched for it. Asking uses that up.</summary>
    public static bool TakeVideo()
    {
        var isWatched = Preferences.Has(VideoAdHandler.videoDailyKey);
        Preferences.Delete(VideoAdHandler.videoDailyKey);
        return isWatched;
    }
}
