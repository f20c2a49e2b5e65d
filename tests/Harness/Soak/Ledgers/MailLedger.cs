/*
 * Writes the counts of unread mail and the blocked players. The client supplies ready counts, the
 * server's are worked out from its stored letters and messages, and Write gives both the same
 * form, with blocked ids sorted.
 */
using Zund.LocalServer.Chat;
using Entries = System.Collections.Generic.Dictionary<string, string>;
using Player = Zund.LocalServer.Player;

namespace Zund.Harness;

internal sealed class MailLedger : Ledger
{
    public override Entries OfClient() =>
        Write(Client.UnreadConversations, Client.UnreadSystemMessages, GameManager.Instance.blockedUsers.Keys);

    /// <summary>
    /// A conversation counts once however many of its letters are unread. A player without a block
    /// list has blocked nobody.
    /// </summary>
    public override Entries OfServer(Player player) =>
        Write(
            player.PeekAll<LocalServer.Chat.Conversation>().Count(mail => mail.Letters.Exists(letter => !letter.Read)),
            player.PeekAll<LocalServer.Chat.SystemMessage>().Count(message => !message.Read),
            player.Peek<BlockingArea.BlockList>()?.UserIds ?? []
        );

    private static Entries Write(int conversations, int systemMessages, IEnumerable<int> blocked) =>
        new()
        {
            ["unread conversations"] = $"{conversations}",
            ["unread system messages"] = $"{systemMessages}",
            ["blocked players"] = string.Join(' ', blocked.Order()),
        };
}
