/*
 * Shows a grid of day cells for the daily reward series and lets the player collect today's, plain
 * or doubled. OnEnabled registers ShowDay with KeepUpToDate; ShowDay refills the grid through Set
 * when the day differs from shownDay. Set also remembers today's cell in rewardToCollect, which
 * AnimateAndClose later animates. The collect button and a remembered like both end in Collect,
 * whose callback either animates and closes after a delay or hides the window at once. The like is
 * kept in Preferences, so it outlives the window and is claimed at a later opening.
 */
namespace tovo.Store;

/// <summary>The whole series of daily rewards, with today's to collect.</summary>
public sealed class UIDailyRewardsModal : View, IDailyRewardCollector
{
    private const string LikeKey = "dailyRewardLike";
    private const int MostDays = 30;
    private const float ClosingSeconds = 3;

    private Label daysInARowText = null!;
    private Label doubleRewardText = null!;
    private Button collectButton = null!;
    private Button videoAdButton = null!;
    private Button likeButton = null!;
    private Node grid = null!;
    /// <summary>
    /// Today's cell while its reward is still open. It stays null once the reward is collected, or
    /// when today is not in the series.
    /// </summary>
    private UIDailyReward? rewardToCollect;
    /// <summary>
    /// The day the grid was last filled for; null forces the next ShowDay to fill it.
    /// </summary>
    private int? shownDay;

    private static bool isCollected => !Game.Instance.isDailyBonusAvailable;

    public void CollectDailyReward()
    {
        // With the reward already taken, the call just closes the window. Otherwise the
        // Interactable test drops a second call while a request is pending, because Collect
        // disables the buttons first.
        if (isCollected)
            HidePanel();
        else if (collectButton.Interactable)
            Collect(videoAd: DailyRewards.TakeVideo(), facebookLike: false);
    }

    public void ShowVideoAd() => VideoAdHandler.ShowDailyRewardVideoAd();

    /// <summary>The reward is doubled when the window next opens.</summary>
    public void LikeDailyReward()
    {
        // Saved before the link opens, so the like is on record even if the player does not come
        // straight back.
        Preferences.SetString(LikeKey, "clicked");
        Preferences.Save();
        Utils.OpenUrl(ZundEnvironment.Instance.SocialPageUrl);
    }

    public void HidePanel()
    {
        UIWindow.Hide(Node);
        SetActive(false);
    }

    protected override Node Build() =>
        Theme.Dialog(
            "DailyRewardTitle",
            HidePanel,
            daysInARowText = Theme.Strong().Centered(),
            Ui.Scroll(grid = Ui.Grid(3, Theme.SmallGap).Pad(8)),
            doubleRewardText = Theme.Caption().Centered(),
            Theme.Buttons(
                likeButton = Theme.Button("DailyRewardLike", LikeDailyReward, Tone.Blue).Named("Like Button"),
                videoAdButton = Theme.Button("DailyRewardDouble", ShowVideoAd, Tone.Blue).Named("Video Ad Button"),
                collectButton = Theme
                    .Button("Collect", CollectDailyReward)
                    .Named("Collect Button")
                    .Sound(ButtonSound.Type.Reward)
            )
        );

    protected override void OnEnabled()
    {
        likeButton.SetActive(GameManager.shouldShowFacebookLike);
        doubleRewardText.Term = GameManager.shouldShowFacebookLike
            ? "DailyRewardLikeFacebookWatchAdInfo"
            : "DailyRewardWatchAdInfo";
        // OnDisabled emptied the grid, so it must be filled again even when the day is the same as
        // at the last opening.
        shownDay = null;
        KeepUpToDate(ShowDay);
        if (Preferences.Has(LikeKey))
            StartRoutine(ICollectFacebookLikeReward());
    }

    // Only a new day brings another series: a refill would cut the collection's animation short.
    private void ShowDay()
    {
        if (shownDay == DailyRewards.Today)
            return;
        shownDay = DailyRewards.Today;
        // A close still pending from the previous day's collection would otherwise hide the new
        // series.
        CancelInvoke(HidePanel);
        daysInARowText.Text = DailyRewards.Headline;
        SetButtons(!isCollected);
        grid.DestroyChildren();
        Set();
    }

    protected override void OnDisabled() => grid.DestroyChildren();

    private void SetButtons(bool areEnabled) =>
        collectButton.Interactable = videoAdButton.Interactable = likeButton.Interactable = areEnabled;

    private void Set()
    {
        var series = DailyRewards.Series.Take(MostDays).ToList();
        // Gives -1 when today is not among the entries taken; each index is then greater, so the
        // cells are all locked.
        var today = series.FindIndex(entry => entry.Day == DailyRewards.Today);
        rewardToCollect = null;
        foreach (var (index, (key, item)) in series.Index())
        {
            // The label counts from the player's current run, not from the series. With a run of 5
            // and today at index 2, index 0 shows day 3 and index 4 shows day 7.
            var (cell, day) = (
                Node.With<UIDailyReward>($"Day: {key}").In(grid),
                Game.Instance.CurrentDayInARow + index - today
            );
            if (index > today)
                cell.SetLocked(item, day);
            else if (index < today || isCollected)
                cell.SetCollected(item, day);
            else
                (rewardToCollect = cell).SetToCollect(item, day);
        }
    }

    private IEnumerator ICollectFacebookLikeReward()
    {
        // Lets OnEnabled finish before the collection starts. If the reward turns out to be taken
        // already, the like stays in Preferences and is tried at the next opening.
        yield return null;
        if (isCollected)
            HidePanel();
        else
            Collect(videoAd: false, facebookLike: true);
    }

    private void Collect(bool videoAd, bool facebookLike)
    {
        // Nothing in the callback enables the buttons again: a refusal hides the window, and the
        // next opening sets them anew in ShowDay.
        SetButtons(false);
        GameManager.Instance.CollectDailyBonus(
            isAccepted =>
            {
                // The like is used up only by an accepted claim, so a refused one can be tried
                // again.
                if (isAccepted && facebookLike)
                    Preferences.Delete(LikeKey);
                if (!isAccepted)
                    HidePanel();
                else if (IsActiveAndEnabled)
                    AnimateAndClose(videoAd || facebookLike);
            },
            videoAd,
            facebookLike
        );
    }

    private void AnimateAndClose(bool isDoubleReward)
    {
        // The window stays open for ClosingSeconds so that the animation can be seen; ShowDay
        // cancels this close if a new day begins meanwhile.
        rewardToCollect?.AnimateCollection(isDoubleReward);
        Invoke(HidePanel, ClosingSeconds);
    }
}
