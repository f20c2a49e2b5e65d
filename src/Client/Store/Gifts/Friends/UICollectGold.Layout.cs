namespace tovo.Store;

public sealed partial class UICollectGold
{
    private Node[] _steps = [];
    private Node _gifts = null!;
    private Node grid = null!;
    private Node preloader = null!;
    private Node bigPreloader = null!;
    private Node step2image = null!;
    private Node step3image = null!;
    private Label sectionTitle = null!;
    private Label sectionDescription = null!;
    private Label collectLimit = null!;
    private Label goldRewardAmount = null!;
    private Button collectAllButton = null!;
    private Button giftAllButton = null!;
    private Button inviteFriendsButton = null!;

    protected override Node Build() =>
        Theme.Window(
            "FriendGoldTitle",
            Ui.Row(
                Theme.SmallGap,
                _steps = [
                    Step("gold_l", "Collect"),
                    Step("icon_gift", "FriendGoldStepGift"),
                    Step("icon_members", "FriendGoldStepInvite"),
                ]
            ),
            Theme.Section(sectionTitle = Theme.Heading()),
            Ui.Stack(
                    _gifts = Ui.Column(
                        Theme.SmallGap,
                        sectionDescription = Theme.Body().Balanced().Centered(),
                        Ui.Stack(Ui.Scroll(grid = Ui.Column(Theme.SmallGap)), preloader = Theme.Spinner()).Grow()
                    ),
                    step2image = Picture("gift_friends", Theme.Body("FriendGoldGiftInfo").Centered()),
                    step3image = Picture(
                        "invite_friends",
                        Ui.Row(
                                Theme.SmallGap,
                                Theme.Body("FriendGoldInviteInfo"),
                                Theme.IconAmount("gold_l", out goldRewardAmount)
                            )
                            .AlignChildren(Align.Center)
                    ),
                    bigPreloader = Theme.Spinner(200).IgnoresInput()
                )
                .Grow(),
            collectLimit = Theme.Strong().Centered(),
            Theme.Footer(
                collectAllButton = Theme
                    .Button("FriendGoldCollectAll", CollectGoldReceived)
                    .Sound(ButtonSound.Type.Reward),
                giftAllButton = Theme.Button("FriendGoldGiftAll", GiftAll),
                inviteFriendsButton = Theme.Button("InviteFriends", OpenFriendsNotPlaying)
            )
        );

    private static Node Step(string icon, string term) =>
        Theme.Card(Theme.Icon(icon, 96).Align(Align.Center), Theme.Strong(term).OneLine().Centered()).Grow();

    private static Node Picture(string sprite, Node caption) =>
        Ui.Column(Theme.Gap, Theme.Banner(sprite, height: 640), caption);
}
