/*
 * Builds the referral window and stores the nodes that OnEnabled, SetReferrer and ShowReferrer
 * later fill, fade or hide. Those fields are assigned inside the Build expression, so nothing may
 * touch them before it has run. The form for a friend's code and the block about the player's
 * referrer are both created here, and ShowReferrer then leaves one of them visible.
 */
namespace tovo.Accounts;

public sealed partial class UIReferAFriend
{
    private static readonly Color successColor = Palette.Good;
    private static readonly Color errorColor = Palette.Danger;

    private Node noReferrerState = null!;
    private Node withReferrerState = null!;
    private UIReferralListing referrerState = null!;
    private Label referralCode = null!;
    private Node copyConfirmation = null!;
    private TextField friendReferralCode = null!;
    private Button verifyCode = null!;
    private Node friendReferralCodeStatus = null!;
    private Label friendReferralCodeStatusLabel = null!;
    private Label friendReferralInfo = null!;
    private Node rewardGrid = null!;
    private Label rewardTitle = null!;

    private static UIWindows Windows => GameManager.Instance.uiWindows;

    /// <summary>
    /// The reward card starts empty, because its rows depend on the server's table and are made
    /// anew by ShowCastleLevelRewards.
    /// </summary>
    protected override Node Build() =>
        Theme.Window(
            "ReferAFriend",
            Theme.Banner("invite_friends", height: null).MinHeight(200).Grow(),
            OwnCode(),
            noReferrerState = FriendsCode(),
            withReferrerState = Ui.Column(
                Theme.SmallGap,
                Theme.Section("ReferralYourReferrer"),
                referrerState = Node.With<UIReferralListing>()
            ),
            Theme.Section(rewardTitle = Theme.Heading()),
            Theme.Card(rewardGrid = Ui.Column()),
            Theme.Footer(
                Theme.Buttons(
                    AccountWidgets.IconButton(
                        "icon_members",
                        "ReferralsList",
                        () => UIWindow.Show(Windows.referralsList, hideLauncherWindow: false)
                    ),
                    AccountWidgets.IconButton(
                        "icon_gift",
                        "ReferralRewards",
                        () => UIWindow.Show(Windows.referralRewards)
                    )
                )
            )
        );

    /// <summary>
    /// The confirmation pill is stacked over the code, so fading it in and out by opacity does not
    /// shift the row.
    /// </summary>
    private Node OwnCode() =>
        Theme.Slate(
            Ui.Row(
                Theme.Gap,
                Ui.Stack(
                        Ui.Column(
                            Theme.Caption("ReferralYourCode"),
                            referralCode = Theme.Heading().FontSize(60).OneLine()
                        ),
                        copyConfirmation = Theme.Pill(Theme.Strong("ReferralCopied")).Align(Align.Right)
                    )
                    .Grow(),
                Theme.IconButton("icon_copy", CopyCodeToClipboard, size: 108),
                Theme.Button("ReferralShare", ShareMessage)
            )
        );

    /// <summary>
    /// The info line and the status share one stack, which lets ShowFriendReferralStatus swap them
    /// in place by opacity. The field takes up to 16 characters, and CheckInput turns them into
    /// capitals and decides whether the verify button can be pressed.
    /// </summary>
    private Node FriendsCode() =>
        Theme.Card(
            Ui.Stack(
                friendReferralInfo = Theme.Body(),
                friendReferralCodeStatus = Ui.Stack(friendReferralCodeStatusLabel = Theme.Strong())
            ),
            Ui.Row(
                Theme.Gap,
                friendReferralCode = Theme.Field("ReferralEnterCode", limit: 16).Named("FriendCode").Grow(),
                verifyCode = Theme.Button("ReferralVerify", SetReferrer, Tone.Blue)
            )
        );
}
