/*
 * Makes lords talk in the chat, either on a schedule through lord deeds or in reaction to events.
 * Unprompted remarks are said at once; reactions and answers go through SayShortly, which stores
 * channel and words in a timer on the lord, and Speak says them when it ends. CatchUp is the
 * exception: it writes a backdated conversation straight into a quiet channel. Channel.Admits
 * decides which lords may be drawn, and SmallTalk picks the words.
 */
using Zund.LocalServer.Alliances;
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;
using Zund.LocalServer.Marches;
using Zund.LocalServer.Monsters;
using Zund.LocalServer.Store;

namespace Zund.LocalServer.Chat;

/// <summary>Lords who chat: among themselves, in answer to a human, and about what has happened to him.</summary>
public sealed class TalkingLords : Area
{
    private const string Reply = "chatReply";
    private const int LinesOfBacklog = 4;
    private const double ChanceOfNod = 0.35;

    private static readonly TimeSpan LongSilence = TimeSpan.FromMinutes(30);

    /// <summary>
    /// Carried as the timer's details, so the words are chosen when the reply is planned, not when
    /// it is spoken.
    /// </summary>
    private sealed record Intent(Channel Channel, Phrase Words);

    /// <summary>The language channel that a human opened last.</summary>
    private sealed record Listening(Channel Channel);

    public override void Register(Registry on)
    {
        on.LordDeed(
            "chat",
            TimeSpan.FromSeconds(80),
            Lords.Countrymen,
            (lord, human) => Chat(lord, Channel.OfKingdom(Look(human)))
        );
        on.LordDeed(
            "chatInAlliance",
            TimeSpan.FromMinutes(2),
            Lords.Allies,
            (lord, human) => Chat(lord, Channel.OfAlliance(Look(human).AllianceId))
        );
        // Accepts any pair of lord and human, since language channels admit everyone;
        // ChatInLanguage checks whether somebody listens.
        on.LordDeed("chatInLanguage", TimeSpan.FromSeconds(80), (_, _) => true, ChatInLanguage);
        on.Timer(Reply, (lord, timer) => Speak(lord, timer.Details.To<Intent>()));
        on.WorldEvent<ChannelOpened>(CatchUp);
        on.Event<ChatMessageSent>(Answer);
        on.Event<AllianceJoined>((player, _) => TellAllies(player, "Welcome"));
        on.Event<BattleFought>(Comment);
        on.Event<BuildingFinished>(Congratulate);
        on.Event<PackBought>(Thank);
        on.Event<MonsterDefeated>((player, _) => Remark(player, "Hunt"));
        on.Event<ResearchFinished>((player, _) => Remark(player, "Study"));
        on.Event<RallyCalled>((player, _) => Remark(player, "Muster"));
        on.Event<FortDefeated>(Praise);
    }

    private static PlayerSummary Look(Player player) => player.World.Summary(player.Id);

    private static void Chat(Player lord, Channel channel)
    {
        var remark = SmallTalk.Remark(lord, channel);
        lord.Say(channel, remark);
        // Only questions have an answer: LordChatAsk3 is followed by LordChatAnswer3, from a
        // different lord.
        if (SmallTalk.AnswerTo(remark) is { } answer)
            SayShortly(Another(lord.World, channel, lord.Id), channel, answer);
    }

    private static void ChatInLanguage(Player lord, Player human)
    {
        // Listening stays after the human has gone, so the followers are counted too.
        if (
            human.Peek<Listening>()?.Channel is { } channel
            && human.World.Followers(Channel.TopicOf(channel.Id)).Count > 0
        )
            Chat(lord, channel);
    }

    /// <summary>Nobody speaks while nobody listens, so the last lines before a human came are made up as he comes.</summary>
    private static void CatchUp(World world, ChannelOpened opened)
    {
        var channel = opened.Channel;
        // Only a language channel has neither id. It is remembered even when no backlog is needed.
        if (channel is { AllianceId: 0, KingdomId: 0 })
            world.GetPlayer(opened.PlayerId).Set(new Listening(channel));
        if (!world.LordsAct || world.LinesOf(channel) is [.., var last] && last.At > world.Now - LongSilence)
            return;
        var (speakerId, answer) = (0, (Phrase?)null);
        // Lines are dated 12, 9, 6 and 3 minutes back. If the last is a question, one more round
        // with left at 0 adds its answer, dated now. An answer is never itself a question, so five
        // lines are the most.
        for (var left = LinesOfBacklog; left > 0 || answer != null; left--)
        {
            // The previous speaker is passed over, so nobody answers himself; with a single lord
            // the talk ends after one line.
            if (Another(world, channel, speakerId) is not { } lord)
                return;
            var words = answer ?? SmallTalk.Remark(lord, channel);
            lord.Say(channel, words, world.Now.AddMinutes(-3 * left));
            (speakerId, answer) = (lord.Id, SmallTalk.AnswerTo(words));
        }
    }

    /// <summary>The lord who is named answers, or else any.</summary>
    private static void Answer(Player human, ChatMessageSent sent)
    {
        var (world, channel) = (human.World, sent.Channel);
        if (!world.LordsAct || human.IsLord)
            return;
        // The name may stand anywhere in the text, in any case.
        var named = world.DrawLord(lord =>
            channel.Admits(lord) && sent.Text.Contains(lord.Name, StringComparison.OrdinalIgnoreCase)
        );
        // Thanks, greetings and questions always get a reply. Other words get a nod if a lord is
        // named, or else in 35 of 100 cases.
        var subject =
            SmallTalk.SubjectOfReply(sent.Text)
            ?? (named != null || world.Random.NextDouble() < ChanceOfNod ? "Nod" : null);
        if (subject != null)
            SayTo(human, named ?? Another(world, channel, human.Id), channel, subject);
    }

    private static void Congratulate(Player player, BuildingFinished built)
    {
        if (built.Type == BuildingType.Castle)
            Remark(player, "Congratulate");
    }

    private static void Praise(Player player, FortDefeated fort)
    {
        if (fort.IsCaller)
            Remark(player, "Storm");
    }

    private static void Thank(Player player, PackBought bought)
    {
        if (bought.Pack.GiftType != null)
            TellAllies(player, "Gift");
    }

    private static void Comment(Player player, BattleFought battle)
    {
        var (world, result) = (player.World, battle.Result);
        // In a battle of several, only the head of the other side speaks.
        var enemyId = (battle.IsAttacker ? result.Defender : result.Attacker).Head.Fighter.PlayerId;
        if (!IsWatched(player) || !world.IsLord(enemyId))
            return;
        // The words are the enemy's, so the player's victory makes him concede. The channel is the
        // player's kingdom: Speak drops the line of an enemy from another one.
        SayTo(player, world.GetPlayer(enemyId), Channel.OfKingdom(Look(player)), battle.HasWon ? "Concede" : "Gloat");
        TellAllies(player, battle.HasWon ? "Cheer" : "Console");
    }

    private static bool IsWatched(Player player) => player.World.LordsAct && player.IsOnline;

    private static void TellAllies(Player player, string subject)
    {
        if (!IsWatched(player) || player.PeekAlliance() is not { } alliance)
            return;
        var channel = Channel.OfAlliance(alliance.Id);
        SayTo(player, Another(player.World, channel, player.Id), channel, subject);
    }

    /// <summary>
    /// His allies speak of what he has done, or the kingdom while he has none: only as long as they find new words for it,
    /// since some deeds are done every few minutes.
    /// </summary>
    private static void Remark(Player player, string subject)
    {
        if (!IsWatched(player))
            return;
        var (world, alliance) = (player.World, player.PeekAlliance());
        var channel = alliance == null ? Channel.OfKingdom(Look(player)) : Channel.OfAlliance(alliance.Id);
        var words = world.About(channel, subject).With("NAME", player.Profile.Name);
        // About prefers words not yet heard, so a heard choice means that the log holds every
        // variant. HasHeard ignores the name filled in, so the same words about another player
        // count too.
        if (!world.HasHeard(channel, words))
            SayShortly(Another(world, channel, player.Id), channel, words);
    }

    /// <summary>
    /// Null when the channel admits no other lord; SayShortly then does nothing.
    /// </summary>
    private static Player? Another(World world, Channel channel, int thanId) =>
        world.DrawLord(lord => lord.Id != thanId && channel.Admits(lord));

    private static void SayTo(Player human, Player? lord, Channel channel, string subject) =>
        SayShortly(lord, channel, human.World.About(channel, subject).With("NAME", human.Profile.Name));

    /// <summary>
    /// Waits 4 to 11 seconds, as the upper bound is exclusive. Restart leaves a lord one pending
    /// reply, so a newer one replaces it.
    /// </summary>
    private static void SayShortly(Player? lord, Channel channel, Phrase words) =>
        lord?.Timers.Restart(Reply, TimeSpan.FromSeconds(lord.World.Random.Next(4, 12)), new Intent(channel, words));

    private static void Speak(Player lord, Intent intent)
    {
        // Checked again because the lord may have left the alliance or kingdom while the timer
        // ran.
        if (intent.Channel.Admits(Look(lord)))
            lord.Say(intent.Channel, intent.Words);
    }
}
