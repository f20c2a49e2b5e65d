/*
 * Offers the actions for the open message and hands them to uiConversation or uiMail, which are
 * looked up when an entry is pressed. Build hides the entries for leaving, blocking and unblocking
 * until the Show methods reveal them, while Delete is not hidden. A tap on the panel closes it.
 */
namespace tovo.Chat;

/// <summary>What can be done with the open message. It is as tall as the entries that show.</summary>
public sealed class UIMessageOptionsDropDown : View
{
    private Node leaveConversationButton = null!;
    private Node blockUserButton = null!;
    private Node unblockUserButton = null!;

    private static UIScripts Scripts => GameManager.Instance.uiScripts;

    public void ShowLeaveConversationButton(bool show) => leaveConversationButton.SetActive(show);

    /// <summary>
    /// Shows at most one of the two entries. The block state is read only during the call, so call
    /// it again when the other user or his state changes. For an adviser who is not blocked, both
    /// stay hidden even if show is true.
    /// </summary>
    public void ShowBlockButton(bool show)
    {
        var other = Scripts.uiConversation.otherUserId;
        var isBlocked = GameManager.Instance.CheckIfUserIsBlocked(other);
        unblockUserButton.SetActive(show && isBlocked);
        blockUserButton.SetActive(show && !isBlocked && other != MailAdviser.UserId);
    }

    public void OnClick() => SetActive(false);

    protected override Node Build() =>
        Theme
            .Parchment(
                leaveConversationButton = Entry(
                        "icon_back",
                        "LeaveConversation",
                        () => Scripts.uiConversation.LeaveConversation()
                    )
                    .Hidden(),
                Entry("icon_trash", "Delete", () => Scripts.uiMail.DeleteCurrentMessage()),
                blockUserButton = Entry("more_blocked_users", "BlockUser", () => Scripts.uiConversation.BlockUser())
                    .Hidden(),
                unblockUserButton = Entry("icon_player", "UnblockUser", () => Scripts.uiConversation.UnblockUser())
                    .Hidden()
            )
            .Width(560)
            .OnTap(OnClick);

    /// <summary>
    /// The entry gets two handlers: the first closes the menu, the second acts. The term is both
    /// the label's key and the node's name.
    /// </summary>
    private Node Entry(string icon, string term, Action action) =>
        Theme
            .CardRow(Theme.Icon(icon, 56), Theme.Strong(term).OneLine().Grow())
            .OnClick(OnClick)
            .OnClick(action)
            .Named(term);
}
