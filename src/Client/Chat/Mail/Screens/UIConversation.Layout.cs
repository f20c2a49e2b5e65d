/*
 * Builds the view of one conversation and holds the controls that the rest of the class fills and
 * switches. From top to bottom stand the heading, a picture for notices, the scrolling messages,
 * and two footers, one for replying and one for answering an invitation. Build must have run
 * before grid or any of the controls is used.
 */
namespace tovo.Chat;

public sealed partial class UIConversation : IHasOverlay
{
    private Label conversationSubject = null!;
    private Label conversationParticipants = null!;
    private TextField replyInput = null!;
    private ScrollView scrollView = null!;
    private Button sendMessageButton = null!;
    private UIMessageOptionsDropDown dropDown = null!;
    private Node _noticePicture = null!;
    private Node replyArea = null!;
    private Node invitationButtonsArea = null!;
    private Node _answers = null!;
    private Label _void = null!;

    private Node grid => scrollView.Content;

    public bool CloseOverlay()
    {
        // Read before hiding, so that the result tells whether there was anything to close.
        var wasOpen = dropDown.Node.Active;
        dropDown.SetActive(false);
        return wasOpen;
    }

    protected override Node Build()
    {
        // Created ahead of the column, because Heading passes it to the options button.
        dropDown = Node.With<UIMessageOptionsDropDown>().Anchor(Align.TopRight, 0, -130).Hidden();
        scrollView = Theme.List();
        // Rows are named after their timestamps, so the order on screen follows the names and not
        // the order in which rows are added.
        grid.SortByName();
        return Ui.Column(
                Theme.Gap,
                Heading(),
                _noticePicture = Theme.Banner("alliance_hall", height: 400),
                scrollView,
                replyArea = ReplyArea(),
                invitationButtonsArea = InvitationButtons()
            )
            .With(dropDown);
    }

    private Node Heading() =>
        Theme.CardRow(
            Theme.IconButton("icon_back", UIWindow.GoBack, size: 88).Named("Back"),
            Ui.Column(
                    conversationSubject = Theme.Heading().FontSize(36).Plain().Ellipsis(2).Shrink(0.75f),
                    conversationParticipants = Theme.Caption().Plain().Ellipsis()
                )
                .Grow(),
            new Node("Options").Add(new UIMessageOptions(dropDown))
        );

    private Node ReplyArea()
    {
        replyInput = Theme.Field("SendReply", limit: UICompose.LongestBody).Named("Reply").Grow();
        replyInput.Submitted.Add(_ => SendReply());
        return Theme.Footer(replyInput, sendMessageButton = SendButton.Create(SendReply));
    }

    /// <summary>
    /// ShowAnswers shows the buttons, the note that the invitation is void, or neither.
    /// </summary>
    private Node InvitationButtons() =>
        Theme.Footer(
            _answers = Theme.Buttons(
                Theme.Button("InvitationReject", RejectAllianceInvite, Tone.Red),
                Theme.Button("InvitationAccept", AcceptAllianceInvite).Deciding()
            ),
            _void = Theme.Strong("AllianceInvitationGenericErrorTitle").Centered().Grow()
        );
}
