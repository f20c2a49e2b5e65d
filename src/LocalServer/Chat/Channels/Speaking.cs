/*
 * Puts lines into a channel's log and sends them to its followers. Say, for talk, and Announce,
 * for alliance news, both end in Post, which numbers the line, stores it, trims the log and
 * publishes it. The speaker's details are copied into the line, so later changes to him leave old
 * lines as they were.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Store;
using Zund.LocalServer.Wonders;

namespace Zund.LocalServer.Chat;

/// <summary>How humans and lords get a line into a channel.</summary>
public static class Speaking
{
    internal const string Push = "onChatMessage";

    /// <summary>
    /// One counter serves the whole world, so an id is unique across channels. The first line gets
    /// 1.
    /// </summary>
    private sealed class LineCounter
    {
        public long Last { get; set; }
    }

    /// <summary>
    /// Peeks, and gives an empty list for a channel where nothing has been said.
    /// </summary>
    public static IReadOnlyList<ChatLog.Line> LinesOf(this World world, Channel channel) =>
        world.Peek<ChatLog>(channel.Key)?.Lines ?? [];

    /// <param name="at">For a line that was said before anyone listened.</param>
    public static void Say(this Player speaker, Channel channel, Phrase words, DateTimeOffset? at = null) =>
        Post(speaker, channel, words, at ?? speaker.Now, isAnnouncement: false);

    internal static void Announce(this Player member, Alliance alliance, string deed) =>
        Post(member, Channel.OfAlliance(alliance.Id), deed, member.Now, isAnnouncement: true);

    private static void Post(Player speaker, Channel channel, Phrase words, DateTimeOffset at, bool isAnnouncement)
    {
        var world = speaker.World;
        // The time may lie in the past, but the line still goes to the end of the log. Callers who
        // backdate must post the oldest first.
        var line = new ChatLog.Line(
            ++world.Get<LineCounter>().Last,
            at,
            speaker.Id,
            speaker.Profile.Name,
            DetailsOf(speaker),
            words,
            isAnnouncement
        );
        var lines = world.Get<ChatLog>(channel.Key).Lines;
        // Whoever comes and goes again and again would drive out all that was said.
        if (isAnnouncement)
            lines.RemoveAll(other => other.IsAnnouncement && other.PlayerId == speaker.Id);
        lines.Add(line);
        // Each call adds one line, so removing one is enough: the 41st drives out the oldest.
        if (lines.Count > ChatLog.MostLines)
            lines.RemoveAt(0);
        // Many may hear it, so it is written only once.
        var news = Wire.ToJson(new { channelId = channel.Id, message = line.Describe(channel) });
        // All kingdoms share one channel id and so one topic. Admits is what keeps a line within
        // its own kingdom, and null withholds it from a follower.
        world.Publish([Channel.TopicOf(channel.Id)], Push, id => channel.Admits(world.Summary(id)) ? news : null);
    }

    private static JsonNode DetailsOf(Player speaker)
    {
        var (profile, alliance) = (speaker.Profile, speaker.PeekAlliance());
        // The VIP level counts only with an expiry set and is 0 otherwise. Without an alliance its
        // three fields are null.
        return Wire.ToJson(
            new
            {
                vipLevel = speaker.Peek<Vip>() is { ExpireAt: not null } vip ? vip.Level : 0,
                profile.AvatarId,
                titleId = speaker.World.TitlesOf(speaker.Id).GetValueOrDefault(profile.KingdomId),
                k = profile.KingdomId,
                profile.CountryCode,
                profile.Side,
                allianceId = alliance?.Id,
                allianceAcronym = alliance?.Acronym,
                allianceStatus = alliance?.Status,
            }
        );
    }
}
