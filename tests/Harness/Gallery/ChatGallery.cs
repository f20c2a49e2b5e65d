/*
 * Shows chat, mail and letters by playing both sides of the conversation. Lines and letters from
 * others are made through the server's lords, or pushed to the client as messages, and the
 * player's own part is typed and tapped. What others send is mostly put in place before the window
 * that shows it is opened. Taps find letters by their subject, so a subject sent and a subject
 * tapped have to agree.
 */
using Zund.LocalServer.Chat;

namespace Zund.Harness;

[WithoutOpener(typeof(UIUnreadMessages))]
internal static class ChatGallery
{
    /// <summary>
    /// Long enough for messages and server answers to reach the screen before the next tap or
    /// picture.
    /// </summary>
    private static readonly TimeSpan Moment = TimeSpan.FromSeconds(2);

    [Gallery(Saves.Midgame)]
    public static void Channels(Play game)
    {
        game.Wait(Moment).Picture("Quiet").OpenChat().Picture("Empty");
        for (var line = 0; line < 3; line++)
            game.Lord("Brenna").Does("chatInAlliance");
        game.Lord("Corwin").Asks("city.allianceHandler.leave");
        game.HearFrom("Brenna", "@all meet me at #1:250:510 before dusk", inAlliance: true)
            .Say("On my way! 🐎 Привет, 你好 <b>not bold</b>")
            .Picture("Alliance")
            .Tap("KingdomUppercase");
        // Set only after the Alliance picture, so that picture is taken before the lords act by
        // themselves.
        game.Server.LordsAct = true;
        game.Tap("ChatLanguage").Wait(Moment).Tap("ChatChangeLanguage").Picture("Languages").Tap("German").Escape();
        game.Wait(Moment)
            .Tap("Translate")
            .HearFrom("Brenna", "Anyone home?", inAlliance: true)
            .Wait(Moment)
            .Picture("Translated");
        game.Tap("Close").Wait(Moment).Picture("Strip");
    }

    [Gallery(Saves.Maxed)]
    public static void Extremes(Play game)
    {
        // The widest letter repeated to the longest length tests wrapping, and the Arabic line
        // tests text that runs from right to left.
        game.Wait(Moment).OpenChat().Say(new string('W', ChatFullWindow.LongestLine)).Say("مرحبا بكم في المملكة");
        foreach (var title in (WonderTitleKind[])[WonderTitleKind.King, WonderTitleKind.Buffoon])
        {
            var playerDetails = new
            {
                titleId = (int)title,
                k = 1,
                vipLevel = 12,
                avatarId = 103,
            };
            // Adding the title's number to the id keeps the two messages apart although both come
            // from player 900. The body is four characters repeated twelve times, 48 in all, with
            // no space at which a line could break.
            var message = new
            {
                id = 900 + (int)title,
                playerId = 900,
                playerName = "Osmund",
                playerDetails,
                body = string.Concat(Enumerable.Repeat("王国万岁", 12)),
            };
            // Pushing the message lets the title, VIP level and avatar be chosen freely. The
            // channel is named after the player's own alliance, so the save needs a player who is
            // in one.
            game.Push("onChatMessage", new { channelId = $"alliance_{Game.Instance.User.AllianceId}", message });
        }
        game.Picture().Tap("Close").Wait(Moment).Picture("Strip");
    }

    [Gallery(Saves.Maxed)]
    public static void Mail(Play game)
    {
        // One long walk in which each Escape goes back a step, so a window added on the way needs
        // an Escape of its own. Aldric's letter is answered before he is blocked, and the block is
        // what fills the list in the last picture.
        game.MailFrom(
                "Aldric",
                "Your sheep",
                "They are on my land again, at ~#1:250:510~. Fetch them, or I shall have mutton."
            )
            .MailFrom("Brenna", "Orders for tonight", "Shields up, everyone.", toAlliance: true)
            .OpenMail()
            .Picture()
            .Tap("Welcome to your realm")
            .Picture("Reward")
            .Escape()
            .Tap(Play.Wording("LetterPromotionSubject"))
            .Picture("Promotion")
            .Tap("MailOpenOffer")
            .Wait(Moment)
            .Picture("Offer")
            .Escape()
            .Escape()
            .Tap("Tick")
            .Picture("Ticked")
            .Tap("Your sheep")
            .Type("Reply", "Touch one lamb and I shall come with the cavalry.")
            .Press(Key.Enter)
            .Wait(Moment)
            .Tap("icon_settings")
            .Picture("Conversation")
            .Tap("BlockUser")
            .Picture("Block")
            .Tap("Ok")
            .Wait(TimeSpan.FromSeconds(4))
            .Tap("ReportsTab")
            .Tap("Close")
            .Tap("MoreButton")
            .Tap("MoreMenuBlockedUsers")
            .Picture("Blocked");
    }

    [Gallery(Saves.Midgame)]
    public static void Letters(Play game)
    {
        // The player leaves his alliance first, so that Brenna's invitation reaches someone free
        // to join.
        game.WithoutAlliance().Lord("Brenna").Does("invite");
        game.Wait(Moment)
            .OpenMail()
            .Tap(Play.Wording("AllianceInvitationMessajeSubject"))
            .Wait(Moment)
            .Picture("Invitation")
            .Tap("Close");
        GameManager.Instance.ComposeMessage(new DestinationUser(game.Lord("Aldric").Id, "Aldric"));
        game.Type("Subject", "Peace?").Type("Letter", "Let us share the fields by the river.").Picture("Compose");
    }

    [Gallery(Saves.NewPlayer)]
    public static void Link(Play game)
    {
        // The subject travels as a phrase key, and the tap below looks the letter up by that same
        // key.
        var (subject, body) = (Phrase.Of("LetterCommunitySubject"), Phrase.Of("LetterCommunityBody"));
        game.Server.With(player => player.SendSystemMessage(subject, body, link: "https://zund.example/community"));
        game.Wait(Moment).OpenMail().Tap("LetterCommunitySubject").Picture();
    }

    /// <summary>
    /// The badge is made by hand and hung on the mail button's face, so it is seen in the place
    /// where it would sit.
    /// </summary>
    [Gallery(Saves.Midgame)]
    public static void OlderBadge(Play game) =>
        Node.With<UIUnreadMessages>().Size(120).Align(Align.Top).In(WindowGameOverlay.Instance.MailButton.Face);
}
