using Zund.LocalServer.Chat;

namespace Zund.Harness;

public sealed partial class Play
{
    /// <summary>Taps the strip, and waits for the channel's history.</summary>
    public Play OpenChat() => TapAt(Find("Chat Pages").Widget.ScreenRect.Center).Wait(TimeSpan.FromSeconds(1));

    /// <summary>Types a line into the open chat, and sends it with Enter.</summary>
    public Play Say(string line) => Type("Chat Input", line).Press(Key.Enter).Wait(TimeSpan.FromSeconds(1));

    /// <summary>A lord writes in the kingdom's channel, or in his alliance's.</summary>
    public Play HearFrom(string lord, Phrase words, bool inAlliance = false)
    {
        var speaker = Lord(lord).Summary;
        Lord(lord)
            .With(player =>
                player.Say(inAlliance ? Channel.OfAlliance(speaker.AllianceId) : Channel.OfKingdom(speaker), words)
            );
        return Wait(TimeSpan.FromSeconds(0.5));
    }

    /// <summary>Opens the mail window from the HUD, on whichever tab has news.</summary>
    public Play OpenMail() => Tap("Mail").Wait(TimeSpan.FromSeconds(1));

    /// <summary>A lord starts a conversation with the player, or with his own alliance.</summary>
    public Play MailFrom(string lord, string subject, string body, bool toAlliance = false)
    {
        Lord(lord)
            .Asks(
                "city.messagesHandler.startConversation",
                new
                {
                    recipientId = toAlliance ? 0 : PlayerId,
                    subject,
                    body,
                }
            );
        return Wait(TimeSpan.FromSeconds(1));
    }
}
