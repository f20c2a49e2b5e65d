/*
 * Sends a reply to a conversation through Server.Ask, with the loader on and refusals left to
 * Server.Silently.
 */
namespace tovo.Core;

// What nothing calls now.
public partial class GameManager
{
    public void SendReply(int conversationId, string body) =>
        Server.Ask(
            this,
            response => m_RequestManager.ReplyToConversation(conversationId, body, response),
            refused: Server.Silently,
            loader: true
        );
}
