/*
 * Keeps the friends who play in one list, and writes the seconds until each may get gold again
 * into the same FBUser objects. GetFBPlayingFriends fills the list through GraphQuery, then
 * LoadCooldowns asks the game's server for the waits, and only then does the window's callback
 * run. SendGold sets the wait itself once the server accepts, so Giftable shrinks without another
 * request. LogInThen stands apart from the list: callers run it first and load or open their
 * window from its callback.
 */
namespace tovo.Store;

/// <summary>The friends who play and when each may be sent gold again, for one window.</summary>
public sealed class FriendGifts
{
    private const string queryPlayingFriends = "me/friends?fields=id,name,picture";

    /// <summary>One second short of a day.</summary>
    private const int Cooldown = 86399;

    private readonly GraphQuery _query = new();

    public List<FBUser> playingFriends { get; } = [];

    /// <summary>
    /// Built anew at each read, so a list already handed to SendGold keeps its friends when their
    /// cooldowns change.
    /// </summary>
    public List<FBUser> Giftable => playingFriends.FindAll(friend => friend.GoldReceivedTimeLeft <= 0);

    private static GameManager Manager => GameManager.Instance;

    /// <summary>Logs in and goes on, or asks a player who has no link for one.</summary>
    public static bool LogInThen(Action loggedIn)
    {
        if (!AccountManager.IsFbAuthentificated)
        {
            UIModal.Instance.Show(Manager.uiModals.facebookModal);
            return false;
        }
        Manager.CallFBLogin(isLoggedIn =>
        {
            // A failed login ends here without a word to the caller.
            if (!isLoggedIn)
                return;
            Manager.GetFBUserName();
            loggedIn();
        });
        // True says only that a login was started; whether it succeeded shows in loggedIn being
        // run.
        return true;
    }

    /// <summary>The friends are asked for once, their cooldowns each time. Nothing follows if the window has closed.</summary>
    public void GetFBPlayingFriends(Component window, Action loaded)
    {
        // An empty list counts as not loaded, so a player without playing friends repeats the
        // query at each call.
        if (playingFriends.Count > 0)
        {
            LoadCooldowns(window, loaded);
            return;
        }
        _query.Get(
            queryPlayingFriends,
            reply =>
            {
                // Clearing first keeps a second reply, from a query sent before the first was
                // answered, from listing friends twice.
                playingFriends.Clear();
                playingFriends.AddRange(reply.GetValue("data").Elements().Select(json => new FBUser(json)));
                LoadCooldowns(window, loaded);
            }
        );
    }

    /// <param name="single">Names the friend in the toast.</param>
    /// <param name="done">Gets whether it was sent.</param>
    public void SendGold(List<FBUser> users, bool single, Action<bool> done) =>
        Server.Ask(
            Manager,
            response =>
                RequestManager.Instance.SendGold(
                    [.. users.Select(user => (JsonNode)user.UserId)],
                    Game.Instance.FBUserName ?? "",
                    response
                ),
            accepted: _ => NoteSent(users, single),
            refused: _ => UINotification.Instance.ShowTerms("GoldGiftFailedTitle", "GoldMineErrorMessage", "_empty"),
            answered: done
        );

    /// <summary>
    /// Reads users[0] only for a single send, which therefore needs a user in the list.
    /// </summary>
    private static void NoteSent(List<FBUser> users, bool single)
    {
        if (single)
            UINotification.Instance.Show(
                Localization.Get("GoldGiftSentNotificationTitle"),
                Localization.Get("GoldGiftSentNotificationMessage", ("FRIEND_NAME", Markup.Escape(users[0].UserName))),
                "gold_l"
            );
        else
            UINotification.Instance.ShowTerms(
                "GoldGiftSentNotificationsTitle",
                "GoldGiftSentNotificationsMessage",
                "gold_l"
            );
        users.ForEach(user => user.GoldReceivedTimeLeft = Cooldown);
    }

    private void LoadCooldowns(Component window, Action loaded) =>
        Server.Ask(
            window,
            RequestManager.Instance.RequestGoldSent,
            accepted: reply =>
            {
                // Without the array the old cooldowns stay and loaded is not called.
                if (reply.GetValue("goldSent") is not JsonArray sentGold)
                    return;
                foreach (var friend in playingFriends)
                    friend.GoldReceivedTimeLeft = sentGold
                        .FirstOrDefault(sent => sent.Text("receiverId") == friend.UserId)
                        .Int("timeLeft");
                loaded();
            },
            refused: Server.Silently
        );
}
