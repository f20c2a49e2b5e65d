/*
 * Pushes server messages into a running game and records the unread total announced after each
 * one, to show which of them raise it.
 */
namespace Zund.Client.Tests.Chat;

public class UnreadMailTests
{
    [Scenario]
    public void EverythingButThePlayersOwnMessagesCountsAsUnread()
    {
        using var game = Play.From(Saves.NewPlayer);
        List<int> totals = [];
        GameManager.UpdateUnreadMessages.Subscribe(totals.Add);

        game.Push(
                "onRefreshUnreadMessages",
                """{ "unreadConversations": 2, "unreadReports": 3, "systemMessages": 1 }"""
            )
            .Push("onNewMessage", $$"""{ "sender": { "id": {{Game.Instance.User.Id}} } }""")
            .Push("onNewMessage", """{ "sender": { "id": 900 } }""")
            .Push("onNewReport");

        // 2 + 3 + 1 makes 6; the player's own message announces 6 again, and the stranger's
        // message and the report add one each.
        Assert.Equal([6, 6, 7, 8], totals);
    }
}
