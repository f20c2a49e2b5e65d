/*
 * Repeats chat and mail actions over a slow link, where a player can act again before the answer
 * to the first action is in. Scenarios call OnSlowLink, tap twice or move on early, and then wait
 * for the answers. The outcome is read from the screen, from the client's state and from
 * game.Sent, which lists the requests that went out, so a repeated tap must not become a second
 * request.
 */
using Zund.LocalServer.Chat;

namespace Zund.Client.Tests.Chat;

public sealed class ChatSlowLinkScenarios
{
    [Scenario]
    public void ALineIsSentOnceAndIsStillThereAfterALogIn()
    {
        using var game = Play.From(Saves.Midgame).HearFrom("Aldric", Phrase.Of("LordChatIdle2")).OnSlowLink();
        game.OpenChat().Tap("KingdomUppercase").TapTwice("Translate").Wait(3);
        // Two taps and the Enter key make three attempts to send the one line.
        game.ShouldNotShow("Translate").Type("Chat Input", "Good day").TapTwice("Send").Press(Key.Enter);

        // Starts the client over while the line may still be under way. Afterwards the history
        // must hold it exactly once, neither lost nor doubled.
        GameManager.Instance.InitGame();

        game.ShouldRecover().Wait(3).OpenChat().Tap("KingdomUppercase").Wait(3);
        Assert.Single(
            ChatManager.Instance.GetChatChannel(ChatChannel.Type.Kingdom).GetHistory(false),
            line => line.Body == "Good day"
        );
        Assert.Single(game.Sent("sendMessage"));
    }

    [Scenario]
    public void AnOwnLineIsNotUnreadWhereTheTabWasLeftBeforeItCame()
    {
        using var game = Play.From(Saves.Midgame).OnSlowLink().OpenChat().Wait(3);
        // The player leaves the tab before the line comes back from the server, so it arrives in a
        // channel that is not open. Being the player's own, it still must not count as unread.
        game.Type("Chat Input", "Good day").Tap("Send").Tap("KingdomUppercase").Wait(5);

        var alliance = ChatManager.Instance.GetChatChannel(ChatChannel.Type.Alliance);
        Assert.Contains(alliance.GetHistory(false), line => line.Body == "Good day");
        Assert.Equal(0, alliance.UnreadMessagesCount.Value);
    }

    [Scenario]
    public void ABlockFromAnAlliancesMailMasksItAndClosesOnlyTheMenu()
    {
        using var game = Play.From(Saves.Midgame).MailFrom("Brenna", "Orders", "Rude words", toAlliance: true);
        // The second tap on Ok lands while the block is under way. It may neither send another
        // request nor close the letter underneath, which is why Reply has to stay visible.
        game.OnSlowLink().OpenMail().Tap("Orders").Wait(6).Tap("Rude words").Tap("UserMenuBlock").TapTwice("Ok");

        game.Wait(6).ShouldShow("Reply", "BlockedUserMessage").ShouldNotShow("Rude words");

        game.Tap("BlockedUserMessage").Tap("UserMenuUnblock").Tap("Ok").Wait(3).Escape().ShouldShow("Rude words");
        Assert.Single(game.Sent(".blockUser"));
        game.ShouldRecover().ShouldAgreeWithServer();
    }

    [Scenario]
    public void AMailIsSentRepliedToAndDeletedOnce()
    {
        using var game = Play.From(Saves.Midgame).OnSlowLink();
        game.OpenAlliance().Tap("Members").Tap("Manage", beside: "Corwin").Tap("ManageMemberMessage");
        game.Type("Subject", "Sheep").Type("Letter", "Are they yours?").TapTwice("MailSend").Wait(60).ShouldRecover();

        game.OpenMail().Tap("Sheep").Wait(3).Type("Reply", "Then keep them").TapTwice("Send").Escape().Wait(3);
        game.Tap("Sheep").ShouldShow("Then keep them");
        // The reply was sent, so opening the letter again must not bring its text back as a draft.
        Assert.Equal("", game.Find<TextField>("Reply").Text);

        game.Escape().Tap("Tick").TapTwice("Delete (1)").Wait(5).ShouldNotShow("Sheep").ShouldAgreeWithServer();
        Assert.All(
            ["startConversation", "replyToConversation", "deleteMessages"],
            route => Assert.Single(game.Sent(route))
        );
    }

    [Scenario]
    public void AnInvitationAndARewardAreTakenOnceAndLeaveTheInboxOpen()
    {
        using var game = Play.From(Saves.Midgame).WithoutAlliance();
        game.Lord("Brenna").Does("invite");
        // Counted before the claim, so that a reward granted twice would show as 10 more instead
        // of 5.
        var food = Game.Instance.Items.GetItemsNoOwned(11);

        game.Wait(1).OnSlowLink().OpenMail().Tap("Invitation from").Wait(3).TapTwice("InvitationAccept");
        game.Wait(5)
            .ShouldNotShow("Invitation from")
            .Tap("Welcome to your realm")
            .Wait(3)
            .TapTwice("MailClaim")
            .Escape();

        game.Wait(5).ShouldShow("Welcome to your realm").ShouldAgreeWithServer();
        Assert.Equal((true, food + 5), (Game.Instance.User.IsInAlliance, Game.Instance.Items.GetItemsNoOwned(11)));
        Assert.All(["playerManagement", "claimItemsFromSystemMessage"], route => Assert.Single(game.Sent(route)));
    }
}
