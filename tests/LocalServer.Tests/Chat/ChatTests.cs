/*
 * Checks chat channels, the lords' talk, private conversations and system messages, with Rowena as
 * the player. Chat arrives as pushes, which Heard collects from all that the client has received
 * so far, while letters are fetched from the inbox anew by Inbox and Newest. Lords answer after a
 * delay, so a test must Wait before it looks for their words. They act by themselves where
 * LordsAct is set; elsewhere Does and Asks make them act.
 */
using System.Text.Json.Nodes;
using Zund.LocalServer.Alliances;
using Zund.LocalServer.Chat;
using Zund.LocalServer.City;
using Zund.LocalServer.Construction;
using Zund.LocalServer.Monsters;

namespace Zund.LocalServer.Tests;

public sealed class ChatTests : IDisposable
{
    private const string Join = "chat.chatHandler.joinChannel";
    private const string Send = "chat.chatHandler.sendMessage";
    private const string Start = "city.messagesHandler.startConversation";
    private const string Reply = "city.messagesHandler.replyToConversation";

    private readonly TestGame _game = new(Seed.Midgame);

    /// <summary>
    /// Taken from Brenna and not from the player, so it still names the alliance after the player
    /// has left it.
    /// </summary>
    private string OwnChannel => $"alliance_{_game.Lord("Brenna").Summary.AllianceId}";
    private List<string> Heard =>
        [.. from push in _game.Client.Received where push.Route == "onChatMessage" select Words(push.Body["message"])];

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Leaving must end both rights: to join the channel again and to go on hearing one joined
    /// earlier.
    /// </summary>
    [Fact]
    public void OnlyMembersReadAndWriteInAnAlliancesChannel()
    {
        // The same body serves Join and Send, which is why it carries a text as well.
        var (own, rivals) = (
            new { channelId = OwnChannel, body = "Hello" },
            $"alliance_{_game.Lord("Aldric").Summary.AllianceId}"
        );
        _game.Refused(Join, new { channelId = rivals });
        _game.Refused(Send, new { channelId = rivals, body = "Boo" });
        _game.Refused(Send, new { channelId = "kingdom", body = new string('a', ChatArea.LongestLine + 1) });
        _game.Refused(Join, new { channelId = "nowhere" });
        _game.Ask(Join, own);

        _game.With(player => player.Leave());
        _game.Lord("Brenna").Asks(Send, own);

        _game.Wait(TimeSpan.FromSeconds(1));
        // Brenna's line was sent after the player had left, and his own attempts were refused, so
        // nothing at all may have arrived.
        Assert.Empty(Heard);
        _game.Refused(Join, own);
    }

    [Fact]
    public void TheHistoryIsBoundedAndOldestFirst()
    {
        for (var line = 0; line < 45; line++)
            _game.With(player => player.Say(Channel.OfKingdom(player.World.Summary(player.Id)), $"{line}"));

        var history = _game.Ask(Join, new { channelId = "kingdom" })["channelHistory"]!.AsArray();

        Assert.Equal(Enumerable.Range(5, 40).Select(line => $"{line}"), history.Select(Words));
    }

    [Fact]
    public void LordsHaveTalkedBeforeAHumanComesAndAnswerHimInWholeSentences()
    {
        _game.Server.LordsAct = true;
        // Joining is the client's first chat request here, so these lines must come from the
        // lords.
        Assert.NotEmpty(_game.Ask(Join, new { channelId = "kingdom" })["channelHistory"]!.AsArray());
        _game.Ask(Join, new { channelId = OwnChannel });
        _game.Ask(Send, new { channelId = "kingdom", body = "Hello, Aldric!" });
        _game.Wait(TimeSpan.FromSeconds(12));
        // The player's own line names Aldric and not Rowena, so a match is a lord's answer that
        // addresses him.
        Assert.Contains(Heard, line => line.Contains("Rowena"));

        // Phrases vary, so many are drawn to find one with an unfilled placeholder or a text key
        // in place of its sentence.
        for (var turn = 0; turn < 25; turn++)
            _game.Lord("Brenna").Does("chat").Does("chatInAlliance");
        _game.Wait(TimeSpan.FromSeconds(12));

        Assert.DoesNotContain(Heard, line => line.Contains('{') || line.Contains("LordChat"));
    }

    /// <summary>
    /// Five equal deeds bring as many remarks as there are phrases for a hunt, with none repeated.
    /// After that a deed of another kind still gets its remark.
    /// </summary>
    [Fact]
    public void LordsRemarkOnWhatAHumanHasDoneUntilTheyRunOutOfWords()
    {
        _game.Server.LordsAct = true;
        _game.Ask(Join, new { channelId = OwnChannel });
        for (var monster = 0; monster < 5; monster++)
        {
            _game.With(player => player.Raise(new MonsterDefeated(1)));
            _game.Wait(TimeSpan.FromSeconds(12));
        }
        var remarks = Heard.Where(line => line.Contains("Rowena")).ToList();
        Assert.Equal(Phrasebook.Variants("LordChatHunt").Count(), remarks.Count);
        Assert.Distinct(remarks);

        // Without an alliance the player hears the next remark in the kingdom's channel, so he has
        // to join that first.
        _game.With(player => player.Leave());
        _game.Ask(Join, new { channelId = "kingdom" });
        _game.With(player => player.Raise(new BuildingFinished(BuildingType.Castle, 13)));
        _game.Wait(TimeSpan.FromSeconds(12));
        Assert.Equal(remarks.Count + 1, Heard.Count(line => line.Contains("Rowena")));
    }

    /// <summary>
    /// Words must be recognised as words: "This" contains "hi" and the sixth sentence contains 早,
    /// yet neither is a greeting. The last line, a question about monsters, gives Unsure and not
    /// null, so it still has a subject for a reply.
    /// </summary>
    [Theory]
    [InlineData("Thank you!", "Thanks")]
    [InlineData("This is the way", null)]
    [InlineData("Всем привет", "Greeting")]
    [InlineData("みなさんこんにちは！", "Greeting")]
    [InlineData("非常感谢你的帮助", "Thanks")]
    [InlineData("我早就到了", null)]
    [InlineData("怪物在哪里？", "Unsure")]
    public void LordsMakeOutWhatIsSaidInAnyScript(string words, string? subject) =>
        Assert.Equal(subject, Chat.SmallTalk.SubjectOfReply(words));

    /// <summary>
    /// Brenna is in the player's alliance but no party to the letters, so her reply is refused. Two
    /// letters from Rowena bring one answer from Aldric, and the list runs from newest to oldest.
    /// </summary>
    [Fact]
    public void AConversationIsItsPartiesAloneAndALordAnswersOnce()
    {
        AskAldricForPeace();
        var id = (int)Newest()["id"]!;
        Assert.Throws<Refusal>(() => _game.Lord("Brenna").Asks(Reply, new { conversation_id = id, body = "Me too" }));
        _game.Ask(Reply, new { conversation_id = id, body = "Well?" });

        _game.Wait(TimeSpan.FromMinutes(10));

        Assert.Equal(
            ["Aldric", "Rowena", "Rowena"],
            Newest()["messages"]!.AsArray().Select(letter => (string)letter!["sender"]!["name"]!)
        );
    }

    /// <summary>
    /// The player's two replies bring one answer, which stands first because the newest letter
    /// leads. It must address Rowena by name.
    /// </summary>
    [Fact]
    public void ALordWhoWroteFirstAnswersTheFirstReply()
    {
        _game.Lord("Aldric").Does("write");
        var reply = new { conversation_id = (int)Newest()["id"]!, body = "Good day." };
        _game.Ask(Reply, reply);
        _game.Ask(Reply, reply);

        _game.Wait(TimeSpan.FromMinutes(10));

        var letters = Newest()["messages"]!.AsArray();
        Assert.Equal(
            ["Aldric", "Rowena", "Rowena", "Aldric"],
            letters.Select(letter => (string)letter!["sender"]!["name"]!)
        );
        Assert.Contains("Rowena", (string)letters[0]!["body"]!);
    }

    /// <summary>
    /// The inbox is filled with unread letters, so the player's own letter pushes one out. The
    /// number pushed to the client must already leave that one out, or it would show an unread
    /// letter that cannot be found.
    /// </summary>
    [Fact]
    public void AnUnreadConversationCountsNoLongerOnceOnesOwnLetterHasPushedItOut()
    {
        foreach (var number in Enumerable.Range(1, Post.MostConversations))
            _game.With(player => player.World.SendMail(World.HeraldId, player.Id, $"{number}", "Hear, hear!"));
        AskAldricForPeace();

        Assert.Equal(
            _game.With(player => player.PeekAll<Conversation>().Count(conversation => conversation.IsUnread)),
            (int)_game.LastPush("onRefreshUnreadMessages")["unreadConversations"]!
        );
    }

    [Fact]
    public void ABlockedPlayerCanNeitherWriteNorInvite()
    {
        // Membership would itself stand in the way of an invitation, so the player leaves first
        // and the block is left as the reason.
        _game.With(player => player.Leave());
        var brenna = _game.Lord("Brenna");
        _game.Refused("city.messagesHandler.blockUser", new { userId = World.HeraldId });
        _game.Ask("city.messagesHandler.blockUser", new { userId = brenna.Id });

        Assert.Throws<Refusal>(() =>
            brenna.Asks(
                Start,
                new
                {
                    recipientId = 1,
                    subject = "a",
                    body = "b",
                }
            )
        );
        Assert.Throws<Refusal>(() => brenna.Does("invite"));
        // Recipient 0 stands for the whole alliance, to which the player no longer belongs.
        _game.Refused(
            Start,
            new
            {
                recipientId = 0,
                subject = "a",
                body = "b",
            }
        );
    }

    [Fact]
    public void WhoeverLeavesAnAlliancesConversationHearsNoMoreOfIt()
    {
        _game.Ask(
            Start,
            new
            {
                recipientId = 0,
                subject = "Feast",
                body = "Tonight",
            }
        );
        _game.Ask("city.messagesHandler.leaveConversation", new { conversationId = (int)Newest()["id"]! });

        _game.Wait(TimeSpan.FromMinutes(1));

        // Newest takes the last entry, so the inbox must hold another conversation once this one
        // has been left.
        Assert.NotEqual("Feast", (string)Newest()["subject"]!);
    }

    /// <summary>
    /// All messages are read, but after eight days only the one with the unclaimed reward is left
    /// among those read. Single fails if it has gone or if another has stayed.
    /// </summary>
    [Fact]
    public void ARewardIsClaimedOnceAndOutlastsWhatIsReadOrOver()
    {
        var welcome = new { messageId = (int)SystemMessages().Single(message => message["items"] != null)["id"]! };
        SystemMessages()
            .ForEach(message =>
                _game.Ask("city.messagesHandler.readSystemMessage", new { messageId = (int)message["id"]! })
            );
        // The player is offline for the eight days, so what he finds on return does not depend on
        // an open connection.
        _game.Client.Link.disconnect();
        _game.Wait(TimeSpan.FromDays(8));
        _game.LogInAgain();

        Assert.Equal(
            "Welcome to your realm",
            (string)SystemMessages().Single(message => (bool)message["read"]!)["subject"]!
        );
        _game.Ask("city.messagesHandler.claimItemsFromSystemMessage", welcome);
        Assert.Equal("ServerMailClaimed", _game.Refused("city.messagesHandler.claimItemsFromSystemMessage", welcome));
    }

    /// <summary>
    /// The body is itself JSON in a string, so it is parsed a second time to reach the text.
    /// </summary>
    private static string Words(JsonNode? message) => (string)JsonNode.Parse((string)message!["body"]!)!["text"]!;

    private void AskAldricForPeace()
    {
        var letter = new
        {
            recipientId = _game.Lord("Aldric").Id,
            subject = "Peace",
            body = "Please",
        };
        _game.Ask(Start, letter);
    }

    /// <summary>
    /// Asks the server on every call, so a list taken earlier does not show later letters. The
    /// values keep the order in which the server wrote them, on which Newest relies.
    /// </summary>
    private List<JsonNode> Inbox(string part) =>
        [.. _game.Ask("city.cityHandler.getInbox")[part]!.AsObject().Select(member => member.Value!)];

    private List<JsonNode> SystemMessages() => Inbox("systemMessages");

    private JsonNode Newest() => Inbox("conversations")[^1];
}
