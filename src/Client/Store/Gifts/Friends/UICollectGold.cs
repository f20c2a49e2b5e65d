/*
 * Leads the player through steps counted from 0 to 2. Enabling resets to step 0, loads the friends
 * and their cooldowns, and then lists the gifts; an accepted collection leads to step 1 and an
 * accepted send to step 2. The gifts themselves live in GameManager.fbGoldReceived, which the HUD
 * button reads too, while receivedGoldListings holds the rows made for them. Code that changes one
 * has to keep the other in step.
 */
namespace tovo.Store;

/// <summary>Three steps: collect the friends' gifts, send gold back, invite more friends.</summary>
public sealed partial class UICollectGold : View
{
    private const int GoldPerGift = 10;
    private const float PictureDelay = 0.5f;

    private static readonly string[] StepTitles = ["CollectGiftsTitle", "GiftYourFriends", "InviteFriends"];

    private readonly FriendGifts _friends = new();
    private readonly List<UIReceivedGoldListing> receivedGoldListings = [];

    private static GameManager Manager => GameManager.Instance;
    private static bool IsBelowLimit => Game.Instance.FBGoldCollectedCount < Game.Instance.GoldCollectLimit;

    /// <summary>
    /// Needs room below the limit and a row whose gift has not expired. Rows call this too when
    /// they expire, as the last one to do so must switch the button off.
    /// </summary>
    public void CheckCollectButtonStatus() =>
        collectAllButton.Interactable =
            IsBelowLimit && receivedGoldListings.Exists(row => !row.currentGoldReceived.IsExpired);

    public void CollectGoldReceived()
    {
        // Switched off before the request so that a second tap sends nothing. A refusal goes
        // through the full check, because the gifts may have expired meanwhile.
        collectAllButton.Interactable = false;
        Server.Ask(
            Manager,
            RequestManager.Instance.CollectGoldReceived,
            accepted: OnGoldCollected,
            refused: refusal =>
            {
                Server.Explain(refusal);
                CheckCollectButtonStatus();
            },
            once: this
        );
    }

    public void GiftAll()
    {
        giftAllButton.Interactable = false;
        bigPreloader.Fade(1, 0.1f);
        _friends.SendGold(_friends.Giftable, single: false, OnGoldSent);
    }

    public void OpenFriendsNotPlaying() => UIWindow.ShowClean(Manager.uiWindows.inviteFriendsOverlay);

    protected override void OnEnabled()
    {
        ResetState();
        goldRewardAmount.Text = Utils.FormatNumber(Game.Instance.GoldRewardInvite);
        KeepUpToDate(ShowLimit);
        // The friends come first, so that their cooldowns are known by the time step 1 offers to
        // send gold to all.
        _friends.GetFBPlayingFriends(this, GetFBGoldReceived);
    }

    protected override void OnDisabled()
    {
        // The grid and the list must be emptied together: gifts left in the list would count as
        // listed at the next opening, and the grid would stay bare.
        grid.DestroyChildren();
        receivedGoldListings.Clear();
    }

    private void ResetState()
    {
        ShowStep(0);
        ShowPicture(0);
        preloader.SetActive(true);
        bigPreloader.Opacity(0);
        CheckCollectButtonStatus();
    }

    private void ShowLimit()
    {
        // A missing gold mine outranks the limit, so its text shows whatever the count is.
        sectionDescription.Term =
            !Game.Instance.hasGoldMineBuilding ? "NoGoldMine"
            : IsBelowLimit ? "CollectGiftsInfoTip"
            : "GiftsCollectedLimit";
        collectLimit.Text =
            $"~ {Localization.Fact("GoldGiftCollected", $"{Game.Instance.FBGoldCollectedCount} / {Game.Instance.GoldCollectLimit}")} ~";
        CheckCollectButtonStatus();
    }

    private void GetFBGoldReceived()
    {
        preloader.SetActive(false);
        KeepUpToDate(ListNewGifts);
    }

    private void ListNewGifts()
    {
        // FBGoldReceived defines no equality, so Except compares references. That lets this method
        // run repeatedly and add rows only for gifts that have none.
        var listed = receivedGoldListings.ConvertAll(row => row.currentGoldReceived);
        foreach (var gift in Manager.fbGoldReceived.Where(gift => !gift.IsExpired).Except(listed))
            AddListing(gift);
        CheckCollectButtonStatus();
    }

    private void AddListing(FBGoldReceived gift)
    {
        var row = Node.With<UIReceivedGoldListing>($"{gift.TimeLeft}").In(grid);
        // The row has no gift until Set, so nothing may read the rows between these two lines.
        receivedGoldListings.Add(row);
        row.Set(gift);
    }

    private void OnNothingCollected()
    {
        UINotification.Instance.ShowFailure();
        CheckCollectButtonStatus();
    }

    private void OnGoldCollected(JsonNode reply)
    {
        // An accepted reply may still lack the count; the window then stays at step 0.
        if (!reply.Has("collectCount"))
        {
            OnNothingCollected();
            return;
        }
        var collectedCount = reply.Int("collectCount");
        // The count is of gifts, not gold: 3 collected gifts add 3 here and show as 30 gold in the
        // message.
        Game.Instance.FBGoldCollectedCount += collectedCount;
        UINotification.Instance.Show(
            Localization.Get("GoldGiftsCollectedTitle"),
            Localization.Get("GoldGiftsCollectedMessage", ("GOLD", Utils.FormatGold(collectedCount * GoldPerGift))),
            "gold_l"
        );
        // Must follow the new count, which its texts and the button check read.
        ShowLimit();
        MarkAsCollected(collectedCount);
        GoToStep(1);
    }

    private void MarkAsCollected(int count)
    {
        // The reply tells how many gifts were taken, not which, so the first unexpired ones in
        // list order are chosen: with A expired and B, C, D open, a count of 2 takes B and C.
        // ToList is needed because the loop removes from the list it would otherwise be reading.
        foreach (var gift in Manager.fbGoldReceived.Where(gift => !gift.IsExpired).Take(count).ToList())
        {
            Manager.fbGoldReceived.Remove(gift);
            // There is no row if the window was closed before the answer, as OnDisabled clears
            // them.
            receivedGoldListings.Find(row => row.currentGoldReceived == gift)?.SetCollected();
        }
        Manager.uiScripts.uiCollectGoldButton.UpdateCollectGoldTimer();
    }

    /// <summary>
    /// A refusal leaves the player at step 1 with the button on again, ready for another try.
    /// </summary>
    private void OnGoldSent(bool isSent)
    {
        giftAllButton.Interactable = true;
        bigPreloader.Fade(0, 0.1f);
        if (isSent)
            GoToStep(2);
    }

    private void GoToStep(int step)
    {
        ShowStep(step);
        // The picture follows half a second after the heading and button, so rows just marked as
        // collected stay in view for a moment.
        StartRoutine(Timer.Start(PictureDelay, () => ShowPicture(step)));
    }

    /// <summary>
    /// Takes 0 to 2. Step 1, for example, shows the gift button, gilds the second card and ticks
    /// the first.
    /// </summary>
    private void ShowStep(int step)
    {
        sectionTitle.Term = StepTitles[step];
        foreach (var (index, button) in ((Button[])[collectAllButton, giftAllButton, inviteFriendsButton]).Index())
        {
            button.SetActive(index == step);
            _steps[index].Background(index == step ? "frame_card_gold" : "frame_card");
            _ticks[index].SetActive(index < step);
        }
    }

    private void ShowPicture(int step)
    {
        _gifts.SetActive(step == 0);
        step2image.SetActive(step == 1);
        step3image.SetActive(step == 2);
    }
}
