/*
 * Goes through the chat with its language choice, the mail with two of its messages, the blocked
 * users and the options for a place on the map. The first two trips are long chains in which stops
 * named Leave go back a step, so that the next tap finds its target again. The mail trip finds its
 * messages by their titles, so those have to be in the mailbox.
 */
namespace Zund.Bench;

internal sealed class ChatTour : Tour
{
    protected override Stop[][] Own =>
        [
            [
                Tap("Open Chat"),
                Tap("KingdomUppercase"),
                Tap("ChatLanguage"),
                Tap("ChatChangeLanguage"),
                new("Leave the languages", UIWindow.GoBack),
                Tap("AllianceUppercase"),
                new("Leave the chat", () => WindowGameOverlay.Instance.HideChatFullWindow()),
            ],
            [
                Tap("Mail"),
                Tap("MailMenu"),
                Tap("Welcome to your realm"),
                new("Leave the system message", UIWindow.GoBack),
                Tap("On friends and neighbors"),
                new("Compose", () => Manager.ComposeMessage(new DestinationUser().SetToAlliance())),
            ],
            [Tap("MoreButton"), Tap("MoreMenuBlockedUsers")],
            [new("Place options", ShowPlaceOptions)],
        ];

    /// <summary>
    /// The modal is given its coordinates first, since the general Show takes nothing but the
    /// modal.
    /// </summary>
    private static void ShowPlaceOptions()
    {
        Manager.uiModals.coordinatesOptionModal.SetInfo(new Vector3(211, 431, 1));
        UIModal.Instance.Show(Manager.uiModals.coordinatesOptionModal);
    }
}
