/*
 * Sends the random player to change the chat's language, block a writer or unblock one. Each
 * begins from a cleared screen and walks by button names.
 */
using Zund.LocalServer.Chat;

namespace Zund.Harness;

internal sealed partial class RandomPlayer
{
    private void SeeToMail()
    {
        BackOut();
        TakeOneOf(ChangeChatLanguage, BlockAWriter, UnblockFromTheList);
    }

    private void ChangeChatLanguage()
    {
        // The chat strip is tapped by its position, so it must be showing.
        if (!_game.Shows("Chat Pages"))
            return;
        Tap(_game.Find("Chat Pages").Widget.ScreenRect.Center, "the chat strip");
        Walk("ChatLanguage", "ChatChangeLanguage", OneOf("German", "French"));
    }

    /// <summary>
    /// The mail is sent first, so there is a writer to block; its subject is then the name to tap.
    /// </summary>
    private void BlockAWriter()
    {
        Arrange(() =>
            Server.With(player =>
                player.World.SendMail(_game.Lord("Aldric").Id, player.Id, "Your sheep", "Fetch them.")
            )
        );
        Walk("Mail", "Your sheep", "icon_settings", "BlockUser", "Ok");
    }

    /// <summary>
    /// Comes to something only if somebody is blocked already.
    /// </summary>
    private void UnblockFromTheList() => Walk("MoreButton", "MoreMenuBlockedUsers", "UnblockUser", "Ok");
}
