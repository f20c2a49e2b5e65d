/*
 * Lists the blocked players from GameManager, with rows made each time the page is enabled and
 * dropped when it is disabled. blockedUsersGo maps a user id to its row, so that OnUnblockUser can
 * take out a single one when UnblockUserEvent fires. The notice for an empty list is updated after
 * each of these changes.
 */
namespace tovo.Chat;

/// <summary>The more menu's page of the players who have been blocked.</summary>
public sealed class UIBlockedUsers : View
{
    private readonly Dictionary<int, Node> blockedUsersGo = [];
    private Node grid = null!;
    private Node noBlockedUsersStatus = null!;

    public void OnUnblockUser(int userId)
    {
        // An id without a row is passed over.
        if (blockedUsersGo.Remove(userId, out var row))
            row.DetachAndDestroy();
        noBlockedUsersStatus.SetActive(blockedUsersGo.Count == 0);
    }

    protected override void OnEnabled()
    {
        UIMoreWindows.SetTitle("MoreMenuBlockedUsers");
        foreach (var user in GameManager.Instance.blockedUsers.Values)
        {
            var row = Node.With<UIBlockedUser>(user.UserName).In(grid);
            row.Set(user.AllianceAcronym, user.UserName, user.UserId);
            blockedUsersGo[user.UserId] = row;
        }
        noBlockedUsersStatus.SetActive(blockedUsersGo.Count == 0);
        WhileEnabled(GameManager.UnblockUserEvent.Subscribe(OnUnblockUser));
    }

    protected override void OnDisabled()
    {
        blockedUsersGo.Clear();
        // The map is emptied in any case, but the rows are destroyed only if the game isn't
        // shutting down.
        if (!GameManager.isShuttingDown)
            grid.DestroyChildren();
    }

    protected override Node Build()
    {
        var list = Theme.List();
        grid = list.Content;
        return Ui.Column(
            Theme.Gap,
            Theme.Banner("chat_barred_gate"),
            Theme.Advice(Theme.Body("BlockedUsersDescription")),
            Ui.Stack(list, noBlockedUsersStatus = Theme.Empty("NoBlockedUsers", "more_blocked_users").Align(Align.Top))
                .Grow()
        );
    }
}
