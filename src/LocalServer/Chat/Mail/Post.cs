using Zund.LocalServer.Alliances;
using Zund.LocalServer.Reports;

namespace Zund.LocalServer.Chat;

/// <summary>How any area writes to a player.</summary>
public static class Post
{
    public const int MostConversations = 50;
    public const int MostLetters = 50;
    public const int MostSystemMessages = 20;

    /// <summary>The client lists the conversation of this id under the adviser's name.</summary>
    private const int ReservedId = 250;

    private sealed class MailCounter
    {
        public int Last { get; set; }
    }

    /// <summary>The alliance's conversations that a player has left, and so hears no more of.</summary>
    internal sealed class LeftConversations
    {
        public List<int> Ids { get; init; } = [];
    }

    /// <summary>Sends a system message. Lords read none, so they get none.</summary>
    /// <param name="subject">A text, or <c>Phrase.Of(term)</c>; so is the body.</param>
    /// <param name="items">Amounts by item id, for him to claim.</param>
    /// <param name="link">A web address, or "Pack Id: 101" to lead to the store.</param>
    public static void SendSystemMessage(
        this Player player,
        Phrase subject,
        Phrase body,
        Dictionary<int, int>? items = null,
        string? link = null,
        DateTimeOffset? expiresAt = null
    )
    {
        if (player.IsLord)
            return;
        var id = NextId(player.World);
        player.Set(new SystemMessage(id, player.Now, subject, body, link, items, expiresAt), id);
        // A reward is never dropped unclaimed.
        var kept = player.PeekAll<SystemMessage>();
        if (
            kept.Count > MostSystemMessages
            && kept.Find(message => message.Items is null || message.Claimed) is { } oldest
        )
            player.Remove<SystemMessage>(oldest.Id);
        player.PushUnreadCounts();
    }

    /// <summary>The adviser writes to him what another has done: the terms <c>{stem}Subject</c> and <c>{stem}Body</c>.</summary>
    public static void Inform(this Player player, string stem, params (string Placeholder, Phrase Value)[] values)
    {
        player.World.SendMail(World.HeraldId, player.Id, Fill("Subject"), Fill("Body"));

        Phrase Fill(string part) =>
            values.Aggregate(Phrase.Of(stem + part), (text, value) => text.With(value.Placeholder, value.Value));
    }

    /// <summary>Starts a conversation between two, of whom the sender may be <see cref="World.HeraldId"/>.</summary>
    public static Conversation SendMail(this World world, int senderId, int recipientId, Phrase subject, Phrase body)
    {
        var conversation = new Conversation(NextId(world), subject, [senderId, recipientId]);
        world.Write(conversation, senderId, body);
        return conversation;
    }

    /// <summary>Adds a letter to the copy of every human party, also of one who had deleted his.</summary>
    internal static void Write(this World world, Conversation conversation, int senderId, Phrase body)
    {
        var parties = world.Peek<Alliance>(conversation.AllianceId)?.MemberIds ?? [.. conversation.PartyIds];
        if (conversation.AllianceId == 0)
            Require(
                !parties.Exists(id => BlockingArea.HasBlocked(world, id, senderId)),
                "MessageNotSentNotificationMessage"
            );
        foreach (var id in parties.Where(id => world.Exists(id) && !world.IsLord(id)))
        {
            if (world.PeekPlayer<LeftConversations>(id)?.Ids.Contains(conversation.Id) != true)
                world.GetPlayer(id).Receive(conversation, senderId, body);
        }
    }

    internal static void Receive(this Player player, Conversation conversation, int senderId, Phrase body)
    {
        var letters = (
            player.Find<Conversation>(conversation.Id)
            ?? player.Set(conversation with { Letters = [] }, conversation.Id)
        ).Letters;
        // The client orders them by their times, so no two may have the same.
        var at =
            letters is [.., var last] && last.At >= player.Now.AddMilliseconds(-1)
                ? last.At.AddMilliseconds(1)
                : player.Now;
        letters.Add(new(senderId, at, body) { Read = senderId == player.Id });
        if (letters.Count > MostLetters)
            letters.RemoveAt(0);
        if (player.PeekAll<Conversation>() is { Count: > MostConversations } all)
            player.Discard([Surplus(all, conversation, senderId)]);
        if (senderId == player.Id)
            return;
        player.Push("onNewMessage", new { sender = new { id = senderId } });
        // The client counts every letter, but takes off one for each conversation that it reads.
        player.PushUnreadCounts();
    }

    /// <summary>The oldest that the same sender began, so that nobody can push out what others wrote.</summary>
    private static Conversation Surplus(List<Conversation> all, Conversation latest, int senderId)
    {
        var others = all.FindAll(kept => kept.Id != latest.Id);
        var own = others.FindAll(kept => kept.Letters[0].SenderId == senderId);
        return (own.Count > 0 ? own : others).MinBy(kept => kept.Letters[^1].At)!;
    }

    internal static void Discard(this Player player, List<Conversation> conversations)
    {
        conversations.ForEach(conversation => player.Remove<Conversation>(conversation.Id));
        if (conversations.Exists(conversation => conversation.IsUnread))
            player.PushUnreadCounts();
    }

    internal static int NextId(World world)
    {
        var counter = world.Get<MailCounter>();
        return counter.Last += counter.Last + 1 == ReservedId ? 2 : 1;
    }
}
