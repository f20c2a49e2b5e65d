namespace tovo.Accounts;

public sealed partial class UIReferAFriend
{
    private static readonly Color successColor = Palette.BrightGood;
    private static readonly Color errorColor = Palette.BrightDanger;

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

    /// <summary>A note that floats over the top of its card for a moment.</summary>
    private static Node Note(Label text) => Theme.Pill(text).Anchor(Align.Top, y: 40).IgnoresInput();

    private Node OwnCode() =>
        Theme
            .Slate(
                Ui.Row(
                    Theme.Gap,
                    Ui.Column(Theme.Caption("ReferralYourCode"), referralCode = Theme.Heading().FontSize(60).OneLine())
                        .Grow(),
                    Theme.IconButton("icon_copy", CopyCodeToClipboard, size: 108),
                    Theme.Button("ReferralShare", ShareMessage)
                )
            )
            .With(copyConfirmation = Note(Theme.Strong("ReferralCopied")));

    private Node FriendsCode() =>
        Theme
            .Card(
                friendReferralInfo = Theme.Body(),
                Ui.Row(
                    Theme.Gap,
                    friendReferralCode = Theme.Field("ReferralEnterCode", limit: 16).Named("FriendCode").Grow(),
                    verifyCode = Theme.Button("ReferralVerify", SetReferrer, Tone.Blue)
                )
            )
            .With(friendReferralCodeStatus = Note(friendReferralCodeStatusLabel = Theme.Strong().MaxWidth(920)));
}
