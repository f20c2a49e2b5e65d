/*
 * Shows today's reward and collects it, doubled if a video was watched. ShowDay fills the card
 * when the day changes, and EnableActions switches it between ready and collected.
 * CollectDailyReward locks the buttons and sends the request; success plays AnimateCollect, which
 * ends in EnableActions, and failure unlocks the buttons. The wiggle runs only while a reward is
 * ready.
 */
namespace tovo.Store;

/// <summary>Today's reward, at the top of the Daily Deals tab.</summary>
public sealed class UIStorePackDailyCollect : View, IDailyRewardCollector
{
    private Label _description = null!;
    private Label _videoHint = null!;
    private Button _collectButton = null!;
    private Button _videoAdButton = null!;
    private UIMiniItemDisplay _miniItemDisplay = null!;
    private Node _notificationBubble = null!;
    private Node _doubleReward = null!;
    private Node _collected = null!;
    /// <summary>
    /// Holds the endless wiggle only, so that it can be stopped; the collection's sequence is not
    /// kept here.
    /// </summary>
    private Tween? _dailyRewardAnimation;
    /// <summary>
    /// The day on the card, or null to make the next ShowDay fill it in any case.
    /// </summary>
    private int? _shownDay;

    /// <summary>
    /// Brings the card to a known state from wherever an animation left it, so it can be called at
    /// any time.
    /// </summary>
    public void EnableActions(bool enableButtons)
    {
        _collectButton.Interactable = _videoAdButton.Interactable = enableButtons;
        _notificationBubble.SetActive(enableButtons);
        _videoHint.SetActive(enableButtons);
        _collected.SetActive(!enableButtons);
        // AnimateCollect leaves the cell faded out and shrunk to 0.1. Its tweens are stopped
        // first, or they could change the scale and opacity restored next.
        _miniItemDisplay.Node.KillTweens();
        _miniItemDisplay.Scale(1).Opacity(1).SetActive(enableButtons);
        _doubleReward.SetActive(false);
        _dailyRewardAnimation?.Kill();
        // A wiggle stopped midway would leave the card tilted.
        Node.Rotate(0);
        if (enableButtons)
            StartWiggleAnimation();
    }

    public void CollectDailyReward()
    {
        // TakeVideo deletes its key as it reads it, so it is asked once and the answer is kept for
        // both the request and the animation.
        var videoWatched = DailyRewards.TakeVideo();
        // Locked until the answer arrives, so that a second tap cannot send another request.
        _collectButton.Interactable = _videoAdButton.Interactable = false;
        GameManager.Instance.CollectDailyBonus(
            isCollected =>
            {
                if (isCollected)
                    AnimateCollect(videoWatched);
                else
                    _collectButton.Interactable = _videoAdButton.Interactable = true;
            },
            videoWatched
        );
    }

    public void ShowVideoAd() => VideoAdHandler.ShowDailyRewardVideoAd();

    protected override Node Build() =>
        Theme
            .Card(
                Theme.Ribbon(Theme.Title("DailyRewardTitle")),
                Ui.Row(
                    Theme.Gap,
                    Ui.Stack(
                            Theme.Rays(300).Anchor(Align.Center),
                            _collected = Theme.Icon("mark_check", 140).Hidden(),
                            _miniItemDisplay = Node.With<UIMiniItemDisplay>().Align(Align.Center),
                            _doubleReward = Theme.Outlined(text: "x2").FontSize(64).Anchor(Align.BottomRight).Hidden()
                        )
                        .Size(260, 240),
                    Ui.Column(
                            Theme.SmallGap,
                            _description = Theme.Strong(),
                            _videoHint = Theme.Caption("DailyRewardWatchAdInfo")
                        )
                        .Grow()
                ),
                Theme.Buttons(
                    _videoAdButton = Theme.Button("DailyRewardDouble", ShowVideoAd, Tone.Blue),
                    _collectButton = Theme.Button("Collect", CollectDailyReward).Sound(ButtonSound.Type.Reward)
                )
            )
            .With(_notificationBubble = Theme.Badge(1));

    protected override void OnEnabled()
    {
        // Forgets the day before ShowDay is registered, so that a card shown again is filled and
        // its wiggle restarted even on the same day.
        _shownDay = null;
        KeepUpToDate(ShowDay);
    }

    // Only a new day brings another reward: a refill would cut the collection's animation short.
    private void ShowDay()
    {
        if (_shownDay == DailyRewards.Today)
            return;
        _shownDay = DailyRewards.Today;
        // If the series has no entry for today, Find returns the default tuple and the display is
        // given a null item.
        _miniItemDisplay.Set(DailyRewards.Series.Find(entry => entry.Day == DailyRewards.Today).Item, hideAmount: true);
        _description.Text = DailyRewards.Headline;
        // Comes after the fill, as it decides whether the new item is visible or the check mark
        // takes its place.
        EnableActions(Game.Instance.isDailyBonusAvailable);
    }

    protected override void OnDisabled() => _dailyRewardAnimation?.Kill();

    private void StartWiggleAnimation()
    {
        // Four turns of 0.1 seconds end upright after 0.4 seconds, followed by 3 seconds of rest.
        // The yoyo loop plays every second round backwards, so two rests meet and the card stays
        // still for 6 seconds between wiggles.
        var wiggle = Tween.Sequence();
        foreach (var degrees in (float[])[-0.5f, 0.5f, -0.5f, 0])
            wiggle.Append(Node.TweenLocalRotation(new(0, 0, degrees), 0.1f).SetEase(Ease.InSine));
        _dailyRewardAnimation = wiggle.AppendInterval(3).SetLoops(-1, LoopType.Yoyo);
    }

    /// <summary>
    /// Takes 2.2 seconds: 0.5 to grow, 0.2 for the punch, 1 of rest, then 0.5 in which the cell
    /// fades and shrinks together, as Join runs beside the step before it.
    /// </summary>
    private void AnimateCollect(bool videoWatched)
    {
        var cell = _miniItemDisplay.Node;
        _doubleReward.SetActive(videoWatched);
        _videoHint.SetActive(false);
        _notificationBubble.SetActive(false);
        Tween
            .Sequence()
            .Append(cell.TweenScale(1.4f, 0.5f))
            .Append(cell.PunchScale(new Vector3(0.2f), 0.2f))
            .AppendInterval(1)
            .Append(cell.Fade(0, 0.5f))
            .Join(cell.TweenScale(0.1f, 0.5f))
            .OnComplete(() =>
            {
                // The flag is read when the animation ends, not when it starts, so a daily bonus
                // update that arrived in between is respected. This call also hides the "x2"
                // again.
                EnableActions(Game.Instance.isDailyBonusAvailable);
                GameManager.Instance.uiScripts.uiStorePacks.CheckForNotificationBubbles();
            });
    }
}
