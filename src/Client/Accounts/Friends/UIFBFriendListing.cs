/*
 * Shows one friend with either a gold button or a countdown. Set fills the row and CheckTimeLeft
 * chooses between the two; UpdateTimer counts down in the FBUser itself and returns to
 * CheckTimeLeft at zero. GiftAllowed is raised whenever a check finds no wait left, also from
 * within Set, so the owner must subscribe before calling Set to hear the first one.
 */
namespace tovo.Accounts;

/// <summary>A friend who can be sent gold, or the time until he can again. The list's owner binds the button.</summary>
public sealed class UIFBFriendListing : View
{
    private Image avatar = null!;
    private Label userName = null!;
    private Label helpStatus = null!;

    /// <summary>Gold may be sent to this friend.</summary>
    public event Action? GiftAllowed;

    public FBUser FbUser { get; private set; } = new();
    public Button helpButton { get; private set; } = null!;
    public UIPreloaderButton preloaderButton { get; private set; } = null!;

    public void Set(FBUser fbUser)
    {
        FbUser = fbUser;
        userName.Text = fbUser.UserName;
        GameManager.Instance.LoadPictureURL(fbUser.UserPictureURL, picture => avatar.Sprite = picture);
        CheckTimeLeft();
    }

    public void CheckTimeLeft()
    {
        var mustWait = FbUser.GoldReceivedTimeLeft >= 1;
        // Stopped first, so a repeated call doesn't leave two timers counting the same friend
        // down.
        CancelInvoke(UpdateTimer);
        helpStatus.SetActive(mustWait);
        helpButton.SetActive(!mustWait);
        if (mustWait)
            StartTimer();
        else
            GiftAllowed?.Invoke();
    }

    protected override Node Build()
    {
        helpButton = Theme.Button(out var caption, "FriendSendGold").Small();
        preloaderButton = helpButton.Node.Add(new UIPreloaderButton(caption));
        return Theme.CardRow(
            Theme.Portrait(out avatar, "icon_player", 112),
            userName = Theme.Strong().Plain().Ellipsis(1).Grow(),
            helpStatus = Theme.Caption().Centered().Hidden(),
            helpButton
        );
    }

    private void StartTimer() => Repeat(UpdateTimer, 0.001, 1);

    private void UpdateTimer()
    {
        helpStatus.Text = $"{Localization.Get("GiftAgainIn")}\n{Utils.FormatTime(FbUser.GoldReceivedTimeLeft)}";
        // With 2 seconds left the ticks show 2 and then 1; the second makes it 0, and
        // CheckTimeLeft stops the timer and brings the button back.
        if (--FbUser.GoldReceivedTimeLeft < 1)
            CheckTimeLeft();
    }
}
