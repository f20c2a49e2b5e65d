/*
 * Lays out the invite window: a search field and select-all box, a scrolling list, and a footer
 * with the count and the send button. The list shares its space with a spinner, an empty-search
 * notice and a notice for unlinked players, which the window's logic shows and hides. AddFriend
 * later puts its rows into the scroll view's content.
 */
namespace tovo.Accounts;

public sealed partial class UIFacebookInviteFriends
{
    private ScrollView scrollView = null!;
    private Node preloader = null!;
    private Node noResultsHolder = null!;
    private Node _notLinked = null!;
    private Node _filter = null!;
    private Node _footer = null!;
    private Label friendsInvited = null!;
    private Label description = null!;
    private Toggle selectAllToggle = null!;
    private Button inviteButton = null!;
    private TextField searchFriendInput = null!;

    /// <summary>
    /// Of the parts that come and go, only noResultsHolder starts hidden; the spinner, the link
    /// notice, the filter and the footer get their state when OnEnabled runs.
    /// </summary>
    protected override Node Build() =>
        Theme.Window(
            "InviteFriends",
            Theme.Banner("invite_friends", height: 380).ReachTo(0),
            description = Theme.Body().Centered(),
            _filter = Ui.Row(
                Theme.Gap,
                Theme.Icon("icon_search"),
                searchFriendInput = Theme.Field("InviteSearch", limit: 40).Named("Search").Grow(),
                selectAllToggle = Theme.Checkbox("InviteSelectAll", _ => ToggleSelectedFriends())
            ),
            Ui.Stack(
                    scrollView = Ui.Scroll(Node.With<UIGridWrapping>().Do(grid => grid.cellHeight = 168))
                        .WithScrollBar(),
                    preloader = Theme.Spinner(),
                    noResultsHolder = Theme.Empty("InviteNoResults", "icon_search").Hidden(),
                    _notLinked = Ui.Column(
                            Theme.Empty("InviteNeedsLink", AccountWidgets.FacebookIcon),
                            Theme.Button("ConnectToFacebook", OfferLink, Tone.Blue)
                        )
                        .AlignChildren(Align.Center)
                )
                .Grow(),
            _footer = Theme.Footer(
                friendsInvited = Theme.Strong().Grow(),
                inviteButton = Theme.Button("InviteSend", SendInvites)
            )
        );
}
