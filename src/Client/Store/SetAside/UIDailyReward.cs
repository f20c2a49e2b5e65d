/*
 * Draws one day of a reward series as open for collecting, collected or locked. The three public
 * setters differ only in the flags they pass to Set, which fills in the texts and switches veil,
 * frame, lock, check mark and button. Build creates all these nodes and must have run before. A
 * tap on the open day goes to the daily rewards modal, and AnimateCollection plays the change to
 * the collected look.
 */
namespace tovo.Store;

/// <summary>One day of the series.</summary>
public sealed class UIDailyReward : View
{
    /// <summary>
    /// Both veils are mostly transparent, so the reward stays visible beneath: this one for
    /// collected days, the next for locked ones.
    /// </summary>
    private static readonly Color PastVeil = Color.Hex(0x26323F, 0.3f);
    private static readonly Color ComingVeil = Color.Hex(0xD9A441, 0.14f);

    /// <summary>
    /// This field and those below are assigned in Build and are null until then.
    /// </summary>
    private Label dayLabel = null!;
    private IconSlot rewardIconSprite = null!;
    private Label rewardLabel = null!;
    private Node borderSprite = null!;
    private Node rewardLock = null!;
    private Image rewardCollected = null!;
    private Node rewardCollectedDoubleText = null!;
    private Image darkOverlay = null!;
    private Node activeButton = null!;

    public void SetToCollect(Item? item, int day) => Set(item, day, isCollected: false, isLocked: false);

    public void SetCollected(Item? item, int day) => Set(item, day, isCollected: true, isLocked: false);

    public void SetLocked(Item? item, int day) => Set(item, day, isCollected: false, isLocked: true);

    public void AnimateCollection(bool isDoubleReward)
    {
        // Shared by both tweens so that they start together; the scale then settles after 1.7 in
        // all and the fill after 2.1.
        const float delay = 0.7f;
        rewardCollectedDoubleText.SetActive(isDoubleReward);
        darkOverlay.Color = PastVeil;
        darkOverlay.SetActive(true);
        // Switched off before the animation starts, so that the day cannot be tapped again while
        // it plays.
        activeButton.SetActive(false);
        // The mark starts unfilled and at five times its size, so nothing of it shows until the
        // delay is over and it fills while shrinking into place.
        rewardCollected.Filled(0).Scale(5).SetActive(true);
        rewardCollected.TweenFill(1, 1.4f).SetEase(Ease.OutBack).SetDelay(delay);
        rewardCollected.Node.TweenScale(1, 1).SetEase(Ease.OutBack).SetDelay(delay);
    }

    /// <summary>
    /// The button has no picture of its own: it covers the whole card, so a tap anywhere on the
    /// open day collects the reward. Set keeps it inactive on other days.
    /// </summary>
    protected override Node Build() =>
        Ui.Stack(
            Theme
                .Card(
                    dayLabel = Theme.Heading().OneLine().Centered(),
                    rewardIconSprite = Theme.Slot(size: 128).Align(Align.Center),
                    rewardLabel = Theme.Caption().Centered().Balanced().Height(76)
                )
                .Pad(14),
            darkOverlay = Ui.Box(Color.White, 24).Cover(4),
            borderSprite = Ui.Image("frame_selected").Cover(-6),
            rewardLock = Theme.Icon("icon_lock", 56).Anchor(Align.TopRight, -8, -8),
            rewardCollected = Theme.Icon("mark_check", 130).Anchor(Align.Center),
            rewardCollectedDoubleText = Theme.Outlined(text: "x2").FontSize(56).Anchor(Align.Right, -16).Hidden(),
            activeButton = new Node("Today")
                .Cover()
                .OnTap(() => GameManager.Instance.uiScripts.uiDailyRewardsModal.CollectDailyReward())
                .Sound(ButtonSound.Type.Reward)
        );

    private void Set(Item? item, int day, bool isCollected, bool isLocked)
    {
        dayLabel.Text = Localization.Get("Day", ("DAY", day));
        // Without an item, the slot gets no icon name and the rarity None, and the title below
        // stays empty.
        rewardIconSprite.Show(item?.GetIconSpriteName(), rarity: item?.Rarity ?? ItemRarity.None);
        rewardLabel.Text = item?.GetTitle() ?? "";
        rewardLock.SetActive(isLocked);
        rewardCollected.SetActive(isCollected);
        // Today is the day with neither flag set; no setter passes both. It gets the frame and the
        // button but no veil, while the other days get a veil and neither of those.
        var isToday = !isCollected && !isLocked;
        darkOverlay.Color = isLocked ? ComingVeil : PastVeil;
        darkOverlay.SetActive(!isToday);
        borderSprite.SetActive(isToday);
        activeButton.SetActive(isToday);
    }
}
