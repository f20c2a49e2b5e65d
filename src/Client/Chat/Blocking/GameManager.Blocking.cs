/*
 * Keeps the blocked players in blockedUsers, by user id, and changes them through the server.
 * BlockUser and UnblockUser ask the player first, and SendBlock and SendUnblock then make the
 * request. The dictionary changes only once the server has accepted, and the event fires after
 * that, so a subscriber finds it up to date. LoadBlockedUsers replaces the whole content from the
 * player's data.
 */
namespace tovo.Core;

public partial class GameManager
{
    public static Signal<int> BlockUserEvent { get; } = new();
    public static Signal<int> UnblockUserEvent { get; } = new();

    public Dictionary<int, BlockedUser> blockedUsers { get; } = [];

    public bool CheckIfUserIsBlocked(int userId) => blockedUsers.ContainsKey(userId);

    /// <summary>Asks first, and on success goes back from the window that it was called from.</summary>
    /// <param name="allianceAcronym">With or without its angle brackets.</param>
    public void BlockUser(string allianceAcronym, string userName, int userId)
    {
        // BlockedUser holds the acronym without brackets, so "<ABC>" becomes "ABC" and "ABC" stays
        // as it is.
        var user = new BlockedUser(allianceAcronym.Trim('<', '>'), userName, userId);
        UIGeneralModalWithConfirmation.Ask(
            Localization.Get("BlockUser"),
            About(user, "BlockUserMessagePopUp"),
            () => SendBlock(user)
        );
    }

    public void UnblockUser(int userId) =>
        UIGeneralModalWithConfirmation.AskTerms(
            "UnblockUserPopUpTitle",
            "UnblockUserPopUpMessage",
            () => SendUnblock(userId)
        );

    /// <summary>
    /// The name is escaped so that characters in it aren't read as markup of the message.
    /// </summary>
    private static string About(BlockedUser user, string term) =>
        Localization.Get(term, ("PLAYER_NAME", Markup.Escape(user.FullName)));

    private void SendBlock(BlockedUser user)
    {
        // Kept before the request goes out, as another window may be the current one when the
        // answer arrives.
        var asker = UIWindow.current;
        Server.Ask(
            this,
            response => m_RequestManager.BlockUser(user.UserId, response),
            accepted: _ =>
            {
                blockedUsers[user.UserId] = user;
                UINotification.Instance.Show(
                    Localization.Get("BlockedUserNotificationTitle"),
                    About(user, "BlockedUserNotificationMessage"),
                    "advisor_circle"
                );
                BlockUserEvent.Fire(user.UserId);
                GoBackFrom(asker);
            },
            refused: _ =>
                UINotification.Instance.Show(
                    Localization.Get("BlockUserFailedTitle"),
                    About(user, "BlockUserFailedText"),
                    "error_icon"
                ),
            loader: true
        );
    }

    private void SendUnblock(int userId) =>
        Server.Ask(
            this,
            response => m_RequestManager.UnblockUser(userId, response),
            accepted: _ =>
            {
                blockedUsers.Remove(userId);
                UnblockUserEvent.Fire(userId);
            },
            loader: true
        );

    private void LoadBlockedUsers(JsonNode player)
    {
        // Cleared first, so that players missing from the new data don't stay blocked here. If an
        // id comes twice, the later entry wins.
        blockedUsers.Clear();
        foreach (var user in player.GetValue("blockedUsers").Children().Select(json => new BlockedUser(json)))
            blockedUsers[user.UserId] = user;
    }
}
