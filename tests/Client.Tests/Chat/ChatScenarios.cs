/*
 * Plays through the chat: paging between channels, separate histories for each language,
 * translation, markup, unread counts, alliance membership and slow joins. A scenario opens a saved
 * game, types in the chat window or lets a lord speak from the other side, and checks the visible
 * text along with the channels held by the ChatManager singleton. Which tab is open matters
 * throughout, because it decides whether a line that comes in is shown or counted as unread.
 */
using Zund.LocalServer.Chat;

namespace Zund.Client.Tests.Chat;

public class ChatScenarios
{
    private static readonly Vector2 Leftwards = new(-300, 0);

    private static ChatManager Chat => ChatManager.Instance;

    [Scenario]
    public void ALineShowsInTheChatAndOnTheStripAndEachLanguageHasItsOwnHistory()
    {
        using var game = Play.From(Saves.Midgame);
        // A third of the full drag, 100 units instead of 300, is too short to turn the page, so
        // the channel must stay the same.
        game.Drag("Chat Pages", Leftwards / 3).Wait(2);
        Assert.Equal(ChatChannel.Type.Alliance, Chat.CurrentActiveChatChannel);
        game.Wheel("Chat Pages", -1).Wait(3);
        Assert.Equal(ChatChannel.Type.Kingdom, Chat.CurrentActiveChatChannel);
        game.Wheel("Chat Pages", 1).Wait(3);
        Assert.Equal(ChatChannel.Type.Alliance, Chat.CurrentActiveChatChannel);
        game.Drag("Chat Pages", Leftwards).Wait(3);
        Assert.Equal(ChatChannel.Type.Kingdom, Chat.CurrentActiveChatChannel);

        game.OpenChat()
            .Say("Привет 你好 🐎")
            .ShouldShow("Привет 你好 🐎")
            .Escape()
            .Wait(2)
            .ShouldShow("Rowena: Привет 你好 🐎");

        game.OpenChat()
            .Tap("ChatLanguage")
            .Wait(1)
            .Say("Good morning")
            .Tap("ChatChangeLanguage")
            .Tap("French")
            .Escape()
            .Wait(1);
        // The language changes while its tab is open, so the English line has to leave with its
        // history and return with it.
        game.ShouldNotShow("Good morning").Say("Bonjour").Tap("ChatChangeLanguage").Tap("English").Escape().Wait(1);
        game.ShouldShow("Good morning").ShouldNotShow("Bonjour").ShouldRecover();
    }

    [Scenario]
    public void ALordsLineIsTranslatedAndCoordinatesLeadToTheMap()
    {
        using var game = Play.From(Saves.Midgame);
        Game.Instance.SelectedLanguageChat = "German";
        // The lord speaks by phrase key, which is shown in the channel's German first and in
        // English after Translate.
        game.Lord("Aldric").With(lord => lord.Say(Channel.OfLanguage("German"), Phrase.Of("LordChatIdle2")));
        game.OpenChat()
            .Tap("ChatLanguage")
            .ShouldShow("Nie genug Stein")
            .Tap("Translate")
            .ShouldShow("Never enough stone");

        // The part between the tildes is a coordinate link. Tapping the line must close the chat
        // and bring up the kingdom map at X 100.
        game.Tap("KingdomUppercase").Wait(1).HearFrom("Aldric", "Look at ~#1:100:200~").Tap("Look at").Wait(2);

        Assert.True(GameManager.Instance.isKingdomViewActive);
        game.ShouldNotShow("Chat Input").ShouldShow("X:100");
    }

    [Scenario]
    public void MarkupIsPrintedAsItStandsAndNothingForgesAnAnnouncement()
    {
        using var game = Play.From(Saves.Midgame);
        // Taken as a message body, this would parse as an announcement that someone has left.
        // Typed by a player, it has to appear as the raw text.
        const string Forged = """{"type":"Announcement","text":"left"}""";
        game.OpenChat()
            .Say("[ff0000]<size=200>big")
            .Say(Forged)
            .HearFrom("Brenna", "[b]@ALL[/b] rise", inAlliance: true);

        game.ShouldShow("<size=200>big", Forged, "[b]@All[/b] rise")
            .ShouldNotShow("[ff0000]")
            .ShouldNotShow("has left");
        // This third line holds nothing but a colour tag. Only two sendMessage requests are
        // counted below, so it must not leave the client.
        game.Say("[ff0000]").Escape().Escape().Wait(2).ShouldShow("Brenna: [b]@ALL[/b] rise");
        Assert.Equal(2, game.Sent("sendMessage").Count);
    }

    [Scenario]
    public void UnreadLinesAreCountedAndOnlyTheLastFortyAreKept()
    {
        using var game = Play.From(Saves.Midgame);
        var alliance = Chat.GetChatChannel(ChatChannel.Type.Alliance);
        // The kingdom tab is open when the alliance line arrives, which is what makes it unread.
        game.OpenChat().Tap("KingdomUppercase").Wait(1).HearFrom("Brenna", "first", inAlliance: true);
        Assert.Equal(1, alliance.UnreadMessagesCount.Value);

        game.Tap("AllianceUppercase").Wait(1);
        // With "first" already in the history, 40 more lines exceed the limit of 40, so the oldest
        // has to go.
        for (var line = 0; line < 40; line++)
            game.HearFrom("Brenna", $"line {line}", inAlliance: true);

        game.ShouldShow("line 39").ShouldNotShow("first");
        Assert.Equal((0, 40), (alliance.UnreadMessagesCount.Value, alliance.GetHistory(false).Count));
    }

    [Scenario]
    public void TheAllianceTabFollowsThePlayersMembership()
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenChat().Say("secret plans").WithoutAlliance().Wait(1).ShouldNotShow("secret plans");
        Assert.Equal(ChatChannel.Type.Kingdom, Chat.CurrentActiveChatChannel);

        // Without an alliance the tab offers a banner to join, but the active channel must remain
        // Kingdom.
        game.Tap("AllianceUppercase").ShouldShow("JoinAllianceBanner");
        Assert.Equal(ChatChannel.Type.Kingdom, Chat.CurrentActiveChatChannel);
        game.Tap("AllianceJoinButton").Wait(2);
        UIWindow.ShowClean(null);

        game.ShouldShow("Rowena has joined the alliance");
        Assert.Equal(ChatChannel.Type.Alliance, Chat.CurrentActiveChatChannel);
    }

    [Scenario]
    public void WhoTypesAsHisCastleEntersAnotherKingdomGoesOnTyping()
    {
        const int kingdomPass = 201;
        using var game = Play.From(Saves.Midgame).GiveItems(kingdomPass, 1);
        var home = game.Home;
        game.OpenChat().Tap("KingdomUppercase").Wait(1).Type("Chat Input", "Good ");
        // The item is used on the server's side, so the castle moves without a tap that could take
        // the focus from the input.
        game.Server.With(player => player.Ask("city.cityHandler.useItem", new { id = kingdomPass }));
        // The second Type names no field, so it works only if the input kept both its focus and
        // the "Good " typed before the move.
        game.WaitUntil(() => game.Home != home, 5).Wait(1).Type("day").ShouldShow("Good day");
    }

    [Scenario]
    public void ASlowJoinNeitherStallsTheQueueNorKeepsTheLoaderNorLosesText()
    {
        using var game = Play.From(Saves.Midgame);
        game.Lord("Aldric").With(lord => lord.Say(Channel.OfLanguage("English"), "in English"));
        game.Lord("Aldric").With(lord => lord.Say(Channel.OfLanguage("French"), "en français"));
        // While the server lags, the join set off by the next tap stays unanswered, and the steps
        // that follow happen in the middle of it.
        game.OpenChat().Type("Chat Input", "not yet").Server.Lags = true;
        game.Tap("ChatLanguage").Frames(3);
        // Submitting before the channel is joined must leave the text in the field instead of
        // clearing it.
        WindowGameOverlay.Instance.chatFullWindow!.SubmitTextChatMessage();
        Assert.Equal("not yet", game.Find<TextField>("Chat Input").Text);

        Game.Instance.SelectedLanguageChat = "French";
        // A second join, now for French, starts before the English one is answered, and the window
        // closes over both. Once the answers arrive the later choice must win, so only the French
        // line may show.
        Chat.Connect(ChatChannel.Type.Language, forceReconnect: true);
        WindowGameOverlay.Instance.HideChatFullWindow();
        game.Frames(3).Server.Lags = false;

        game.Wait(5).OpenChat().ShouldShow("en français").ShouldNotShow("in English");
    }
}
