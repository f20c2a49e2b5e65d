/*
 * Handles the client's requests to write, read, leave, delete and claim mail. Each handler looks
 * the mail up in the requester's own state, checks the request and then changes it; new letters go
 * through Post, which puts a copy with each human party. Writing to others for the first time also
 * raises MailSent, which lets a lord answer.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Items;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Chat;

/// <summary>
/// The inbox. The client lowers its own counters as it reads, so reading pushes none, and is refused for what is read already.
/// </summary>
public sealed class MailArea : Area
{
    public const int LongestSubject = 60;
    public const int LongestBody = 2000;

    private const string Gone = "ServerMailGone";
    private const int MostLeft = 100;

    /// <summary>
    /// Starting and replying draw on this same allowance, counted by the sender's id.
    /// </summary>
    private static readonly Allowance Letters = new("letters", AtOnce: 10, TimeSpan.FromSeconds(10));

    public override void Register(Registry on)
    {
        on.Route("city.cityHandler.getInbox", request => Inbox.Describe(request.Player));
        on.Route("city.messagesHandler.startConversation", Start);
        on.Route("city.messagesHandler.replyToConversation", Reply);
        on.Route("city.messagesHandler.readConversation", ReadConversation);
        on.Route("city.messagesHandler.leaveConversation", Leave);
        on.Route("city.messagesHandler.deleteMessages", Delete);
        on.Route("city.messagesHandler.readSystemMessage", Read);
        on.Route("city.messagesHandler.claimItemsFromSystemMessage", Claim);
    }

    /// <summary>
    /// Searches the requester's own state, so the id of somebody else's conversation is refused
    /// just as one he has deleted.
    /// </summary>
    private static Conversation Own(Request request, string key) =>
        request.Player.Find<Conversation>(request.Int(key)) ?? throw Refuse(Gone);

    private static SystemMessage OwnSystemMessage(Request request) =>
        request.Player.Find<SystemMessage>(request.Int("messageId")) ?? throw Refuse(Gone);

    private static string Written(Request request, string key, int longest) =>
        request.Text(key, longest) is { Length: > 0 } text ? text : throw Refuse(InvalidRequest);

    private static void Start(Request request)
    {
        var (world, sender, recipientId) = (request.World, request.Player, request.Int("recipientId"));
        var (subject, body) = (Written(request, "subject", LongestSubject), Written(request, "body", LongestBody));
        // Recipient 0 stands for the sender's own alliance. Any other must exist and be someone
        // else.
        Require(recipientId == 0 || (recipientId != sender.Id && world.Exists(recipientId)));
        var conversation =
            recipientId == 0
                ? new Conversation(Post.NextId(world), subject, [], sender.OwnAlliance().Id)
                : new Conversation(Post.NextId(world), subject, [sender.Id, recipientId]);
        // Spent after the checks above, so a malformed request costs nothing.
        world.Spend(Letters, sender.Id);
        world.Write(conversation, sender.Id, body);
        sender.Raise(new MailSent(conversation, body));
    }

    private static void Reply(Request request)
    {
        var conversation = Own(request, "conversation_id");
        // An alliance's conversation has no party ids and so passes the second test. Between two,
        // both must still exist.
        Require(conversation.Details is null && conversation.PartyIds.All(request.World.Exists));
        // Whoever has changed alliance keeps his copy but can no longer write to the old one.
        Require(conversation.AllianceId == 0 || conversation.AllianceId == request.Player.OwnAlliance().Id);
        var body = Written(request, "body", LongestBody);
        // Must be found out before Write, which adds the new letter to this same copy and would
        // make the answer false each time.
        var isFirst = !conversation.Letters.Exists(letter => letter.SenderId == request.PlayerId);
        request.World.Spend(Letters, request.PlayerId);
        request.World.Write(conversation, request.PlayerId, body);
        // The event carries the conversation without its letters, since it is kept in a lord's
        // timer until he answers.
        if (isFirst && conversation.AllianceId == 0)
            request.Player.Raise(new MailSent(conversation with { Letters = [] }, body));
    }

    private static void ReadConversation(Request request)
    {
        var conversation = Own(request, "conversationId");
        Require(conversation.IsUnread);
        conversation.Letters.ForEach(letter => letter.Read = true);
    }

    private static void Leave(Request request)
    {
        var conversation = Own(request, "conversationId");
        Require(conversation.AllianceId > 0);
        // Write skips whoever has the id in this list. Beyond 100 the oldest id is forgotten, and
        // a new letter there would bring that conversation back.
        var left = request.Player.Get<Post.LeftConversations>().Ids;
        left.Add(conversation.Id);
        if (left.Count > MostLeft)
            left.RemoveAt(0);
        request.Player.Discard([conversation]);
    }

    // What is gone already is no reason to keep the rest.
    private static void Delete(Request request)
    {
        var ids = request.Ints("ids");
        if (request.Text("type") == "report")
        {
            ReportsArea.Delete(request.Player, ids);
            return;
        }
        // Unlike leaving, deleting leaves no mark: the next letter creates the copy anew, holding
        // that letter alone.
        Require(request.Text("type") == "conversation");
        request.Player.Discard(
            request.Player.PeekAll<Conversation>().FindAll(conversation => ids.Contains(conversation.Id))
        );
    }

    private static void Read(Request request)
    {
        var message = OwnSystemMessage(request);
        Require(!message.Read);
        message.Read = true;
    }

    private static void Claim(Request request)
    {
        var message = OwnSystemMessage(request);
        Require(message.Items is not null && !message.Claimed, "ServerMailClaimed");
        // The mark makes a second claim fail the check above, so the items are given once.
        // Claiming does not mark the message as read.
        message.Claimed = true;
        request.Player.Get<Inventory>().Give(message.Items);
    }
}
