/*
 * Edits one new mail and remembers what was left unsent, keyed by sending player and recipient.
 * OnEnabled takes the draft for the current pair out of the dictionary and fills the fields;
 * OnDisabled puts the text back, unless a send is under way. StartConversation hands the letter to
 * the manager, whose callbacks either hide the form or return the letter to the drafts. The static
 * destinationUser must be set before the form is shown, since OnEnabled reads the recipient from
 * it.
 */
namespace tovo.Chat;

/// <summary>The form for a new mail, to one player or to the whole alliance.</summary>
public sealed class UICompose : MailPage
{
    public const int LongestSubject = 60;
    public const int LongestBody = 2000;

    private TextField playerNameInput = null!;
    private TextField subjectInput = null!;
    private TextField messageInput = null!;
    private Button sendMessageButton = null!;
    private Label _blockedNote = null!;

    /// <summary>What was written when the form closed, and what turned out not to have been sent.</summary>
    private readonly Dictionary<Address, Letter> _drafts = [];
    /// <summary>
    /// The pair the form was opened for. OnDisabled files the draft under this and not under
    /// destinationUser, which can have been set to somebody else by then.
    /// </summary>
    private Address _address = new("", 0);

    /// <summary>The letter waits for its answer, also over a log-in.</summary>
    private bool _isUnderWay;

    /// <summary>
    /// As a record it compares by value, so a new Address("a", 7) finds the draft stored under an
    /// earlier Address("a", 7), while another player on the same device has drafts of their own.
    /// </summary>
    private sealed record Address(string Sender, int Recipient);

    private sealed record Letter(string Subject, string Body);

    public static DestinationUser destinationUser { get; set; } = new();

    public void StartConversation()
    {
        Manager.ExecuteAfterHideAll = GameManager.QueueAction.None;
        // The stripped texts are used for the check and the sending only; the letter kept for a
        // refusal holds the fields as they were typed.
        var (subject, body) = (
            Markup.StripBracketCodes(subjectInput.Text),
            Markup.StripBracketCodes(messageInput.Text)
        );
        if (subject == "" || body == "")
        {
            UIGeneralModal.InformTerms("PleaseFillBodyAndSubjectTitle", "PleaseFillBodyAndSubjectDescription");
            return;
        }
        // The form stays until the mail is taken, so that a refusal loses no text.
        var (letter, address) = (new Letter(subjectInput.Text, messageInput.Text), _address);
        // Set before the request, because onSent hides the form and OnDisabled would otherwise
        // keep the sent letter as a draft. After a success it stays true until the next OnEnabled.
        _isUnderWay = true;
        _drafts.Remove(address);
        // The callbacks use the captured letter and address, so a late refusal restores the right
        // draft even if the form now shows another recipient.
        Manager.StartConversation(
            destinationUser.ownerId,
            playerNameInput.Text,
            subject,
            body,
            onSent: () => UIWindow.CheckAndHideWindow(Node),
            onNotSent: () => (_isUnderWay, _drafts[address]) = (false, letter)
        );
    }

    protected override void OnEnabled()
    {
        (_address, _isUnderWay) = (new(PomeloManager.Instance.UserId, destinationUser.ownerId), false);
        // Remove also hands over the entry; without one, draft is null and both fields start
        // empty.
        _drafts.Remove(_address, out var draft);
        (playerNameInput.Text, subjectInput.Text, messageInput.Text) = (
            destinationUser.playerName,
            draft?.Subject ?? "",
            draft?.Body ?? ""
        );
        subjectInput.Focus();
        var isBlocked = Manager.CheckIfUserIsBlocked(destinationUser.ownerId);
        sendMessageButton.Interactable = !isBlocked;
        _blockedNote.SetActive(isBlocked);
    }

    protected override void OnDisabled()
    {
        // While a send is under way the outcome decides: onNotSent stores the letter itself.
        if (!_isUnderWay)
            _drafts[_address] = new(subjectInput.Text, messageInput.Text);
        base.OnDisabled();
    }

    protected override Node Build()
    {
        playerNameInput = Theme.Field().Named("Recipient").Do(field => field.Interactable = false);
        subjectInput = Theme.Field("SendReply", limit: LongestSubject).Named("Subject");
        messageInput = Theme.Field("SendReply", FieldKind.Multiline, LongestBody).Named("Letter").Grow();
        messageInput.Widget.FixedHeight = null;
        subjectInput.Submitted.Add(_ => messageInput.Focus());
        return Ui.Column(
            Theme.Gap,
            Theme.Banner("support_desk"),
            Theme
                .Card(
                    Theme.Strong("MailRecipient"),
                    playerNameInput,
                    _blockedNote = Theme.Caption("BlockedUserFeedbackInMail").Tint(Palette.Danger),
                    Theme.Strong("MailSubject"),
                    subjectInput,
                    Theme.Strong("MailBody"),
                    messageInput
                )
                .Grow(),
            Theme.Footer(
                Theme.Buttons(
                    Theme.Button("Cancel", UIWindow.GoBack, Tone.Plain),
                    sendMessageButton = Theme.Button("MailSend", StartConversation)
                )
            )
        );
    }
}
