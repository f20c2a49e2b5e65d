/*
 * Lists the playing friends with a button to send gold to each, and one button for all. Enabling
 * shows the plea to connect, and only a successful login swaps it for the list, through
 * CheckFBStatus. Both ways of sending meet in Send, which makes the rows check their cooldowns
 * again and then sets the button for all. The cooldowns are kept in the FBUser objects that
 * FriendGifts loads and updates.
 */
namespace tovo.Store;

/// <summary>The gold mine's details: the friends who can be sent gold, or the plea to connect.</summary>
public sealed class UIGoldMineWindow : View
{
    private readonly FriendGifts _friends = new();
    /// <summary>
    /// Emptied together with the grid in OnDisabled, so the checks below never meet a destroyed
    /// row.
    /// </summary>
    private readonly List<UIFBFriendListing> playingFriendsUIList = [];
    private PlayingFriendsDisplay playingFriendsDisplay = null!;
    private Label description = null!;
    private Label goldRewardAmount = null!;
    private Button connectButton = null!;
    private Button inviteButton = null!;
    private Button giftAllButton = null!;
    private Node preloader = null!;

    private static GameManager Manager => GameManager.Instance;
    private static string InviteGold => Utils.FormatNumber(Game.Instance.GoldRewardInvite);

    public void GiftAll()
    {
        // Blocks input for the whole request; UnBlockUI is handed on as the answer's callback, so
        // it runs after a refusal as well.
        Manager.BlockUI();
        Send(_friends.Giftable, single: false, Manager.UnBlockUI);
    }

    protected override Node Build()
    {
        // Has to exist before the layout below, which places its grid. The sorting by name gives
        // the names set in AddFriend their meaning.
        playingFriendsDisplay = new(Ui.Column(Theme.SmallGap).SortByName());
        return Ui.Column(
            Theme.SmallGap,
            Theme.CardRow(
                Ui.Column(Theme.Icon("gold_big", 120), goldRewardAmount = Theme.Strong()).AlignChildren(Align.Center),
                description = Theme.Body().Grow(),
                connectButton = Theme
                    .Button("FriendGoldConnect", () => UIModal.Instance.Show(Manager.uiModals.facebookModal), Tone.Blue)
                    .Small(),
                inviteButton = Theme
                    .Button(
                        "FriendGoldStepInvite",
                        () => UIWindow.Show(Manager.uiWindows.inviteFriendsOverlay),
                        Tone.Blue
                    )
                    .Small()
            ),
            Ui.Stack(Ui.Scroll(playingFriendsDisplay.grid), preloader = Theme.Spinner()).Grow(),
            Theme.Footer(giftAllButton = Theme.Button("FriendGoldGiftAll", GiftAll))
        );
    }

    protected override void OnEnabled()
    {
        goldRewardAmount.Text = InviteGold;
        giftAllButton.Interactable = false;
        // Also the state that remains if the player has no link or the login fails, since
        // CheckFBStatus is then never called.
        ShowStatus(isConnected: false);
        FriendGifts.LogInThen(CheckFBStatus);
    }

    protected override void OnDisabled()
    {
        playingFriendsDisplay.grid.DestroyChildren();
        playingFriendsUIList.Clear();
    }

    private void CheckFBStatus()
    {
        ShowStatus(isConnected: true);
        _friends.GetFBPlayingFriends(this, DisplayListOfFriends);
    }

    private void ShowStatus(bool isConnected)
    {
        // Being connected means that the friends are still loading; DisplayListOfFriends hides the
        // spinner once they are there.
        preloader.SetActive(isConnected);
        connectButton.SetActive(!isConnected);
        inviteButton.SetActive(isConnected);
        description.Text = isConnected
            ? Localization.Get("GoldMineInviteFriend", ("GOLD_AMOUNT", InviteGold))
            : Localization.Get("GoldMineConnectFB", ("GOLD_AMOUNT", Utils.FormatGold(Game.Instance.GoldRewardInvite)));
    }

    private void DisplayListOfFriends()
    {
        preloader.SetActive(false);
        _friends.playingFriends.ForEach(AddFriend);
        CheckGiftAllButton();
    }

    private void AddFriend(FBUser friend)
    {
        // The name is a sort key: the underscore sets friends who can be sent gold apart from
        // those who must wait. Ann with 0 seconds left becomes _Ann, while Bob with 3600 stays
        // Bob. It is set here just once, so sending gold does not move a row by this rule.
        var row = playingFriendsDisplay.AddRow().Named((friend.GoldReceivedTimeLeft < 1 ? "_" : "") + friend.UserName);
        playingFriendsUIList.Add(row);
        row.Set(friend);
        row.GiftAllowed += CheckGiftAllButton;
        row.helpButton.Clicked.Set(() => SendGold(row));
    }

    /// <summary>
    /// In whole seconds, below 1 is the same test as the one in Giftable, so the button is on only
    /// when there is a friend to send to.
    /// </summary>
    private void CheckGiftAllButton() =>
        giftAllButton.Interactable = playingFriendsUIList.Exists(row => row.FbUser.GoldReceivedTimeLeft < 1);

    private void SendGold(UIFBFriendListing row)
    {
        // Locks this row alone, unlike GiftAll; the callback unlocks it whatever the answer.
        row.helpButton.Interactable = false;
        row.preloaderButton.SetPreloader();
        Send(
            [row.FbUser],
            single: true,
            () =>
            {
                row.helpButton.Interactable = true;
                row.preloaderButton.SetInitialState();
            }
        );
    }

    private void Send(List<FBUser> users, bool single, Action answered) =>
        _friends.SendGold(
            users,
            single,
            _ =>
            {
                // Must come first: it switches the help button on again, and the row's own check
                // of the new cooldown has to have the last word.
                answered();
                playingFriendsUIList.ForEach(row => row.CheckTimeLeft());
                CheckGiftAllButton();
            }
        );
}
