/*
 * Plays through the mail: writing, replying, drafts, ticks and deletion, invitations, rewards,
 * blocking and refused requests. Letters come from lords, from the server or from a second client
 * that joins as a guest, and the player handles them in the inbox while more may arrive. Results
 * are read from the screen and from Game.Instance, and ShouldAgreeWithServer then holds the client
 * against the server. With a guest, Do and Read run their callback as that client, so
 * Game.Instance inside them is the guest's.
 */
using Zund.LocalServer.Items;

namespace Zund.Client.Tests.Chat;

public class MailScenarios
{
    [Scenario]
    public void AMailIsAnsweredRepliedToAndDeleted()
    {
        using var game = Play.From(Saves.NewPlayer);
        game.OpenMap().OpenTile(game.CastleOf("Aldric")).Tap("TileMessage").Type("Subject", "Peace").Tap("MailSend");
        // A letter without a body is refused. Only the body is typed after the notice is closed,
        // so the subject must have survived the refusal.
        game.ShouldShow("PleaseFillBodyAndSubjectTitle").Escape().Type("Letter", "Shall we?").Tap("MailSend");
        game.ShouldShow("Your message has been sent to <RVN>Aldric").ShouldNotShow("MailTitle").Wait(60);
        Assert.Equal(1, Game.Instance.UnreadConversations);

        // The title counts one more than UnreadConversations does, and opening Peace takes one
        // off, from 2 to 1.
        game.OpenMail().ShouldShow("Mail (2)").Tap("Peace").Wait(1).ShouldShow("Shall we?", "Mail (1)");
        for (var reply = 0; reply < 11; reply++)
            game.Type("Reply", $"reply {reply}").Press(Key.Enter).Wait(0.5);
        // The replies are numbered 0 to 10 in the order of sending, and the later of the last two
        // must have the smaller Y.
        Assert.True(game.Find("reply 10").Widget.ScreenRect.Y < game.Find("reply 9").Widget.ScreenRect.Y);

        game.Tap("Back").Wait(60).ShouldShow("reply 10").MailFrom("Brenna", "News", "See ~#1:9:8~.");
        // The list prints the coordinate link without its tildes.
        game.ShouldShow("Mail (2)", "See #1:9:8.");
        // SelectAll raises the count to 2, for Peace and News. The mail still counted in the title
        // after the deletion is not one of them.
        game.Tap("Tick").ShouldShow("Delete (1)").Tap("SelectAll").Tap("Delete (2)").Wait(1);
        game.ShouldNotShow("Peace")
            .ShouldNotShow("News")
            .ShouldNotShow("SelectAll")
            .ShouldShow("Mail (1)")
            .ShouldAgreeWithServer();
        game.Tap("ReportsTab")
            .Tap("MailMenu")
            .Wait(1)
            .Escape()
            .Wait(1)
            .ShouldNotShow("MailTitle")
            .OpenMail()
            .ShouldRecover();
    }

    [Scenario]
    public void WhatComesWhileAMessageIsReadIsInTheListBelow()
    {
        using var game = Play.From(Saves.NewPlayer).OpenMail().Tap("Welcome to your realm").Wait(1);
        // News arrives while the list is covered by the open message, so the list has to be up to
        // date when Escape uncovers it.
        game.MailFrom("Brenna", "News", "None.").Escape().Wait(1).ShouldShow("News");
    }

    [Scenario]
    public void ALetterThatAnOlderListShowsAsUnreadCountsOnce()
    {
        // After 1.2 seconds the fetch set off by News is still under way, so its answer can list
        // the welcome letter as unread although it has been opened by then.
        using var game = Play.From(Saves.Midgame).OpenMail().OnSlowLink().MailFrom("Brenna", "News", "None.").Wait(1.2);
        // The letter is opened twice because a second reading must not lower the unread count
        // again, which the comparison with the server would reveal.
        for (var reading = 0; reading < 2; reading++)
            game.Tap("Welcome to your realm").Wait(6).Escape().Wait(3);
        game.ShouldAgreeWithServer();
    }

    [Scenario]
    public void AListTakesClicksWhileNewsIsFetched()
    {
        using var game = Play.From(Saves.Midgame).MailFrom("Aldric", "Tribute", "Pay.").OpenMail();
        // The position is kept rather than the row, because the tap has to hit the same spot while
        // the list is being fetched.
        var row = game.Find("Tribute").Widget.ScreenRect.Center;
        // News is not listed yet, which shows that the fetch is still running when the tap comes.
        game.OnSlowLink().MailFrom("Brenna", "News", "None.").Wait(1.2).ShouldNotShow("News").TapAt(row);
        game.Wait(1).ShouldShow("Members: ");
    }

    [Scenario]
    public void AnAnswerAppearsInTheOpenLetter()
    {
        using var game = Play.From(Saves.Midgame).MailFrom("Brenna", "News", "None.");
        var guest = game.Join(Saves.Midgame);
        game.OpenAlliance()
            .Tap("AllianceMenuMailAll")
            .Tap("Close")
            .Tap("AllianceMenuMailAll")
            .Type("Subject", "Feast")
            .Type("Letter", "Tonight?")
            .Tap("MailSend");
        game.ShouldShow("AllianceMenuMailAll").ShouldRecover().OpenMail().Tap("Feast").Wait(1).Type("Reply", "Bring");
        // The guest answers while the host has a half-written reply in the same letter. The answer
        // must appear there without wiping "Bring" from the field.
        guest.Do(other => other.Wait(1).OpenMail().Tap("Feast").Wait(1).Type("Reply", "Gladly").Tap("Send").Wait(1));

        game.Wait(2).ShouldShow("Tonight?", "Gladly");
        Assert.Equal("Bring", game.Find<TextField>("Reply").Text);
        game.Tap("Send").Wait(1).ShouldShow("Bring");
        guest.Do(other => other.Wait(1).ShouldShow("Bring"));
        game.Wait(1).ShouldAgreeWithServer();

        // Two quick answers are one conversation to read.
        var guestId = guest.Read(_ => Game.Instance.User.Id);
        Answer("Bread").Wait(0.3);
        Answer("Beer").Wait(2).ShouldShow("Bread", "Beer").ShouldAgreeWithServer();

        // Both write at once.
        game.Type("Reply", "Meat").OnSlowLink();
        guest.Do(other => other.Type("Reply", "Wine").Tap("Send").Wait(0.3));
        game.Tap("Send").Wait(5).ShouldShow("Meat", "Wine");

        // Replies as the guest directly on the server, so two answers can follow each other faster
        // than taps would allow. The letter is found by its subject among the guest's own
        // conversations, so exactly one may be called Feast.
        Play Answer(string body)
        {
            game.Server.With(host =>
            {
                var writer = host.World.GetPlayer(guestId);
                var feast = writer
                    .PeekAll<LocalServer.Chat.Conversation>()
                    .Single(mail => mail.Subject.Text == "Feast");
                // The parameter's name becomes a field of the request here, so renaming body would
                // change what is sent.
                writer.Ask("city.messagesHandler.replyToConversation", new { conversation_id = feast.Id, body });
            });
            return game;
        }
    }

    [Scenario]
    public void HalfALetterAndTicksAreKept()
    {
        using var game = Play.From(Saves.Midgame)
            .MailFrom("Brenna", "News", "None.")
            .MailFrom("Aldric", "Sheep", "Mine.");
        game.OpenMap()
            .OpenTile(game.CastleOf("Aldric"))
            .Tap("TileMessage")
            .Type("Subject", "Sheep?")
            .Type("Letter", "No");
        // Cancel closes the form but keeps the draft, so both fields must be filled when it opens
        // again.
        game.Tap("Cancel").Wait(1).Tap("TileMessage").Wait(1).ShouldShow("Sheep?", "No").Escape().ShouldRecover();

        // Reply drafts belong to their letter: Sheep opens with an empty field, and "None?" is
        // back once News is opened again.
        game.OpenMail().Tap("News").Wait(1).Type("Reply", "None?").Tap("Back").Tap("Sheep").Wait(1);
        Assert.Equal("", game.Find<TextField>("Reply").Text);
        game.Tap("Back").Tap("News").Wait(1);
        Assert.Equal("None?", game.Find<TextField>("Reply").Text);

        game.Tap("Back").Wait(1).Tap("Tick", beside: "News").ShouldShow("Delete (1)");
        // Corwin's departure and a new letter both reach the client while News is ticked, and
        // neither may clear the tick.
        game.Lord("Corwin").With(LocalServer.Alliances.Memberships.Leave);
        game.MailFrom("Brenna", "More", "Still none.").Wait(1).ShouldShow("More", "Delete (1)");
        // The list has gained a row since the tick was set, so this also checks that the tick
        // followed the letter and not its place.
        game.Tap("Delete (1)").Wait(1).ShouldNotShow("News").ShouldShow("Sheep").ShouldAgreeWithServer();
    }

    [Scenario]
    public void ALetterThatIsSentAfterARefusalLeavesNoDraft()
    {
        using var game = Play.From(Saves.Midgame);
        Write().Type("Subject", "Sheep?").Type("Letter", "No");
        // From here on the server answers each request with a failure, until Intercept is set back
        // to null. The form must stay open with its text, so the same letter can be sent again.
        game.Server.Intercept = (_, _) => new LocalServer.Reply(LocalServer.Reply.Failure);
        game.Tap("MailSend").ShouldShow("MessageNotSentNotificationTitle").ShouldShow("Sheep?");
        game.Server.Intercept = null;
        game.Tap("MailSend").ShouldNotShow("MailTitle");
        // The letter went out at the second attempt, so a new form to the same castle must start
        // empty.
        Write().ShouldNotShow("Sheep?");

        Play Write() => game.OpenMap().OpenTile(game.CastleOf("Aldric")).Tap("TileMessage").Wait(1);
    }

    /// <summary>
    /// Both buttons are tried from two starting points. From the trade list, the user menu must be
    /// gone and the list visible again; from the map, the tile's own menu must still be open.
    /// </summary>
    [Scenarios]
    [InlineData("Cancel")]
    [InlineData("Close")]
    public void LeavingTheFormLeadsBackToWhereItWasOpened(string way)
    {
        using var game = Play.From(Saves.Midgame);
        game.OpenAlliance().Tap("AllianceMenuTrade").Tap("Corwin").Tap("UserMenuMail").Wait(1).Tap(way).Wait(1);
        game.ShouldNotShow("MailTitle").ShouldNotShow("UserMenuMail").ShouldShow("Corwin").ShouldRecover();
        game.OpenMap().OpenTile(game.CastleOf("Aldric")).Tap("TileMessage").Wait(1).Tap(way).Wait(1);
        game.ShouldNotShow("MailTitle").ShouldShow("TileMessage");
    }

    [Scenario]
    public void AFormThatWasOpenedFromALetterLeadsBackToIt()
    {
        using var game = Play.From(Saves.Midgame);
        var guest = game.Join(Saves.Midgame);
        game.MailFrom("Brenna", "Orders", "Gather.", toAlliance: true).OpenMail().Tap("Orders").Wait(1);
        // Cancel leads back to the letter, and the draft it keeps is picked up by the next Write.
        Write().Type("Subject", "When?").Tap("Cancel").Wait(1).ShouldShow("Reply");

        Write().ShouldShow("When?").Type("Letter", "Tonight?");
        // The guest replies while the form covers the letter, so the host must find the answer
        // there on returning from the form.
        guest.Do(other => other.OpenMail().Tap("Orders").Wait(1).Type("Reply", "Coming").Tap("Send").Wait(1));
        game.Tap("MailSend")
            .Wait(1)
            .ShouldShow("Reply", "Coming")
            .Tap("Back")
            .Wait(1)
            .ShouldShow("When?")
            .ShouldRecover();

        Play Write() => game.Tap("Gather.").Tap("UserMenuMail").Wait(1);
    }

    [Scenario]
    public void AFingerThatLiftsJustAfterEscapeOpensNothing()
    {
        // Press puts the finger down on the row without lifting it, so the tap is only half done
        // when Escape comes.
        using var game = Play.From(Saves.Midgame).MailFrom("Brenna", "News", "None.").OpenMail().Press("News");

        Input.PressKey(Key.Escape);
        // The frame lets the client act on Escape before the finger lifts. Without it, the lift
        // could be handled while the list is still open.
        game.Frames().Release();

        Assert.Null(UIWindow.current?.Get<UIConversation>());
    }

    [Scenario]
    public void AnInvitationIsAcceptedAndARewardClaimed()
    {
        using var game = Play.From(Saves.Midgame);
        game.WithoutAlliance().Lord("Brenna").Does("invite");
        // An invitation is a notice, so it offers no field for a reply.
        game.Wait(1).OpenMail().Tap("Invitation from <OAK>").ShouldNotShow("Reply").Tap("InvitationAccept").Wait(1);
        game.ShouldShow("JoinAllianceSuccess");
        Assert.True(Game.Instance.User.IsInAlliance);

        // Counted before the claim as the base for two checks: the client's own count below, and
        // the server's inventory at the end of the scenario.
        var food = Game.Instance.Items.GetItemsNoOwned(11);
        game.ShouldNotShow("Invitation from")
            .Tap("Welcome to your realm")
            .Tap("MailClaim")
            .ShouldSound("Reward")
            .Wait(1);
        Assert.Equal(food + 5, Game.Instance.Items.GetItemsNoOwned(11));
        // A second look must show the reward as claimed. The total compared at the end is still 5
        // more, so opening the letter again may not grant anything.
        game.Tap("Welcome to your realm").ShouldShow("MailClaimed").Escape();
        game.Tap("A word for the treasurer")
            .ShouldShow("LONGLIVEZUND")
            .Escape()
            .Tap("On offer")
            .Tap("MailOpenOffer")
            .Wait(1);
        Assert.True(UIWindow.current!.Get<UIStorePanel>()!.ProductStore.IsActiveAndEnabled);
        game.ShouldAgreeWithServer().ShouldRecover();
        Assert.Equal((int)food + 5, game.OnServer(player => player.Get<Inventory>().Count(11)));
    }

    /// <summary>
    /// Each case ends the invitation in a different way while its letter is open: the lord cancels
    /// it, a day passes, or the player joins an alliance.
    /// </summary>
    [Scenarios]
    [InlineData("withdrawn")]
    [InlineData("expired")]
    [InlineData("overtaken")]
    public void AnInvitationThatIsBeingReadCanBeAnsweredOnlyWhileItStands(string end)
    {
        using var game = Play.From(Saves.Midgame).WithoutAlliance();
        game.Lord("Brenna").Does("invite");
        game.Wait(1).OpenMail().Tap("Invitation from").Wait(2).ShouldShow("InvitationAccept");

        // The last case looks up its event by name, and First throws if no happening bears that
        // name.
        if (end == "withdrawn")
            game.Lord("Brenna")
                .With(lord =>
                    lord.Ask(
                        "city.allianceHandler.allianceManagement",
                        new { action = "cancel", userId = game.PlayerId }
                    )
                );
        else if (end == "expired")
            game.Jump(TimeSpan.FromDays(1));
        else
            Happenings.All.First(happening => happening.Name == "an alliance is joined").Happen(game);

        game.Wait(2).ShouldNotShow("InvitationAccept").ShouldNotShow("InvitationReject");
        // The error notice and the vanished letter are expected only for a withdrawn or expired
        // invitation. A player who has joined an alliance meanwhile just loses the two buttons.
        if (end != "overtaken")
            game.ShouldShow("AllianceInvitationGenericErrorTitle").Escape().ShouldNotShow("Invitation from");
    }

    [Scenario]
    public void ALetterStopsPraisingAnOfferThatHasEnded()
    {
        using var game = Play.From(Saves.Midgame).OpenMail().Tap("On offer").ShouldShow("MailOpenOffer");
        // An empty list of packs ends the offer while its letter is open, so the button has to
        // give way without the letter being opened again.
        game.Server.Push("onRefreshStorePacks", Array.Empty<object>());
        game.Wait(1).ShouldShow("MailOfferEnded").ShouldNotShow("MailOpenOffer");
    }

    [Scenario]
    public void ABlockedPlayersLinesAreMaskedUntilHeIsUnblocked()
    {
        using var game = Play.From(Saves.Midgame);
        // Brenna is heard in the chat and in the mail, so one block has to mask both.
        game.HearFrom("Brenna", "rude words", inAlliance: true).MailFrom("Brenna", "Insults", "More of them.");
        game.OpenMail()
            .Tap("Insults")
            .Tap("icon_settings")
            .Tap("BlockUser")
            .ShouldShow("Block <OAK>Brenna?")
            .Tap("Ok")
            .Wait(1);
        game.Tap("Insults").ShouldShow("BlockedUserFeedbackInMail").Tap("Close").Wait(4);
        game.OpenChat()
            .ShouldShow("Message from a blocked player")
            .ShouldNotShow("rude words")
            .ShouldNotShow("Translate")
            .Escape();

        // The block must outlast a restart, and undoing it afterwards must bring the old words
        // back, so lines may be masked but not thrown away.
        game.Relaunch(again =>
        {
            again
                .LogIn()
                .Wait(2)
                .ShouldNotShow("rude words")
                .OpenMore("MoreMenuBlockedUsers")
                .ShouldShow("<OAK>Brenna");
            again.Tap("UnblockUser").Tap("Ok").ShouldShow("NoBlockedUsers").ShouldRecover();
            again.Wait(2).ShouldShow("Brenna: rude words").ShouldAgreeWithServer();
        });
    }

    [Scenario]
    public void AnInvitationIsDeclinedAndAMailCopiedAndItsWriterUnblocked()
    {
        using var game = Play.From(Saves.Midgame).WithoutAlliance().MailFrom("Aldric", "Sheep", "Fetch [b]them.");
        game.Lord("Brenna").Does("invite");
        game.Wait(1).OpenMail().Tap("Invitation from").Wait(1).Tap("InvitationReject").Wait(2);
        game.ShouldNotShow("Invitation from").Tap("Sheep").Wait(1).Tap("Copy").Wait(4);
        // An AllianceId of 0 means the player belongs to no alliance on the server either. The
        // copied text keeps its markup exactly as it was written.
        Assert.Equal(
            (0, "Fetch [b]them."),
            (game.OnServer(player => player.World.Summary(player.Id).AllianceId), Clipboard.Text)
        );

        game.Tap("icon_settings").Tap("BlockUser").Tap("Ok").Wait(4);
        // The blocked writer's letter stays in the list and can still be opened, since the way to
        // unblock him leads through it.
        game.Tap("Sheep").Wait(1).Tap("icon_settings").Tap("UnblockUser").Tap("Ok").Wait(4);
        game.ShouldNotShow("BlockedUserFeedbackInMail").ShouldShow("Reply").ShouldAgreeWithServer();
    }

    [Scenario]
    public void ARefusalKeepsTheTextAndLiftsTheLoader()
    {
        using var game = Play.From(Saves.Midgame);
        game.MailFrom("Brenna", "Orders", "Gather.", toAlliance: true).OpenMail().Tap("Orders").Wait(1);
        // Returning null lets a request pass, so only replies and fetches of the inbox are
        // refused, while leaving the conversation still goes through.
        game.Server.Intercept = (route, _) =>
            route.Contains("reply") || route.Contains("getInbox") ? new(500, new { msg = "ServerTooOften" }) : null;

        game.Type("Reply", "At once").Tap("Send").ShouldShow("MessageNotSentNotificationTitle", "ServerTooOften");

        Assert.Equal("At once", game.Find<TextField>("Reply").Text);
        // The refusals are still in force, so the client has to match the server after leaving
        // without fetching the inbox again.
        game.Tap("icon_settings").Tap("LeaveConversation").Tap("Ok").Wait(1).Tap("Close").ShouldAgreeWithServer();
    }

    [Scenario]
    public void TwoPlayersChatAndWriteToEachOther()
    {
        using var game = Play.From(Saves.Midgame);
        var guest = game.Join(Saves.Midgame);
        game.OpenChat().Say("Who goes there?");
        // Both players start from the same save and share an alliance, which is why the guest sees
        // the host's line and later gets the letter to all members.
        guest.Do(other => other.OpenChat().ShouldShow("Who goes there?").Say("A friend").Tap("Close"));
        game.ShouldShow("A friend")
            .Tap("Close")
            .OpenAlliance()
            .Tap("AllianceMenuMailAll")
            .Type("Subject", "Feast")
            .Type("Letter", "Tonight.")
            .Tap("MailSend")
            .ShouldRecover();

        guest.Do(other =>
            other
                .Wait(1)
                .OpenMail()
                .Tap("Feast")
                .Wait(1)
                .Type("Reply", "I bring the ale")
                .Tap("Send")
                .Wait(1)
                .ShouldAgreeWithServer()
        );

        // The guest's reply was sent while the host had the inbox closed, so it has to be there
        // when the letter is first opened.
        game.Wait(1).OpenMail().Tap("Feast").ShouldShow("I bring the ale").Wait(1).ShouldAgreeWithServer();
    }
}
