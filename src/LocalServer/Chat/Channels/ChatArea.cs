/*
 * Serves the clients' requests to join, leave, write in and translate a channel, and turns
 * alliance events into announcements. Joining, writing and translating resolve the channel through
 * Asked, so Channel.For refuses what the player may not enter. Lines are stored and sent out by
 * Speaking, while the events raised here let lords fill a silent channel or answer.
 */
using Zund.LocalServer.Alliances;

namespace Zund.LocalServer.Chat;

/// <summary>The channels of the alliances, the kingdoms and the languages.</summary>
public sealed class ChatArea : Area
{
    public const int LongestLine = 500;

    private static readonly Allowance Lines = new("lines of chat", AtOnce: 10, TimeSpan.FromSeconds(3));

    public override void Register(Registry on)
    {
        on.Route("chat.chatHandler.joinChannel", Join);
        // Not resolved through Asked, so one who has left an alliance can still unfollow its
        // channel.
        on.Route(
            "chat.chatHandler.leaveChannel",
            request => request.Unfollow(Channel.TopicOf(request.Text("channelId")))
        );
        on.Route("chat.chatHandler.sendMessage", Send);
        on.Route("chat.chatHandler.translateMessage", Translate);
        // FindAll builds its own list before ForEach removes anything.
        on.Migration(
            "noMadeUpChannels",
            world => world.Keys<ChatLog>().FindAll(Channel.IsMadeUp).ForEach(key => world.Remove<ChatLog>(key))
        );
        on.Event<AllianceJoined>((player, joined) => player.Announce(joined.Alliance, "joined"));
        on.Event<AllianceLeft>((player, left) => player.Announce(left.Alliance, "left"));
        on.WorldEvent<AllianceDisbanded>(
            (world, gone) => world.Remove<ChatLog>(Channel.OfAlliance(gone.AllianceId).Key)
        );
    }

    private static Channel Asked(Request request) =>
        Channel.For(request.World.Summary(request.PlayerId), request.Text("channelId"));

    private static object Join(Request request)
    {
        var channel = Asked(request);
        // Raised before the history is read, so that lines made up by a listener are in it, and
        // before Follow, so that a newcomer is not pushed them as well.
        request.World.Raise(new ChannelOpened(channel, request.PlayerId));
        request.Follow(Channel.TopicOf(channel.Id));
        return new { channelHistory = request.World.LinesOf(channel).Select(line => line.Describe(channel)) };
    }

    private static void Send(Request request)
    {
        var channel = Asked(request);
        var text = string.Concat(
            request.Text("body", LongestLine).Select(letter => char.IsControl(letter) ? ' ' : letter)
        );
        // The allowance is spent only once channel and text have passed, so a refused line costs
        // nothing.
        Require(text != "");
        request.World.Spend(Lines, request.PlayerId);
        request.Player.Say(channel, text);
        // Comes after Say, so listeners find the line already in the log.
        request.Player.Raise(new ChatMessageSent(channel, text));
    }

    // Only the lords' lines are terms. What a human wrote comes back as it is.
    private static object Translate(Request request)
    {
        var id = request.Long("messageId");
        // Only lines still in the log are found, so an id that has dropped out is refused.
        var line =
            request.World.LinesOf(Asked(request)).FirstOrDefault(line => line.Id == id) ?? throw Refuse(InvalidRequest);
        return new { translation = line.Words.In(request.Text("languageCode")) };
    }
}
