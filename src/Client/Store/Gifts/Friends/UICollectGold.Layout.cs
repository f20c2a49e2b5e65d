/*
 * Builds the window's tree once and keeps in fields the nodes that the step logic switches later.
 * The gifts column and the two pictures lie in one stack, and ShowPicture leaves one of them
 * active; the three footer buttons are treated likewise by ShowStep. The fields are null until
 * Build has run, so nothing may touch them before.
 */
namespace tovo.Store;

public sealed partial class UICollectGold
{
    /// <summary>
    /// Index 0 holds the card numbered 1, in the same order as StepTitles and the buttons in
    /// ShowStep.
    /// </summary>
    private Node[] _steps = [];
    /// <summary>
    /// Step adds one tick per call, so the order matches _steps only because Build makes the cards
    /// from first to last.
    /// </summary>
    private readonly List<Node> _ticks = [];
    private Node _gifts = null!;
    private Node grid = null!;
    private Node preloader = null!;
    /// <summary>
    /// Last in the stack, so it lies over the list and the pictures. It is shown and hidden by
    /// opacity, not by SetActive as preloader is.
    /// </summary>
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
                    Step(1, "gold_l", "Collect"),
                    Step(2, "icon_gift", "FriendGoldStepGift"),
                    Step(3, "icon_members", "FriendGoldStepInvite"),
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

    /// <summary>
    /// Has a side effect besides the card it returns: it adds the card's tick to _ticks, so an
    /// extra call would shift the indexes that ShowStep uses.
    /// </summary>
    private Node Step(int number, string icon, string term)
    {
        var tick = Theme.Icon("mark_check", 64).Anchor(Align.TopRight, -14, -12).Node;
        _ticks.Add(tick);
        return Theme
            .Card(Theme.Icon(icon, 96).Align(Align.Center), Theme.Strong(term).OneLine().Centered())
            .With(Theme.Pill(Theme.Strong(text: $"{number}")).Anchor(Align.TopLeft, 14, -14), tick)
            .Grow();
    }

    /// <summary>
    /// The caption is any node, since step 2 needs plain text and step 3 a row with an amount.
    /// </summary>
    private static Node Picture(string sprite, Node caption) =>
        Ui.Column(Theme.Gap, Theme.Banner(sprite, height: 640), caption);
}
