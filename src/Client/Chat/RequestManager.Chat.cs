/*
 * Turns mail and chat actions into requests to the server's handlers. A method names the route,
 * packs its arguments under that route's keys and gives them to Send or Fetch with the caller's
 * Response; the IEnumerator that comes back is for the caller to run. No method here is an
 * iterator itself, so the arguments are packed at the moment of the call. Key names and the form
 * of ids vary between routes, so don't copy them from one to another.
 */
namespace tovo.Net;

public partial class RequestManager
{
    public IEnumerator ReadConversation(int conversationId, Response response) =>
        Send("city.messagesHandler.readConversation", response, new() { ["conversationId"] = Digits(conversationId) });

    /// <summary>
    /// Takes the id of a user, as there is no conversation yet, and sends it as a number without
    /// Digits.
    /// </summary>
    public IEnumerator StartConversation(int recipientId, string subject, string body, Response response) =>
        Send(
            "city.messagesHandler.startConversation",
            response,
            new()
            {
                ["recipientId"] = recipientId,
                ["subject"] = subject,
                ["body"] = body,
            }
        );

    /// <summary>
    /// The key is conversation_id here, with an underscore, whereas reading and leaving use
    /// conversationId.
    /// </summary>
    public IEnumerator ReplyToConversation(int conversationId, string body, Response response) =>
        Send(
            "city.messagesHandler.replyToConversation",
            response,
            new() { ["conversation_id"] = Digits(conversationId), ["body"] = body }
        );

    public IEnumerator LeaveConversation(int conversationId, Response response) =>
        Send("city.messagesHandler.leaveConversation", response, new() { ["conversationId"] = Digits(conversationId) });

    /// <summary>
    /// Gets only the id, so IsRead of the SystemMessage in memory has to be set separately for its
    /// row to change.
    /// </summary>
    public IEnumerator ReadSystemMessage(int messageId, Response response) =>
        Send("city.messagesHandler.readSystemMessage", response, new() { ["messageId"] = Digits(messageId) });

    /// <summary>
    /// The id goes out as a plain number, unlike in ReadSystemMessage, which passes it through
    /// Digits.
    /// </summary>
    public IEnumerator ClaimItemsFromSystemMessage(int messageId, Response response) =>
        Send("city.messagesHandler.claimItemsFromSystemMessage", response, new() { ["messageId"] = messageId });

    /// <summary>
    /// The ids are cloned because a JSON node can have only one parent, and the caller's array may
    /// already have one. The clone also keeps later changes to that array out of the request.
    /// </summary>
    public IEnumerator DeleteMessages(JsonArray messageIds, string type, Response response) =>
        Send(
            "city.messagesHandler.deleteMessages",
            response,
            new() { ["ids"] = messageIds.DeepClone(), ["type"] = type }
        );

    public IEnumerator BlockUser(int userId, Response response) =>
        Send("city.messagesHandler.blockUser", response, new() { ["userId"] = Digits(userId) });

    public IEnumerator UnblockUser(int userId, Response response) =>
        Send("city.messagesHandler.unblockUser", response, new() { ["userId"] = Digits(userId) });

    public IEnumerator ChatJoinChannel(string channelId, Response response) =>
        Fetch("chat.chatHandler.joinChannel", response, new() { ["channelId"] = channelId });

    public IEnumerator ChatLeaveChannel(string channelId, Response response) =>
        Fetch("chat.chatHandler.leaveChannel", response, new() { ["channelId"] = channelId });

    public IEnumerator ChatSendMessage(string channelId, string body, Response response) =>
        Send("chat.chatHandler.sendMessage", response, new() { ["channelId"] = channelId, ["body"] = body });

    /// <summary>
    /// A chat message is named by a ulong id together with its channel, where mails have an int id
    /// alone.
    /// </summary>
    public IEnumerator ChatTranslateMessage(
        ulong messageId,
        string channelId,
        string languageCode,
        Response response
    ) =>
        Fetch(
            "chat.chatHandler.translateMessage",
            response,
            new()
            {
                ["messageId"] = messageId,
                ["languageCode"] = languageCode,
                ["channelId"] = channelId,
            }
        );

    public IEnumerator GetInbox(Response response) => Fetch("city.cityHandler.getInbox", response);
}
