namespace tovo.Core;

public partial class GameManager
{
    /// <summary>Carries the number of unread conversations, reports and system messages together.</summary>
    public static event Action<int>? UpdateUnreadMessages;
    public static event Action<ChatMessage>? UpdateChatMessage;

#pragma warning disable CS0067 // TODO(chat): raise these, and drop the pragma
    public static event Action<JsonObject>? UpdateMessages;
    public static event Action<JsonObject>? UpdateSystemMessages;
    public static event Action<int>? BlockUserEvent;
    public static event Action<int>? UnblockUserEvent;
#pragma warning restore CS0067

    public static ReactiveProperty<bool> IsMailWindowOpen { get; } = new();

    public Dictionary<int, BlockedUser> blockedUsers { get; } = [];

    public static void UpdateUnreadMessagesDelegates()
    {
        var game = Game.Instance;
        UpdateUnreadMessages?.Invoke(game.UnreadConversations + game.UnreadReports + game.UnreadSystemMessages);
    }

    public bool CheckIfUserIsBlocked(int userId) => blockedUsers.ContainsKey(userId);

    private void LoadBlockedUsers(JsonNode player)
    {
        blockedUsers.Clear();
        foreach (var user in player.GetValue("blockedUsers").Children().Select(json => new BlockedUser(json)))
            blockedUsers[user.UserId] = user;
    }

    private void BindChatPushes()
    {
        OnPush("onNewMessage", CountNewMessage);
        OnPush("onNewReport", CountNewReport);
        OnPush("onRefreshUnreadMessages", RefreshUnreadMessages);
        OnPush("onChatMessage", RelayChatMessage);
    }

    private static void RelayChatMessage(JsonNode? body)
    {
        var response = new Response();
        response.SetMessage(body);
        UpdateChatMessage?.Invoke(new ChatMessage(response.Message));
    }

    private static void CountNewMessage(JsonNode? body)
    {
        var game = Game.Instance;
        if (body.GetValue("sender").Int("id", game.User.Id) != game.User.Id)
            game.UnreadConversations++;
        SoundManager.Instance.PlayMailSound();
        UpdateUnreadMessagesDelegates();
    }

    private static void RefreshUnreadMessages(JsonNode? body)
    {
        var game = Game.Instance;
        game.UnreadConversations = body.Int("unreadConversations");
        game.UnreadSystemMessages = body.Int("systemMessages");
        SetUnreadReports(body.Int("unreadReports"));
    }
}
